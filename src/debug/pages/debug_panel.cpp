/*
 * Draws the tools with ImGui, anew in each frame. Initialize creates a lasting object with the
 * drawer and a touch shield and registers Draw; Dispose undoes both. Draw shows the handle while
 * the current state has pages, and the rest only once the handle has opened it. Positions and
 * button sizes are written for a scale of 1 and multiplied by the font scale.
 */
#include "debug/pages/debug_panel.h"

#include "debug/pages/match/match_finish.h"
#include "debug/pages/option_line.h"
#include "debug/pages/touch_shield.h"
#include "engine/canvas/canvas.h"
#include "engine/scenes/scenes.h"
#include "engine/window/input.h"
#include "match/flow/ingame_match_facade.h"
#include "toolkit/debug/gui_drawer.h"

#include <imgui.h>

namespace Tarnwick::Pellaro::DebugOptions {

namespace {
constexpr int aboveAll = 30'000;
const ImVec2 matchButton{150, 50};
constexpr auto fixed = ImGuiWindowFlags_NoDecoration | ImGuiWindowFlags_NoMove | ImGuiWindowFlags_NoSavedSettings;

float Scale() { return ImGui::GetIO().FontGlobalScale; }
// Tick may run without an ImGui context, and GetIO needs one.
bool IsTyping() { return ImGui::GetCurrentContext() && ImGui::GetIO().WantTextInput; }
bool IsMatchPlayed() { return InjectionExtensions::TryGlobalResolve<Ingame::IngameMatchFacade>() != nullptr; }
}  // namespace

void DebugPanel::Initialize()
{
    auto& tools = Engine::Scenes::Current().Lasting().Add("DeveloperTools");
    // Kept so that Dispose can destroy the object and its children.
    tools_ = tools;
    tools.Add<GuiDrawer>();
    auto& shield = tools.AddChild("Shield");
    shield.Add<Engine::Canvas>().SetSortingOrder(aboveAll);
    shield.Add<TouchShield>();
    GuiDrawer::RegisterOnGui({this, &DebugPanel::Draw});
}

void DebugPanel::Dispose()
{
    GuiDrawer::UnRegisterOnGui({this, &DebugPanel::Draw});
    if (tools_) tools_->Destroy();
}

void DebugPanel::Tick()
{
    if (Engine::Input::Current().WentDown(Engine::Key{'f'}) && !IsTyping()) MatchFinish::EndGame();
}

void DebugPanel::Draw()
{
    if (options_.PagesNow().empty()) return;
    DrawHandle();
    if (!isOpen_) return;
    bool hasMatch = IsMatchPlayed();
    if (hasMatch) DrawMatchButtons();
    // At scale 1 the screen must be wider than 450. Then the pages start at 170, right of the
    // match buttons; otherwise they start at 10 and share the space with them.
    bool hasRoomBeside = ImGui::GetIO().DisplaySize.x > 3 * matchButton.x * Scale();
    DrawPages(hasMatch && hasRoomBeside ? matchButton.x + 20 : 10, 10);
}

void DebugPanel::DrawHandle()
{
    // The pivot of 0.5 centres the handle vertically on the left edge, also after the screen
    // changes size.
    ImGui::SetNextWindowPos({0, ImGui::GetIO().DisplaySize.y / 2}, ImGuiCond_Always, {0, 0.5f});
    ImGui::Begin("Handle", nullptr, fixed | ImGuiWindowFlags_AlwaysAutoResize);
    if (ImGui::Button(isOpen_ ? "Close tools" : "Developer tools")) isOpen_ = !isOpen_;
    ImGui::End();
}

void DebugPanel::DrawPages(float left, float top)
{
    auto screen = ImGui::GetIO().DisplaySize;
    float scale = Scale(), margin = 10 * scale;
    ImGui::SetNextWindowPos({left * scale, top * scale});
    // Reaches to the margin on the right and not quite halfway down. On a screen of 1000 by 600 at
    // scale 1, a left of 170 gives 820 by 260.
    ImGui::SetNextWindowSize({screen.x - left * scale - margin, screen.y * 0.45f - margin});
    // NoDecoration includes NoScrollbar, which is taken out again because the options may not fit.
    ImGui::Begin("Pages", nullptr, fixed & ~ImGuiWindowFlags_NoScrollbar);
    for (auto* page : options_.PagesNow()) {
        if (!ImGui::CollapsingHeader(page->Category().c_str())) continue;
        // Keeps options with the same name on different pages apart, as ImGui tells widgets apart
        // by their IDs.
        ImGui::PushID(page);
        for (auto& option : page->Options()) DrawOption(option);
        ImGui::PopID();
    }
    ImGui::End();
}

void DebugPanel::DrawMatchButtons()
{
    struct Button {
        const char* name;
        float top;
        void (*press)();
    };
    for (auto& button : {Button{"Finish Win", 10, &MatchFinish::ForceWin}, Button{"Finish Draw", 70, &MatchFinish::ForceDraw},
                         Button{"Finish Lost", 140, &MatchFinish::ForceLose}, Button{"Ko Win", 210, &MatchFinish::ForceKoWin},
                         Button{"Ko Lose", 280, &MatchFinish::ForceKoLose}}) {
        float scale = Scale();
        ImVec2 size{matchButton.x * scale, matchButton.y * scale};
        // Without padding the button fills its window exactly. Begin reads the style, so it is
        // pushed before and can be popped right after.
        ImGui::PushStyleVar(ImGuiStyleVar_WindowPadding, {0, 0});
        ImGui::SetNextWindowPos({10 * scale, button.top * scale});
        ImGui::SetNextWindowSize(size);
        ImGui::Begin(button.name, nullptr, fixed | ImGuiWindowFlags_NoBackground);
        ImGui::PopStyleVar();
        if (ImGui::Button(button.name, size)) Engine::Guarded(button.press);
        // ImGui needs an End for each Begin, whatever Begin returned.
        ImGui::End();
    }
}

}  // namespace Tarnwick::Pellaro::DebugOptions

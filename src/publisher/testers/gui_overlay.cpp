/*
 * Connects a drawing function to the GUI drawer for the lifetime of a GuiOverlay, and offers a
 * button that such a function can draw with Dear ImGui.
 */
#include "publisher/testers/gui_overlay.h"

#include "engine/scenes/scenes.h"

#include <fmt/format.h>

#include <imgui.h>

namespace Dravendt::Vantaplay {

GuiOverlay::GuiOverlay(Engine::Action<void()> draw) : draw_(std::move(draw))
{
    // The drawer goes among the lasting objects, so a change of scene does not remove it.
    auto& drawer = Engine::Scenes::Current().Lasting().Add("GuiOverlay");
    drawer.Add<Tarnwick::GuiDrawer>();
    drawer_ = drawer;
    Tarnwick::GuiDrawer::RegisterOnGui(draw_);
}

GuiOverlay::~GuiOverlay()
{
    Tarnwick::GuiDrawer::UnRegisterOnGui(draw_);
    // The handle is checked because the object may already be gone.
    if (drawer_) drawer_->Destroy();
}

bool DrawButton(float x, float y, const std::string& label)
{
    constexpr auto onlyTheButton =
        ImGuiWindowFlags_NoDecoration | ImGuiWindowFlags_NoMove | ImGuiWindowFlags_NoSavedSettings | ImGuiWindowFlags_NoBackground;
    auto screen = ImGui::GetIO().DisplaySize;
    ImVec2 size{screen.x * 0.2f, screen.y * 0.1f};
    ImGui::SetNextWindowPos({screen.x * x, screen.y * y});
    ImGui::SetNextWindowSize(size);
    ImGui::PushStyleVar(ImGuiStyleVar_WindowPadding, {0, 0});
    ImGui::PushStyleVar(ImGuiStyleVar_WindowMinSize, {1, 1});
    // Dear ImGui identifies windows by name, so the position in the name keeps buttons at
    // different places apart.
    ImGui::Begin(fmt::format("Button at {} {}", x, y).c_str(), nullptr, onlyTheButton);
    bool isPressed = ImGui::Button("##button", size);
    // The label is drawn over the button as separate text because a button's own label does not
    // wrap. It keeps a margin of a tenth on both sides.
    ImGui::SetCursorPos({size.x * 0.1f, size.y * 0.1f});
    ImGui::PushTextWrapPos(size.x * 0.9f);
    ImGui::TextUnformatted(label.c_str());
    ImGui::PopTextWrapPos();
    ImGui::End();
    ImGui::PopStyleVar(2);
    return isPressed;
}

}  // namespace Dravendt::Vantaplay

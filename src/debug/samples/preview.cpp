/*
 * Draws the options of a preview with ImGui and refreshes the preview when one is chosen. The
 * drawing callback is registered while the component is enabled, and removal has to name the same
 * object and method.
 */
#include "debug/samples/preview.h"

#include "debug/pages/option_line.h"
#include "engine/objects/object.h"
#include "toolkit/debug/gui_drawer.h"

#include <imgui.h>

namespace Tarnwick::Pellaro {

void Preview::OnEnabled() { GuiDrawer::RegisterOnGui({this, &Preview::DrawOptions}); }
void Preview::OnDisabled() { GuiDrawer::UnRegisterOnGui({this, &Preview::DrawOptions}); }

void Preview::Choice(std::string name, std::string& value, std::vector<std::string> choices)
{
    // The option keeps a reference to the value, so that string must live as long as the option
    // does.
    auto choose = [this, &value](const DebugOptions::DebugOption::Value& chosen) {
        value = std::get<std::string>(chosen);
        Refresh();
    };
    AddOption({.name = std::move(name), .read = [&value] { return value; }, .write = choose, .choices = std::move(choices)});
}

void Preview::DrawOptions()
{
    auto screen = ImGui::GetIO().DisplaySize;
    ImGui::SetNextWindowPos({0, screen.y * 0.8f});
    ImGui::SetNextWindowSize({screen.x, screen.y * 0.2f});
    ImGui::Begin("Previews", nullptr,
                 ImGuiWindowFlags_NoTitleBar | ImGuiWindowFlags_NoResize | ImGuiWindowFlags_NoMove | ImGuiWindowFlags_NoSavedSettings);
    // Several previews draw into this window, and the ID keeps options of the same name apart.
    ImGui::PushID(this);
    ImGui::TextUnformatted(GetObject().Name().c_str());
    for (auto& option : Options()) DebugOptions::DrawOption(option);
    ImGui::PopID();
    ImGui::End();
}

}  // namespace Tarnwick::Pellaro

/*
 * Draws one debug option with Dear ImGui, choosing the widget by which functions the option has.
 * With read it shows a value, which can be edited if there is also write; without read it is a
 * button. The type held by the variant picks the overload, and a text with choices gets arrows
 * instead of an input field. Nothing is cached here: the value is read anew at each drawing.
 */
#include "debug/pages/option_line.h"

#include "engine/log/guard.h"

#include <algorithm>
#include <imgui.h>
#include <imgui_stdlib.h>

namespace Tarnwick::Pellaro::DebugOptions {

namespace {
void Write(const DebugOption& option, DebugOption::Value value)
{
    Engine::Guarded([&] { option.write(std::move(value)); });
}

void DrawReading(const std::string& name, bool value) { ImGui::LabelText(name.c_str(), "%s", value ? "yes" : "no"); }
void DrawReading(const std::string& name, int value) { ImGui::LabelText(name.c_str(), "%d", value); }
// The text is passed as an argument and not as the format, so percent signs in it are shown as
// they are.
void DrawReading(const std::string& name, const std::string& value) { ImGui::LabelText(name.c_str(), "%s", value.c_str()); }

void DrawField(const DebugOption& option, bool value)
{
    if (ImGui::Checkbox(option.name.c_str(), &value)) Write(option, value);
}

void DrawField(const DebugOption& option, int value)
{
    // Input outside the limits is pulled to the nearest one: with 0 to 99, typing 150 writes 99.
    if (ImGui::InputInt(option.name.c_str(), &value)) Write(option, std::clamp(value, option.limits.least, option.limits.most));
}

// With arrows, since an opened list would extend beyond the window.
void DrawChoice(const DebugOption& option, const std::string& value)
{
    auto chosen = std::ranges::find(option.choices, value) - option.choices.begin();
    auto count = std::ssize(option.choices);
    // Taken before the arrows are drawn, so that the text behind them ends where other fields do.
    float end = ImGui::GetCursorPosX() + ImGui::CalcItemWidth();
    // Adding count keeps the remainder from being negative: among 4 choices, going back from 0
    // gives (-1 + 4) % 4 = 3. The list must not be empty, which DrawField checks.
    auto choose = [&](std::ptrdiff_t place) { Write(option, option.choices[static_cast<std::size_t>((place + count) % count)]); };
    if (ImGui::ArrowButton("previous", ImGuiDir_Left)) choose(chosen - 1);
    ImGui::SameLine();
    if (ImGui::ArrowButton("next", ImGuiDir_Right)) choose(chosen + 1);
    ImGui::SameLine();
    ImGui::SetNextItemWidth(end - ImGui::GetCursorPosX());
    DrawReading(option.name, value);
}

void DrawField(const DebugOption& option, std::string value)
{
    if (!option.choices.empty()) DrawChoice(option, value);
    else if (ImGui::InputText(option.name.c_str(), &value)) Write(option, std::move(value));
}

void DrawValue(const DebugOption& option)
{
    try {
        auto value = option.read();
        std::visit([&](auto& shown) { option.write ? DrawField(option, shown) : DrawReading(option.name, shown); }, value);
    } catch (...) {
        DrawReading(option.name, Engine::DescribeError(std::current_exception()));  // in each frame: too often for the log
    }
}
}  // namespace

void DrawOption(const DebugOption& option)
{
    // The arrows have the same labels in each option, and this ID tells them apart.
    ImGui::PushID(option.name.c_str());
    ImGui::PushItemWidth(ImGui::GetWindowWidth() * 0.55f);  // the rest is for the name
    if (option.read) DrawValue(option);
    else if (ImGui::Button(option.name.c_str())) Engine::Guarded(option.press);
    ImGui::PopItemWidth();
    ImGui::PopID();
}

}  // namespace Tarnwick::Pellaro::DebugOptions

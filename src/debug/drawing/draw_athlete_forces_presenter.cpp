/*
 * Draws an overlay of the forces and tasks of the enabled figures other than the local hero, as
 * long as the component is enabled. Draw gathers the minds anew each time and hands them to the
 * arrows, the labels and the legend in turn. Arrows and legend use the same filter and color
 * table, so they agree on what is shown.
 */
#include "debug/drawing/draw_athlete_forces_presenter.h"

#include "debug/drawing/overlay.h"
#include "toolkit/colors/colors.h"
#include "toolkit/debug/gui_drawer.h"
#include "toolkit/math/vectors.h"

#include <fmt/ranges.h>

#include <imgui.h>

namespace Tarnwick::Pellaro::DebugDrawing {

namespace {
constexpr Engine::Color result{1, 0.92f, 0.016f};
constexpr float overHead = 3.8f;  // metres

// Whether the task only waits for a chance. Such tasks run all the time, so they are not shown.
bool IsOnTheWatch(const std::string& task)
{
    // The word may stand anywhere and case counts: a task named "ShouldPass" is hidden,
    // "shouldPass" is not.
    return std::ranges::any_of(std::array{"Detect", "Refresh", "Should"}, [&](auto* word) { return task.find(word) != task.npos; });
}
}  // namespace

void DrawAthleteForcesPresenter::OnEnabled() { GuiDrawer::RegisterOnGui({this, &DrawAthleteForcesPresenter::Draw}); }

void DrawAthleteForcesPresenter::OnDisabled() { GuiDrawer::UnRegisterOnGui({this, &DrawAthleteForcesPresenter::Draw}); }

DrawAthleteForcesPresenter::Minds DrawAthleteForcesPresenter::MindsAtWork() const
{
    Minds minds;
    for (auto* character : characters_->AllCharacters())
        if (character->Enabled() && !character->IsLocalHero()) minds.push_back(&minds_->GetAi(*character));
    return minds;
}

bool DrawAthleteForcesPresenter::IsShown(Engine::Vector3 force) const
{
    float strength = glm::length(force);
    // Both limits are included. By default a strength of 0.29 is hidden and one of 100 is shown.
    return strength >= _magnitudesToDisplay.Minimum() && strength <= _magnitudesToDisplay.Maximum();
}

Engine::Color DrawAthleteForcesPresenter::ColorOf(ForceCase forceCase) const
{
    auto found = std::ranges::find(_forceColors, forceCase, &DebugForceColor::_forceCase);
    // A case without an entry gets the default color and is not skipped.
    return found == _forceColors.end() ? Engine::Color() : found->_color;
}

void DrawAthleteForcesPresenter::Draw()
{
    auto minds = MindsAtWork();
    for (auto* mind : minds) DrawForces(*mind);
    // A loop of its own, so that no figure's arrows cover another figure's label.
    for (auto* mind : minds) DrawTasks(*mind);
    DrawLegend(minds);
}

void DrawAthleteForcesPresenter::DrawForces(const Ingame::AiFacade& mind) const
{
    auto origin = mind.Character().Position();
    std::map<ForceCase, int> drawn;
    for (auto& force : mind.LastForces().All()) {
        if (!IsShown(force.Force)) continue;
        auto color = ColorOf(force.BoidForceCase);
        // The count starts at 0 for each case and rises with each arrow shown, so the shades go 1,
        // 0.9, 0.8 and so on, and stay at 0.4 from the seventh arrow.
        float shade = std::max(0.4f, 1 - 0.1f * static_cast<float>(drawn[force.BoidForceCase]++));  // varies within one case
        _arrow.Draw(force.Force, SetValue(color, GetValue(color) * shade), origin);
    }
    auto sum = SetY(mind.LastForces().Sum(), 0);
    // Dividing by at least 1 cuts a long sum to a length of 1, keeps a shorter one and never
    // divides by 0: (3, 0, 4) becomes (0.6, 0, 0.8).
    _arrow.Draw(sum / std::max(1.0f, glm::length(sum)), result, origin);
}

void DrawAthleteForcesPresenter::DrawTasks(const Ingame::AiFacade& mind) const
{
    auto tasks = mind.Thoughts();
    std::erase_if(tasks, &IsOnTheWatch);
    // If no task is left, the text is empty and DrawLabel draws nothing.
    DrawLabel(mind.Character().Position() + Engine::Vector3(0, overHead, 0), fmt::format("{}", fmt::join(tasks, "\n")), {});
}

// Explains the colors of the forces that are currently shown.
void DrawAthleteForcesPresenter::DrawLegend(const Minds& minds) const
{
    // A set, so that a case is listed once however many figures feel it.
    std::set<ForceCase> shown;
    for (auto* mind : minds)
        for (auto& force : mind->LastForces().All())
            if (IsShown(force.Force)) shown.insert(force.BoidForceCase);
    ImVec2 place{10, 10};
    auto tell = [&](Engine::Color color, const std::string& name) {
        ImGui::GetBackgroundDrawList()->AddText(place, ImGui::GetColorU32({color.r, color.g, color.b, 1}), name.c_str());
        place.y += ImGui::GetTextLineHeight();
    };
    float width = 240 * ImGui::GetIO().FontGlobalScale, height = ImGui::GetTextLineHeight() * static_cast<float>(shown.size() + 1);
    // Added before the text, which it would cover otherwise. The text runs from 10 to 10 + height,
    // which leaves a margin of 6 above and below.
    ImGui::GetBackgroundDrawList()->AddRectFilled({4, 4}, {width, height + 16}, IM_COL32(20, 24, 40, 190), 4);
    tell(result, "Input");
    for (auto forceCase : shown) tell(ColorOf(forceCase), Engine::TextOf(forceCase));
}

}  // namespace Tarnwick::Pellaro::DebugDrawing

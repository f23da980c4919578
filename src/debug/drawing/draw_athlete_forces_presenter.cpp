#include "debug/drawing/draw_athlete_forces_presenter.h"

#include "debug/drawing/label.h"
#include "toolkit/colors/colors.h"
#include "toolkit/debug/gui_drawer.h"
#include "toolkit/math/vectors.h"

#include <imgui.h>

namespace Tarnwick::Pellaro::DebugDrawing {

namespace {
constexpr Engine::Color result{1, 0.92f, 0.016f};
constexpr float overHead = 2.7f;  // metres
}  // namespace

void DrawAthleteForcesPresenter::OnEnabled()
{
    GuiDrawer::RegisterOnGizmos({this, &DrawAthleteForcesPresenter::DrawForces});
    GuiDrawer::RegisterOnGui({this, &DrawAthleteForcesPresenter::DrawTexts});
}

void DrawAthleteForcesPresenter::OnDisabled()
{
    GuiDrawer::UnRegisterOnGizmos({this, &DrawAthleteForcesPresenter::DrawForces});
    GuiDrawer::UnRegisterOnGui({this, &DrawAthleteForcesPresenter::DrawTexts});
}

std::vector<const Ingame::AiFacade*> DrawAthleteForcesPresenter::MindsAtWork() const
{
    std::vector<const Ingame::AiFacade*> minds;
    for (auto* character : characters_->AllCharacters())
        if (character->Enabled() && !character->IsLocalHero()) minds.push_back(&minds_->GetAi(*character));
    return minds;
}

bool DrawAthleteForcesPresenter::IsShown(Engine::Vector3 force) const
{
    float strength = glm::length(force);
    return strength >= _magnitudesToDisplay.Minimum() && strength <= _magnitudesToDisplay.Maximum();
}

Engine::Color DrawAthleteForcesPresenter::ColorOf(ForceCase forceCase) const
{
    auto found = std::ranges::find(_forceColors, forceCase, &DebugForceColor::_forceCase);
    return found == _forceColors.end() ? Engine::Color() : found->_color;
}

void DrawAthleteForcesPresenter::DrawForces(Gizmos& gizmos)
{
    for (auto* mind : MindsAtWork()) DrawForces(gizmos, *mind);
}

void DrawAthleteForcesPresenter::DrawForces(Gizmos& gizmos, const Ingame::AiFacade& mind) const
{
    auto origin = mind.Character().Position();
    std::map<ForceCase, int> drawn;
    for (auto& force : mind.LastForces().All()) {
        if (!IsShown(force.Force)) continue;
        auto color = ColorOf(force.BoidForceCase);
        float shade = std::max(0.4f, 1 - 0.1f * static_cast<float>(drawn[force.BoidForceCase]++));  // tells those of one case apart
        _arrow.Draw(gizmos, force.Force, SetValue(color, GetValue(color) * shade), origin);
    }
    auto sum = SetY(mind.LastForces().Sum(), 0);
    _arrow.Draw(gizmos, sum / std::max(1.0f, glm::length(sum)), result, origin);
}

void DrawAthleteForcesPresenter::DrawTexts()
{
    for (auto* mind : MindsAtWork()) {
        std::string text;
        for (auto& thought : mind->Thoughts())
            if (thought.find("Detect") == std::string::npos) text += (text.empty() ? "" : "\n") + thought;  // he is always on the watch
        DrawLabel(mind->Character().Position() + Engine::Vector3(0, overHead, 0), text, {});
    }
    DrawLegend();
}

// Which color is which force, of those that are seen now.
void DrawAthleteForcesPresenter::DrawLegend() const
{
    std::set<ForceCase> shown;
    for (auto* mind : MindsAtWork())
        for (auto& force : mind->LastForces().All())
            if (IsShown(force.Force)) shown.insert(force.BoidForceCase);
    ImVec2 place{10, 10};
    auto tell = [&](Engine::Color color, const std::string& name) {
        ImGui::GetBackgroundDrawList()->AddText(place, ImGui::GetColorU32({color.r, color.g, color.b, 1}), name.c_str());
        place.y += ImGui::GetTextLineHeight();
    };
    float width = 240 * ImGui::GetIO().FontGlobalScale, height = ImGui::GetTextLineHeight() * static_cast<float>(shown.size() + 1);
    ImGui::GetBackgroundDrawList()->AddRectFilled({4, 4}, {width, height + 16}, IM_COL32(20, 24, 40, 190), 4);
    tell(result, "Input");
    for (auto forceCase : shown) tell(ColorOf(forceCase), Engine::TextOf(forceCase));
}

}  // namespace Tarnwick::Pellaro::DebugDrawing

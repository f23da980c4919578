/*
 * Draws aims and search areas as gizmos, and the chances of shots as labels in the GUI callback.
 * Each callback goes through the characters anew and skips disabled ones. GetShotChance describes
 * the shot from the character's present state and leaves the calculation to the kick facade.
 */
#include "debug/drawing/draw_kick_aims.h"

#include "debug/drawing/overlay.h"
#include "toolkit/debug/gui_drawer.h"
#include "toolkit/math/vectors.h"

#include <fmt/format.h>

namespace Tarnwick::Pellaro::DebugDrawing {

using namespace Ingame;

namespace {
constexpr Engine::Vector3 overGrass(0, 0.05f, 0);
}

void DrawKickAims::OnEnabled()
{
    GuiDrawer::RegisterOnGizmos({this, &DrawKickAims::DrawAims});
    GuiDrawer::RegisterOnGui({this, &DrawKickAims::DrawChances});
}

void DrawKickAims::OnDisabled()
{
    GuiDrawer::UnRegisterOnGizmos({this, &DrawKickAims::DrawAims});
    GuiDrawer::UnRegisterOnGui({this, &DrawKickAims::DrawChances});
}

std::optional<float> DrawKickAims::GetShotChance(const IngameCharacterFacade& character) const
{
    auto* target = dynamic_cast<const IngameGoalKickTarget*>(character.CurrentKickTarget());
    // Also taken when there is no target at all, since the cast of a null pointer is null.
    if (!target) return std::nullopt;
    ShotData shot;
    shot.KickCharacterId = character.ActorId();
    shot.KickTeamId = character.TeamData().ID;
    shot.DestinationPosition = target->Position();
    shot.OriginPosition = character.Position();
    shot.TargetId = target->TargetId();
    shot.ShotType = ShotType::Default;
    return kicks_->GetShotChance(shot);
}

void DrawKickAims::DrawAims(Gizmos& gizmos)
{
    for (auto* character : characters_->AllCharacters()) {
        if (!character->Enabled()) continue;
        // Comes before the check for a target, so that a selected figure shows its area even while
        // it aims at nothing.
        if (character->IsSelected().Value()) DrawSearchArea(gizmos, *character);
        auto* target = character->CurrentKickTarget();
        if (!target) continue;
        gizmos.SetColor({1, 0, 0});
        gizmos.DrawLine(character->Position() + overGrass, target->Position() + overGrass);
    }
}

void DrawKickAims::DrawSearchArea(Gizmos& gizmos, const IngameCharacterFacade& character) const
{
    constexpr float step = 5;  // degrees
    float angle = characters_->AthleteSharedSettings().KickSettings.SearchTargetForShotConeAngle;
    auto middle = character.Position() + overGrass, previous = middle;
    auto facing = ZtoY(character.FacingDirection()) * character.GetShotRange();
    gizmos.SetColor(Engine::Color(1, 1, 1, 0.6f));
    // The first line leads from the middle to the edge at -angle, the next ones follow the rim and
    // the one after the loop closes the shape. An angle of 30 gives 13 points on the rim, from -30
    // to 30.
    for (float turn = -angle; turn <= angle; turn += step) {
        auto edge = middle + YtoZ(Rotate(facing, turn));
        gizmos.DrawLine(previous, edge);
        previous = edge;
    }
    gizmos.DrawLine(previous, middle);
}

void DrawKickAims::DrawChances()
{
    // Disabled figures and those without a goal as target both give an empty chance and get no
    // label. A chance of 0.256 reads "26%".
    for (auto* character : characters_->AllCharacters())
        if (auto chance = character->Enabled() ? GetShotChance(*character) : std::nullopt)
            DrawLabel(character->Position(), fmt::format("{:.0f}%", *chance * 100), {1, 0.6f, 0.3f});
}

}  // namespace Tarnwick::Pellaro::DebugDrawing

/*
 * Works out where a figure belongs in defence, in attack and with the ball, and pulls it there.
 * GetPosition supplies the place and the shared Act clamps it to the pitch and adds the force. The
 * offsets that the refresh tasks write to the model shift most of these places. The place for
 * running with the ball is also stored there, for the task that waits for the figure's arrival.
 */
#include "match_ai/steering/position_forces.h"

#include "match_ai/decisions/team_queries.h"
#include "toolkit/math/vectors.h"

#include <glm/geometric.hpp>

namespace Tarnwick::Pellaro::Ingame {

using Engine::Vector3;

namespace {
const AiPitchGridPositions* GetGrid(const Mind& mind)  // or null
{
    return mind.character.CreateData().Value().InitData->GridPitchPositions.get();
}

// AiPitchGridPositions counts cells from the team's own goal.
CellAddress SeenByTeam(const Mind& mind, CellAddress cell) { return mind.match.pitch.TransformCellAddress(mind.team.data.ID, cell); }

Vector3 GetCenter(const Mind& mind, CellAddress cell) { return mind.match.pitch.GetWorldCellCenter(SeenByTeam(mind, cell)); }

CellAddress GetOwnCell(const Mind& mind, const IngameCharacterFacade& character)
{
    // The same transform turns pitch cells into the team's view here and team cells into pitch
    // cells in GetCenter, so it must undo itself when applied twice.
    return SeenByTeam(mind, mind.match.pitch.GetCellForWorldPosition(character.Position()));
}
}  // namespace

CellAddress FindWithBallCell(const Mind& mind)
{
    constexpr int cellsOffsetFromBoundary = 1;
    auto* grid = GetGrid(mind);
    if (!grid) return {};
    if (!HasTeammates(mind)) return SeenByTeam(mind, grid->DefaultAttackWithoutBallPosition);
    auto cell = GetOwnCell(mind, mind.character);
    // Keeps the cell off the outermost ones: with 9 columns, 6 + 3 becomes 7. std::clamp needs its
    // lower bound not to exceed the upper, so the grid must have at least 3 cells each way.
    auto within = [=](int place, int count) { return std::clamp(place, cellsOffsetFromBoundary, count - 1 - cellsOffsetFromBoundary); };
    return SeenByTeam(mind, {within(cell.Column + grid->WithBallOffset.Column, mind.match.pitch.GridColumns()),
                             within(cell.Row + grid->WithBallOffset.Row, mind.match.pitch.GridRows())});
}

void BoidHandleTargetPositionActionBase::Act(Mind& mind) const
{
    constexpr float distanceFromEdge = 0.5f;
    // Clamped before the distance is measured, so a random offset cannot draw the figure off the
    // pitch.
    auto place = mind.match.pitch.ClampToPitch(GetPosition(mind), distanceFromEdge);
    if (glm::distance(mind.Position(), place) >= ignoreThreshold) mind.PullTo(place, forceCase, ForceMultiplier(mind));
}

Vector3 BoidHandleDefendingPositionAction::GetPosition(Mind& mind) const
{
    auto* grid = GetGrid(mind);
    auto place = grid ? GetCenter(mind, grid->DefaultDefencePosition)
                      : mind.match.pitch.GetPose(mind.team.data.ID, mind.character.PitchPosition(), false).Position;
    return place + mind.model.RandomOffsetFromDefendingPosition;
}

Vector3 BoidHandleAttackingPositionAction::GetPosition(Mind& mind) const
{
    auto& offset = mind.model.RandomOffsetFromDefendingPosition;
    auto* grid = GetGrid(mind);
    if (!grid) return mind.match.pitch.GetPose(mind.team.data.ID, mind.character.PitchPosition(), true).Position + offset;
    if (mind.team.selected) {
        auto at = GetOwnCell(mind, *mind.team.selected);
        // A negative index becomes a huge one when unsigned, so the single comparison with the
        // size below rejects it too. The table may be ragged or incomplete; a cell it lacks falls
        // through to the default place.
        auto row = static_cast<std::size_t>(at.Row), column = static_cast<std::size_t>(at.Column);
        auto& relations = grid->AttackWithoutBallRelations;
        if (row < relations.size() && column < relations[row].size()) return GetCenter(mind, relations[row][column]);
    }
    return GetCenter(mind, grid->DefaultAttackWithoutBallPosition) + offset;
}

Vector3 BoidHandleAttackingWithBallPositionAction::GetPosition(Mind& mind) const
{
    auto& model = mind.model;
    auto& pitch = mind.match.pitch;
    model.DestinationPositionWithBall = GetGrid(mind)
                                            ? pitch.GetWorldCellCenter(model.WithBallCell)
                                            : pitch.GetPoseForAttackWithBall(mind.team.data.ID, mind.character.PitchPosition()).Position +
                                                  model.RandomOffsetFromAttackingPosition;
    return model.DestinationPositionWithBall;
}

TaskStatus AiShouldPerformAfterReachPositionAction::OnUpdate(Mind& mind)
{
    // Reads what BoidHandleAttackingWithBallPositionAction last stored, so that action has to run
    // first. Once the figure is there, a chance of 0.3 succeeds for random values below 0.3 and
    // otherwise fails.
    if (glm::distance(mind.Position(), mind.model.DestinationPositionWithBall) >= reachPositionThreshold) return TaskStatus::Running;
    return chanceProbability > mind.Random().Value() ? TaskStatus::Success : TaskStatus::Failure;
}

void BoidRefreshOffsetFromPositionBase::OnStart(Mind& mind)
{
    auto& random = mind.Random();
    timeLeft_ = OffsetData.WaitDuration.GetRandom(random);
    auto direction = Rotate({0, 1}, random.Between(0, 360));
    SetOffset(mind.model, YtoZ(direction) * OffsetData.DistanceRange.GetRandom(random));
}

TaskStatus BoidRefreshOffsetFromPositionBase::OnUpdate(Mind& mind)
{
    timeLeft_ -= MatchSteps::Duration;
    // Starting again draws both a new duration and a new offset. The task itself stays running, so
    // it ends only from outside.
    if (timeLeft_ <= 0) OnStart(mind);
    return TaskStatus::Running;
}

}  // namespace Tarnwick::Pellaro::Ingame

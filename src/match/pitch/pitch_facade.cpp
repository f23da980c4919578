/*
 * Converts between the world, the computer's grid, normalized places and the lineup's positions,
 * all measured from the middle of the pitch. The lineup getters differ only in the field they hand
 * to FindPose, which finds the entry, after which SeenFrom turns it for the team. Nothing is
 * cached, so the results follow the settings. The ground moves only once Initialize has joined its
 * step to the ball phase of the match.
 */
#include "match/pitch/pitch_facade.h"

#include "framework/log/log.h"

#include <glm/common.hpp>

namespace Tarnwick::Pellaro::Ingame {

using Engine::Vector2;
using Engine::Vector3;

namespace {
// Negating x and z together is half a turn, not a mirror image. A place of (0, -0.5) becomes z =
// -0.5 facing +z for TeamA, and z = 0.5 facing -z for the other team.
Pose SeenFrom(TeamId team, Vector2 place)
{
    float side = team == TeamId::TeamA ? 1.0f : -1.0f;
    return {{place.x * side, 0, place.y * side}, {0, 0, side}};
}
}  // namespace

// The walls are put onto ground_ while they are constructed, so it has to stay declared before
// walls_. The settings are kept by reference and must outlive the pitch.
PitchFacade::PitchFacade(Engine::Container& module, const PitchSettings& settings, MatchSteps& steps)
    : Kernel(module),
      settings_(settings),
      steps_(steps),
      walls_(ground_, settings)
{
}

void PitchFacade::Initialize()
{
    Kernel::Initialize();
    steps_.Join(MatchPhase::Ball, {this, &PitchFacade::Step});
}

Vector3 PitchFacade::GetWorldCellCenter(CellAddress cell) const
{
    // Half a cell is added to reach the middle: with 6 by 12 cells on 12 by 24 metres, cell (0, 0)
    // has its centre at (-5, -11).
    return Physics::InWorld(GetMin() + (Vector2(cell.Column, cell.Row) + 0.5f) * CellSize());
}

CellAddress PitchFacade::GetCellForWorldPosition(Vector3 position) const
{
    Vector2 last(GridColumns() - 1, GridRows() - 1);
    // The far edge itself would give one cell too many: x = 6 on a pitch 12 wide with 6 columns
    // gives 6, clamped to 5. Places off the pitch get the nearest border cell.
    auto cell = glm::clamp(glm::floor((Physics::OnGround(position) - GetMin()) / CellSize()), Vector2(0), last);
    return {static_cast<int>(cell.x), static_cast<int>(cell.y)};
}

CellAddress PitchFacade::TransformCellAddress(TeamId team, CellAddress cell) const
{
    if (team == TeamId::TeamA) return cell;
    // Half a turn of the grid, so a second call undoes the first: with 6 columns and 12 rows, (0,
    // 2) becomes (5, 9) and back.
    return {GridColumns() - 1 - cell.Column, GridRows() - 1 - cell.Row};
}

Pose PitchFacade::GetBeginningPose(TeamId team) const { return SeenFrom(team, settings_.BeginningPosition); }

Pose PitchFacade::GetInitialPose(TeamId team, CharacterPosition position) const
{
    return FindPose(team, position, &PitchPosition::Initial);
}

Pose PitchFacade::GetPose(TeamId team, CharacterPosition position, bool isAttacking) const
{
    return FindPose(team, position, isAttacking ? &PitchPosition::Attacking : &PitchPosition::Defending);
}

Pose PitchFacade::GetPoseForAttackWithBall(TeamId team, CharacterPosition position) const
{
    return FindPose(team, position, &PitchPosition::AttackingWithBall);
}

Pose PitchFacade::FindPose(TeamId team, CharacterPosition position, Place place) const
{
    auto found = std::ranges::find(settings_.Positions, position, &PitchPosition::CharacterPosition);
    // The first entry for a position counts; later duplicates are ignored.
    if (found != settings_.Positions.end()) return SeenFrom(team, *found.*place);
    Halvene::Log::ErrorFormat("No pitch position for {0} {1}, return fallback pose", Engine::TextOf(position.Role),
                              Engine::TextOf(position.Side));
    // The default pose is the middle of the pitch facing +z, for either team.
    return {};
}

Vector3 PitchFacade::ClampToPitch(Vector3 position, float offset) const
{
    // An offset of more than half the size would turn the limits round, so they stop at 0 and the
    // result is the middle on that axis.
    auto most = glm::max(GetMax() - offset, Vector2(0));
    return Physics::InWorld(glm::clamp(Physics::OnGround(position), -most, most));
}

Vector2 PitchFacade::GetNormalizedPosition(Vector3 position) const
{
    return glm::clamp((Physics::OnGround(position) - GetMin()) / GetSize(), Vector2(0), Vector2(1));
}

Vector3 PitchFacade::GetWorldPoseFromNormalized(Vector2 position) const { return Physics::InWorld(GetMin() + position * GetSize()); }

float PitchFacade::GetNormalizedDistance(float distance) const
{
    // The distance is laid out diagonally, with equal parts across and along, since the two axes
    // are scaled differently. On 12 by 24 metres, 12 becomes (0.71, 0.35), of length 0.79. Each
    // part stops at 1, so the result never exceeds about 1.41.
    return glm::length(glm::min(Vector2(distance * 0.70710677f) / GetSize(), Vector2(1)));
}

}  // namespace Tarnwick::Pellaro::Ingame

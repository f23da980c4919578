#include "match/pitch/pitch_facade.h"

#include "framework/log/log.h"
#include "match/pitch/goals/ingame_goals_facade.h"

#include <glm/common.hpp>

namespace Tarnwick::Pellaro::Ingame {

using Engine::Vector2;
using Engine::Vector3;

namespace {
constexpr Vector2 size{12, 24};
constexpr int columns = 6, rows = 12;

struct Place {
    CharacterPosition position;
    Vector2 initial;
};
using Role = CharacterRole;
using Side = CharacterSide;
constexpr Place places[] = {{{Role::Goalkeeper, Side::Center}, {0, -11.3f}},
                            {{Role::Defender, Side::Center}, {0, -6}},
                            {{Role::Midfielder, Side::Left}, {-3, -3.1f}},
                            {{Role::Midfielder, Side::Right}, {3, -3.1f}},
                            {{Role::Attacker, Side::Center}, {0, -2.2f}}};

Pose SeenFrom(TeamId team, Vector2 place)
{
    float side = team == TeamId::TeamA ? 1.0f : -1.0f;
    return {{place.x * side, 0, place.y * side}, {0, 0, side}};
}
}  // namespace

PitchFacade::PitchFacade(Engine::Container& module, MatchSteps& steps, Engine::Lazy<IngameGoalsFacade> goals)
    : Kernel(module),
      steps_(steps),
      goals_(goals)
{
    for (float side : {-1.0f, 1.0f}) {
        auto place = [&](float x, float z) { return Physics::Place{{x * side, z * side}}; };
        walls_.push_back(std::make_unique<Physics::Obstacle>(ground_, Physics::Layer::Walls, Vector2(1, 26), place(6.5f, 0)));
        walls_.push_back(std::make_unique<Physics::Obstacle>(ground_, Physics::Layer::Walls, Vector2(12, 1), place(0, 12.5f)));
    }
}

void PitchFacade::Initialize()
{
    Kernel::Initialize();
    steps_.Join(MatchPhase::Ball, {this, &PitchFacade::Step});
}

void PitchFacade::Dispose()
{
    steps_.Leave({this, &PitchFacade::Step});
    Kernel::Dispose();
}

IngameGoalsFacade& PitchFacade::GoalsFacade() const { return *goals_; }
Vector2 PitchFacade::GetSize() const { return size; }
int PitchFacade::GridColumns() const { return columns; }
int PitchFacade::GridRows() const { return rows; }

Vector3 PitchFacade::GetWorldCellCenter(CellAddress cell) const
{
    auto center =
        GetMin() + Vector2(static_cast<float>(cell.Column) + 0.5f, static_cast<float>(cell.Row) + 0.5f) * size / Vector2(columns, rows);
    return Physics::InWorld(center);
}

CellAddress PitchFacade::GetCellForWorldPosition(Vector3 position) const
{
    auto cell = glm::floor((Physics::OnGround(position) - GetMin()) * Vector2(columns, rows) / size);
    return {static_cast<int>(std::clamp(cell.x, 0.0f, columns - 1.0f)), static_cast<int>(std::clamp(cell.y, 0.0f, rows - 1.0f))};
}

CellAddress PitchFacade::TransformCellAddress(TeamId team, CellAddress cell) const
{
    if (team == TeamId::TeamA) return cell;
    return {columns - 1 - cell.Column, rows - 1 - cell.Row};
}

Pose PitchFacade::GetBeginningPose(TeamId team) const { return SeenFrom(team, {0, -0.5f}); }

Pose PitchFacade::GetInitialPose(TeamId team, CharacterPosition position) const
{
    for (auto& place : places)
        if (place.position == position) return SeenFrom(team, place.initial);
    Halvene::Log::ErrorFormat("No pitch position for {0} {1}, return fallback pose", Engine::TextOf(position.Role),
                              Engine::TextOf(position.Side));
    return {};
}

Pose PitchFacade::GetPose(TeamId team, CharacterPosition position, bool) const { return GetInitialPose(team, position); }
Pose PitchFacade::GetPoseForAttackWithBall(TeamId team, CharacterPosition position) const { return GetInitialPose(team, position); }

Vector3 PitchFacade::ClampToPitch(Vector3 position, float offset) const
{
    auto most = glm::max(GetMax() - offset, Vector2(0));
    return Physics::InWorld(glm::clamp(Physics::OnGround(position), -most, most));
}

Vector2 PitchFacade::GetNormalizedPosition(Vector3 position) const
{
    return glm::clamp((Physics::OnGround(position) - GetMin()) / size, Vector2(0), Vector2(1));
}

Vector3 PitchFacade::GetWorldPoseFromNormalized(Vector2 position) const { return Physics::InWorld(GetMin() + position * size); }

float PitchFacade::GetNormalizedDistance(float distance) const
{
    return glm::length(glm::min(Vector2(distance * 0.70710677f) / size, Vector2(1)));
}

void PitchFacade::SetVerticalCollidersActive(bool isActive)
{
    for (auto& wall : walls_) wall->SetActive(isActive);
}

}  // namespace Tarnwick::Pellaro::Ingame

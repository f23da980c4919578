// The pitch of a match: its size, the positions of the lineups, the computer's grid, and the ground with its physics. Its middle is the
// world's origin. TeamA defends the goal at negative z, and cells are counted from the corner on that goal's left.
#pragma once
#include "engine/container/kernel.h"
#include "match/pitch/pitch_walls.h"
#include "match/pitch/pose.h"
#include "match/records/current_match.h"
#include "match/records/match_steps.h"

namespace Tarnwick::Pellaro::Ingame {

class PitchFacade : public Engine::Kernel {
public:
    PitchFacade(Engine::Container& module, const PitchSettings& settings, MatchSteps& steps);

    Physics::Ground& Ground() { return ground_; }
    const PitchSettings& Settings() const { return settings_; }

    Engine::Vector2 GetSize() const { return settings_.Size; }  // width and depth
    float GetWidth() const { return GetSize().x; }
    Engine::Vector2 GetMin() const { return -GetSize() / 2.0f; }  // x and z of the corner with the first cell
    Engine::Vector2 GetMax() const { return GetSize() / 2.0f; }
    Engine::Vector3 GetCenterPosition() const { return Engine::Vector3(0); }

    int GridColumns() const { return settings_.Columns; }
    int GridRows() const { return settings_.Rows; }
    Engine::Vector3 GetWorldCellCenter(CellAddress cell) const;
    CellAddress GetCellForWorldPosition(Engine::Vector3 position) const;    // the nearest one
    CellAddress TransformCellAddress(TeamId team, CellAddress cell) const;  // from the team's view to the pitch's, and back

    Pose GetBeginningPose(TeamId team) const;  // of the figure that kicks off
    Pose GetInitialPose(TeamId team, CharacterPosition position) const;
    Pose GetPose(TeamId team, CharacterPosition position, bool isAttacking) const;
    Pose GetPoseForAttackWithBall(TeamId team, CharacterPosition position) const;

    Engine::Vector3 ClampToPitch(Engine::Vector3 position, float offset) const;  // at least `offset` from its edges
    Engine::Vector2 GetNormalizedPosition(Engine::Vector3 position) const;       // 0 to 1 across and along
    Engine::Vector3 GetWorldPoseFromNormalized(Engine::Vector2 position) const;
    float GetNormalizedDistance(float distance) const;

    void SetVerticalCollidersActive(bool isActive) { walls_.SetActive(isActive); }
    void SetGoalWidth(TeamId team, float width) { walls_.SetGoalWidth(team, width); }  // of the goal that the team defends

    void Initialize() override;

private:
    using Place = Engine::Vector2 PitchPosition::*;
    Pose FindPose(TeamId team, CharacterPosition position, Place place) const;
    Engine::Vector2 CellSize() const { return GetSize() / Engine::Vector2(GridColumns(), GridRows()); }
    void Step(float seconds) { ground_.Step(seconds); }

    const PitchSettings& settings_;
    MatchSteps& steps_;
    Physics::Ground ground_;
    PitchWalls walls_;
};

}  // namespace Tarnwick::Pellaro::Ingame

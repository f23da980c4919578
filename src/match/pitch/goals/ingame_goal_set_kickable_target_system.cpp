/*
 * Moves a goal's shot target along its line while a figure aims there. Each step takes the first
 * figure found aiming, turns its direction into a share of the way between the aim ends, and
 * smooths that share. The Aim kept for each goal carries place and speed on to the next step.
 */
#include "match/pitch/goals/ingame_goal_set_kickable_target_system.h"

#include "match/character/ingame_character_facade.h"
#include "match/records/directions.h"
#include "toolkit/math/smooth_damp.h"
#include "toolkit/math/vectors.h"

namespace Tarnwick::Pellaro::Ingame {

using Engine::Vector2;
using Engine::Vector3;

IngameGoalSetKickableTargetSystem::IngameGoalSetKickableTargetSystem(IngameGoalsFacade& goals, MatchSteps& steps, InputFacade& input,
                                                                     const IngameGoalSettings& settings)
    : goals_(goals),
      steps_(steps),
      input_(input),
      settings_(settings)
{
}

void IngameGoalSetKickableTargetSystem::Step(float seconds)
{
    for (std::size_t i = 0; i < aims_.size(); ++i) {
        auto& goal = goals_.AllGoals()[i];
        auto targeted = std::ranges::find_if(goal.Targets(), [](auto& target) { return target->IsTargeted(); });
        // With nobody aiming the state is dropped, so the next aim starts afresh instead of
        // sliding from the old place.
        if (targeted == goal.Targets().end()) aims_[i] = {};
        else Follow(*(*targeted)->TargetedBy().front(), goal, aims_[i], seconds);
    }
}

void IngameGoalSetKickableTargetSystem::Follow(const IngameCharacterFacade& targeter, const IngameGoalFacade& goal, Aim& aim,
                                               float seconds) const
{
    auto from = targeter.Position(), toGoal = goal.Position() - from;
    auto left = goal.GetAimEnd(-1), right = goal.GetAimEnd(1);
    float aimed = SignedAngle(toGoal, GetAimDirection(targeter));
    float leftmost = SignedAngle(toGoal, left - from), rightmost = SignedAngle(toGoal, right - from);
    // Seen from the figure, ends at -30 and 30 degrees and an aim at 15 give 45 / 60 = 0.75. On
    // the goal line beyond the ends both angles are equal, which would divide by 0.
    float place = leftmost == rightmost ? 0 : std::clamp((aimed - leftmost) / (rightmost - leftmost), 0.0f, 1.0f);

    // With the default 0.25, a place below 0.25 or above 0.75 is followed more slowly.
    bool isWide = std::abs(place - 0.5f) > settings_.AimWideAngleThreshold;
    if (std::exchange(aim.isNew, false)) aim.place = place;  // it begins where it points
    aim.place =
        Math::SmoothDamp(aim.place, place, aim.speed,
                         isWide ? settings_.AimDirectionChangeSmoothTimeForWideAngle : settings_.AimDirectionChangeSmoothTime, seconds);
    goal.GetKickableTarget().SetPosition(glm::mix(left, right, std::clamp(aim.place, 0.0f, 1.0f)));
}

Vector3 IngameGoalSetKickableTargetSystem::GetAimDirection(const IngameCharacterFacade& targeter) const
{
    bool isDragged = input_.IsTouched() && input_.Direction() != Vector3(0);  // a finger that rests has no direction yet
    bool isSteered = targeter.TeamData().IsPlayerTeam && targeter.IsSelected().Value() && isDragged;
    if (!isSteered) return targeter.FacingDirection();
    Vector2 start = input_.TouchStartPosition().Value(), touch = input_.TouchPosition().Value();
    auto pull = DirectionTo(ToVector3(start), ToVector3(touch)) * settings_.AimReferencePointDistance;
    // With the default settings, a finger 100 pixels to the right of its start gives (102, 100),
    // about 46 degrees to the right; 10 pixels give only about 7.
    return Normalized(YtoZ(touch + AsVector2(pull) - start + Vector2(0, settings_.AimPivotDistance)));
}

}  // namespace Tarnwick::Pellaro::Ingame

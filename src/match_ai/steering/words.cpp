/*
 * Registers the steering tasks as classes with the AiTask role, which is how TreeLibrary finds
 * them and how a behaviour tree can name them.
 */
#include "match_ai/steering/characters_forces.h"
#include "match_ai/steering/focus.h"
#include "match_ai/steering/hero_forces.h"
#include "match_ai/steering/pitch_forces.h"
#include "match_ai/steering/position_forces.h"
#include "match_ai/steering/summing.h"

namespace Tarnwick::Pellaro {

// TreeLibrary gathers the tasks once, in its constructor, so this has to run before one is made. A
// task that is not listed here fails there with "there is no task". The grouping has no effect, as
// each call adds to the same Classes.
void AddMatchAiSteeringWords()
{
    using namespace Ingame;
    AddTasks<BoidHandleInputAction, MultiplyForceCase>();
    AddTasks<BoidHandleAvoidOppAction, BoidHandleAvoidOurAction, BoidHandleOppWithoutBallAction, BoidBotHandleOppWithBallAction,
             BoidHandleOurWithBallAction, BoidBotDefenceHandleOppHeroAction, BoidInAttackHandleOppHeroAction>();
    AddTasks<BoidHeroHandleDefenceAction, BoidHeroHandleOppHeroWithBallAction, HeroHandleBlockTheGoalPositionAction,
             HeroHandleStayInAttackPositionAction>();
    AddTasks<BoidHandleFreeBallAction, BoidHandleAttractToPassAction, BoidHandleOppGoalAction, BoidHandleAvoidGoalAction,
             BoidHandleAvoidWallsAction>();
    AddTasks<BoidHandleDefendingPositionAction, BoidHandleAttackingPositionAction, BoidHandleAttackingWithBallPositionAction,
             AiShouldPerformAfterReachPositionAction, BoidRefreshAttackingOffsetFromPosition, BoidRefreshDefendingOffsetFromPosition>();
    AddTasks<AiSetFocusTargetToBallAction, AiUnsetTargetFocusAction, AiSetFocusWalkAction, AiUnsetFocusLockAction, ShouldFocusOnBall,
             BoidWaitWithoutBallInertiaTime>();
}

}  // namespace Tarnwick::Pellaro

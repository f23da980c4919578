/*
 * Hands the condition and action types of the decisions to AddTasks, group by group. Tasks work
 * together through the mind's shared model and variables, across groups too, so some of them rely
 * on values that another has written before.
 */
#include "match_ai/decisions/conditions.h"
#include "match_ai/decisions/control_roles.h"
#include "match_ai/decisions/goalkeeping.h"
#include "match_ai/decisions/hero_strategies.h"
#include "match_ai/decisions/passing.h"
#include "match_ai/decisions/shooting.h"
#include "match_ai/decisions/tackling.h"

namespace Tarnwick::Pellaro {

void AddMatchAiDecisionsWords()
{
    using namespace Ingame;
    AddTasks<HasBall, IsCharacterEnabled, IsCharacterLocked, IsTeamAttacking, Idle>();
    AddTasks<IsHero, IsNotHero, IsPlayerTeam, DidLoseBallWithinTime, DidReachPassesStreak, IsBallFree, IsClosestTeamMemberToBall,
             IsMyHeroCloserToOppGoal, IsPassFromHero, AiMakeAction>();
    AddTasks<ShouldControlByInput, ShouldBehaveLikeAi, ShouldBehaveLikeBot, ShouldBehaveLikeGhost, ShouldControlByInputForSinglePlayer,
             ShouldBehaveLikeGhostForSinglePlayer, SetControlledByInputAction>();
    // AiPassIsBetterThanShotAction reads the shot quality that AiDetectShotOpportunityAction in
    // the next group writes, and AiPassToTargetAction sets the WillPass that AiShotWillPassDetect
    // checks.
    AddTasks<AiPassEvaluateStatsAction, HasAnyTargetToPass, IsCurrentPassTarget, AiDetectOppPressingMeAction, CanPassUnderPressure,
             AiDetectBetterPositionedTeammateAction, AiPassHasBetterPositionedTarget, HasBallForEnoughDurationToBetterPositionedPass,
             AiPassIsBetterThanShotAction, AiDetectShouldPassOnPlayStartAction, DetectCanDoOneTouchPassAction, AiPassToTargetAction,
             AiPassToBestPositionedTeammateAction, AiPassToHeroAction, AiPassToRandomAction>();
    // Three of these conditions judge the stored shot quality, so it is only as fresh as the last
    // run of AiDetectShotOpportunityAction.
    AddTasks<AiShotStatsEvaluateAction, AiDetectShotOpportunityAction, AiShotForceShotQualityThreshold, AiShotIsShotQualityLowering,
             AiShotWillPassDetect, IsGoodShotOpportunity, AiShotAction>();
    // AiDetectTackleAction waits as long as AiTackleStatsEvaluateAction has set in the mind's
    // variables.
    AddTasks<HeroSelectDefensiveStrategyAction, HeroIsMatchingDefenseStrategy, AiTackleStatsEvaluateAction, AiDetectTackleAction>();
    AddTasks<GoalieResolveBonus, AiGoalieShouldPatrol, AiGoaliePatrol, AiGoalieShouldSave, AiGoalieSave,
             AiGoalieShouldMakeTackleIntervention, AiGoalieTackleIntervention>();
}

}  // namespace Tarnwick::Pellaro

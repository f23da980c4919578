#include "match_ai/decisions/conditions.h"
#include "match_ai/decisions/control_roles.h"
#include "match_ai/decisions/passing.h"

namespace Tarnwick::Pellaro {

void AddMatchAiDecisionsWords()
{
    using namespace Ingame;
    AddTasks<HasBall, IsCharacterEnabled, IsCharacterLocked, IsTeamAttacking, Idle>();
    AddTasks<ShouldControlByInput, ShouldBehaveLikeAi, ShouldBehaveLikeBot, ShouldBehaveLikeGhost, ShouldControlByInputForSinglePlayer,
             ShouldBehaveLikeGhostForSinglePlayer, SetControlledByInputAction>();
    AddTasks<AiPassEvaluateStatsAction, HasAnyTargetToPass, IsCurrentPassTarget, AiDetectOppPressingMeAction, CanPassUnderPressure,
             AiDetectBetterPositionedTeammateAction, AiPassHasBetterPositionedTarget, HasBallForEnoughDurationToBetterPositionedPass,
             AiPassIsBetterThanShotAction, AiDetectShouldPassOnPlayStartAction, DetectCanDoOneTouchPassAction, AiPassToTargetAction,
             AiPassToBestPositionedTeammateAction, AiPassToHeroAction, AiPassToRandomAction>();
}

}  // namespace Tarnwick::Pellaro

/*
 * Leads from the quests tab to a finished quest, and ends once a claim is reported.
 */
#include "screens/tutorials/flows/claim_quest_tutorial.h"

namespace Tarnwick::Pellaro::Tutorial {

using enum TutorialTargetId;

Engine::Task<> ClaimQuestTutorial::Run()
{
    co_await WaitForTurn(TutorialId::QuestsUnlock, QuestsButton, [this] { return quests_.HasQuestToClaim(); });
    co_await PointAt(QuestsButton, [this] { return IsThere(QuestToClaim); });
    TellStep(31);
    // Has to exist before the pointing begins, as it misses claims made earlier.
    Happening isClaimed(quests_.OnQuestClaimed());
    co_await PointAt(QuestToClaim, [&] { return bool{isClaimed}; });
    Complete();
    TellStep(32);
}

}  // namespace Tarnwick::Pellaro::Tutorial

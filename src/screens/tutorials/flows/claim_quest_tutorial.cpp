#include "screens/tutorials/flows/claim_quest_tutorial.h"

namespace Tarnwick::Pellaro::Tutorial {

using enum TutorialTargetId;

Engine::Task<> ClaimQuestTutorial::Run()
{
    auto hasPopups = [this] { return popups_.CurrentTask().Value() || !popups_.Tasks().empty(); };
    auto canBegin = [&] {
        return IsCompleted(TutorialId::QuestsUnlock) && IsThere(QuestsButton) && quests_.HasQuestToClaim() && !hasPopups();
    };
    co_await WaitUntil(canBegin, {});
    co_await PointAt(QuestsButton, [this] { return IsThere(QuestToClaim); });
    TellStep(31);
    Happening isClaimed(quests_.OnQuestClaimed());
    co_await PointAt(QuestToClaim, [&] { return bool{isClaimed}; });
    Complete();
    TellStep(32);
}

}  // namespace Tarnwick::Pellaro::Tutorial

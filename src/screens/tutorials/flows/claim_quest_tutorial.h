#pragma once
#include "meta/daily_quests/daily_quests_facade.h"
#include "screens/tutorials/flows/menu_tutorial.h"

namespace Tarnwick::Pellaro::Tutorial {

// The player claims the rewards of a quest. This is the last lesson.
class ClaimQuestTutorial final : public MenuTutorial {
public:
    ClaimQuestTutorial(TutorialFacade& tutorials, const TaskScheduler::TaskSchedulerFacade& popups,
                       const DailyQuests::DailyQuestsFacade& quests)
        : MenuTutorial(TutorialId::ClaimQuest, tutorials, popups),
          quests_(quests)
    {
    }

private:
    Engine::Task<> Run() override;

    const DailyQuests::DailyQuestsFacade& quests_;
};

}  // namespace Tarnwick::Pellaro::Tutorial

#pragma once
#include "meta/daily_quests/daily_quests_facade.h"
#include "screens/popup_queue/task_scheduler_facade.h"
#include "screens/tutorials/flows/tutorial_flow_handler.h"

namespace Tarnwick::Pellaro::Tutorial {

// The player takes what a quest pays. This is the last lesson.
class ClaimQuestTutorial final : public TutorialFlowHandler {
public:
    ClaimQuestTutorial(TutorialFacade& tutorials, const DailyQuests::DailyQuestsFacade& quests,
                       const TaskScheduler::TaskSchedulerFacade& popups)
        : TutorialFlowHandler(TutorialId::ClaimQuest, tutorials),
          quests_(quests),
          popups_(popups)
    {
    }

private:
    Engine::Task<> Run() override;

    const DailyQuests::DailyQuestsFacade& quests_;
    const TaskScheduler::TaskSchedulerFacade& popups_;
};

}  // namespace Tarnwick::Pellaro::Tutorial

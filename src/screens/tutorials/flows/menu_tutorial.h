#pragma once
#include "screens/popup_queue/task_scheduler_facade.h"
#include "screens/tutorials/flows/tutorial_flow_handler.h"

namespace Tarnwick::Pellaro::Tutorial {

// A lesson about a part of the menu that has been announced.
class MenuTutorial : public TutorialFlowHandler {
protected:
    MenuTutorial(TutorialId id, TutorialFacade& tutorials, const TaskScheduler::TaskSchedulerFacade& popups)
        : TutorialFlowHandler(id, tutorials),
          popups_(popups)
    {
    }

    // Waits until the player can begin by tapping the tab, and no popup is left to show.
    Engine::Task<> WaitForTurn(TutorialId announcement, TutorialTargetId tab, std::function<bool()> isPossible)
    {
        auto isItsTurn = [&] {
            bool isWanted = IsCompleted(announcement) && !IsLearned();  // lessons can also be switched off meanwhile
            return isWanted && popups_.IsIdle() && IsThere(tab) && isPossible();
        };
        co_await WaitUntil(isItsTurn, {});
    }

private:
    const TaskScheduler::TaskSchedulerFacade& popups_;
};

}  // namespace Tarnwick::Pellaro::Tutorial

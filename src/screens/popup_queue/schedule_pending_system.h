#pragma once
#include "meta/tournament/tournament_facade.h"
#include "screens/common/ui_facade.h"
#include "screens/popup_queue/task_scheduler_facade.h"

namespace Tarnwick::TaskScheduler {

// Whatever the player has not been told yet waits for him in the main menu, each time he comes there.
class SchedulePendingSystem final : public Engine::IInitializable {
public:
    SchedulePendingSystem(TaskSchedulerFacade& queue, Pellaro::UI::UiFacade& ui, Pellaro::Tournament::TournamentFacade& tournaments)
        : queue_(queue),
          ui_(ui),
          tournaments_(tournaments)
    {
    }
    void Initialize() override;

private:
    Engine::Task<> Begin();
    void Follow(Halvene::UI::Window& window);
    void Schedule();
    void ShowNextArena();

    TaskSchedulerFacade& queue_;
    Pellaro::UI::UiFacade& ui_;
    Pellaro::Tournament::TournamentFacade& tournaments_;
};

}  // namespace Tarnwick::TaskScheduler

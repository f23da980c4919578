#pragma once
#include "screens/common/main_screen_type.h"
#include "screens/popup_queue/task_scheduler_facade.h"
#include "screens/tutorials/tutorial_facade.h"

namespace Tarnwick::Pellaro::Tutorial {

// Announces each part of the menu as soon as it is unlocked. Other lessons then lead there.
class FeatureUnlockTutorials : public Engine::IInitializable {
public:
    FeatureUnlockTutorials(TutorialFacade& tutorials, UI::UiFacade& ui, TaskScheduler::TaskSchedulerFacade& popups)
        : tutorials_(tutorials),
          ui_(ui),
          popups_(popups)
    {
    }
    void Initialize() override;

private:
    struct Feature {
        TutorialId lesson;
        UI::MainScreenType screen;
        int step;  // for analytics
    };
    Engine::Task<> Announce(Feature feature);
    bool IsOpen(UI::MainScreenType screen) const;

    TutorialFacade& tutorials_;
    UI::UiFacade& ui_;
    TaskScheduler::TaskSchedulerFacade& popups_;
};

}  // namespace Tarnwick::Pellaro::Tutorial

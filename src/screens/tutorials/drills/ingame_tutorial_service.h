#pragma once
#include "screens/common/ui_facade.h"
#include "screens/tutorials/drills/drill_pitch.h"
#include "screens/tutorials/tutorial_facade.h"

namespace Tarnwick::Pellaro::Ingame {

// Covers the pitch and explains drills between their attempts, and reports completed steps.
class IngameTutorialService : public Engine::TaskOwner {
public:
    IngameTutorialService(UI::UiFacade& ui, Tutorial::TutorialFacade& tutorials) : ui_(ui), tutorials_(tutorials) {}

    Engine::Task<> WindowFadeInAsync();  // covers the pitch
    Engine::Task<> WindowFadeOutAsync();
    Engine::Task<> ShowAnimationInfoWindowAsync(const DrillSettings& drill);  // ends when the player has closed it, like the next one
    Engine::Task<> ShowInfoWindowAsync(std::string title, std::string description);
    Engine::Task<> HideInfoWindowAsync();
    void FireStepCompleted(int index) { tutorials_.FireTutorialStepCompleted({index}); }

private:
    UI::UiFacade& ui_;
    Tutorial::TutorialFacade& tutorials_;
};

}  // namespace Tarnwick::Pellaro::Ingame

#pragma once
#include "screens/common/ui_facade.h"
#include "screens/tutorials/drills/drill_pitch.h"
#include "screens/tutorials/tutorial_facade.h"

namespace Tarnwick::Pellaro::Ingame {

// What the player sees and hears between the attempts of a drill.
class IngameTutorialService : public Engine::TaskOwner {
public:
    IngameTutorialService(UI::UiFacade& ui, Tutorial::TutorialFacade& tutorials) : ui_(ui), tutorials_(tutorials) {}

    Engine::Task<> WindowFadeInAsync();  // covers the pitch
    Engine::Task<> WindowFadeOutAsync();
    Engine::Task<> ShowAnimationInfoWindowAsync(const DrillSettings& drill);  // until he has read it, as the next one
    Engine::Task<> ShowInfoWindowAsync(std::string title, std::string description);
    Engine::Task<> HideInfoWindowAsync();
    void FireStepCompleted(int index) { tutorials_.FireTutorialStepCompleted({index}); }

private:
    UI::UiFacade& ui_;
    Tutorial::TutorialFacade& tutorials_;
};

}  // namespace Tarnwick::Pellaro::Ingame

/*
 * Leads from the talents tab to the first locked perk and its button, with Learn() as the step
 * that waits for the unlocking.
 */
#pragma once
#include "meta/player/talents/talents_facade.h"
#include "screens/tutorials/flows/menu_tutorial.h"

namespace Tarnwick::Pellaro::Tutorial {

// The hero learns the first perk.
class UnlockPerkTutorial final : public MenuTutorial {
public:
    UnlockPerkTutorial(TutorialFacade& tutorials, const TaskScheduler::TaskSchedulerFacade& popups, UI::UiFacade& ui,
                       const Talents::TalentsFacade& talents)
        : MenuTutorial(TutorialId::UnlockPerk, tutorials, popups),
          ui_(ui),
          talents_(talents)
    {
    }

private:
    Engine::Task<> Run() override;
    Engine::Task<> Learn();
    // False if no locked perk is left, and also while the first one can't be unlocked yet.
    bool CanLearn() const;

    UI::UiFacade& ui_;
    const Talents::TalentsFacade& talents_;
};

}  // namespace Tarnwick::Pellaro::Tutorial

#pragma once
#include "meta/player/talents/talents_facade.h"
#include "screens/tutorials/flows/tutorial_flow_handler.h"

namespace Tarnwick::Pellaro::Tutorial {

// The hero learns his first perk.
class UnlockPerkTutorial final : public TutorialFlowHandler {
public:
    UnlockPerkTutorial(TutorialFacade& tutorials, UI::UiFacade& ui, const Talents::TalentsFacade& talents)
        : TutorialFlowHandler(TutorialId::UnlockPerk, tutorials),
          ui_(ui),
          talents_(talents)
    {
    }

private:
    Engine::Task<> Run() override;
    Engine::Task<> Learn();
    bool CanLearn() const;

    UI::UiFacade& ui_;
    const Talents::TalentsFacade& talents_;
};

}  // namespace Tarnwick::Pellaro::Tutorial

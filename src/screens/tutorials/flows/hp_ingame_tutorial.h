#pragma once
#include "match/flow/ingame_match_facade.h"
#include "screens/tutorials/flows/tutorial_flow_handler.h"

namespace Tarnwick::Pellaro::Tutorial {

// After the player's first goal, explains that goals cost health. The match waits meanwhile.
class HpIngameTutorial final : public TutorialFlowHandler {
public:
    HpIngameTutorial(TutorialFacade& tutorials, UI::UiFacade& ui, const Ingame::IngameMatchFacade& match)
        : TutorialFlowHandler(TutorialId::HpIngame, tutorials),
          ui_(ui),
          match_(match)
    {
    }

private:
    Engine::Task<> Run() override;
    Engine::Task<> WaitForGoal();
    Engine::Task<> Explain();

    UI::UiFacade& ui_;
    const Ingame::IngameMatchFacade& match_;
};

}  // namespace Tarnwick::Pellaro::Tutorial

#pragma once
#include "meta/game/game_facade.h"
#include "meta/game/states.h"
#include "screens/match/pause/pause_window.h"
#include "screens/tutorials/tutorial_facade.h"

namespace Tarnwick::Pellaro::UI {

// Players can leave the practice of a skill at any time, but not the lesson before the first cup.
class TutorialPauseWindow final : public PauseWindow {
public:
    void Inject(UiFacade& ui, Game::GameFacade& game, Tutorial::TutorialFacade& tutorials)
    {
        PauseWindow::Inject(ui);
        game_ = &game;
        tutorials_ = &tutorials;
    }

private:
    bool IsGiveUpInteractable() const override { return tutorials_->IsIngameTutorialCompleted(); }
    void HandleUnableToGiveUp() override { ui_->ShowTooltipText("You can't give up tutorial."); }
    std::string GetGiveUpBodyMessage() const override { return "You will go back to menu."; }
    void EndIngame() override { game_->SwitchState<Game::MenuState>(); }

    Game::GameFacade* game_ = nullptr;
    Tutorial::TutorialFacade* tutorials_ = nullptr;

public:
    FIELDS_OF(PauseWindow, TutorialPauseWindow)
};

}  // namespace Tarnwick::Pellaro::UI

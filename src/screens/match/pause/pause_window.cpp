/*
 * Joins the pause and the question whether to give up into one stretch of still time. The window
 * holds stillTime_ while it is open, and the flow that asks holds a second reference, so time does
 * not run on between the two windows.
 */
#include "screens/match/pause/pause_window.h"

#include "screens/common/popups/confirm_window.h"

namespace Tarnwick::Pellaro::UI {

void PauseWindow::Initialize()
{
    _closeButton->OnClicked().Join({this, &PauseWindow::Hide});
    _backgroundButton->clicked.Join({this, &PauseWindow::Hide});
    _giveUpButton->OnClicked().Join({this, &PauseWindow::ShowGiveUp});
    _giveUpButton->OnNotInteractableClicked().Join({this, &PauseWindow::HandleUnableToGiveUp});
}

void PauseWindow::OnWillShow()
{
    asking_.End();  // the player has changed their mind
    if (!stillTime_) stillTime_ = std::make_shared<Ingame::StillTime>();
    _giveUpButton->SetInteractable(IsGiveUpInteractable());
}

void PauseWindow::ShowGiveUp()
{
    if (!asking_.IsRunning()) asking_.Start(this, &PauseWindow::AskWhetherToGiveUp);
}

Engine::Task<> PauseWindow::AskWhetherToGiveUp()
{
    // Must be copied before Hide, since OnWillHide clears the member.
    auto stillTime = stillTime_;
    Hide().Forget();
    bool givesUp = co_await ui_->ShowWindowAsync<ConfirmWindow>({.Title = "Are you sure?",
                                                                 .Message = GetGiveUpBodyMessage(),
                                                                 .ConfirmText = "Quit",
                                                                 .RejectText = "Stay",
                                                                 .ConfirmIsPositive = false,
                                                                 .Companion = _whoGivesUp});
    // Released after either answer: a player who stays plays on, and a player who quits reaches
    // EndIngame without this flow still holding time.
    stillTime = nullptr;
    if (givesUp) EndIngame();
}

}  // namespace Tarnwick::Pellaro::UI

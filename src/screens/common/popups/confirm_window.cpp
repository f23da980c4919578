/*
 * Puts a question to the player and completes its Tcs with true to confirm or false to reject.
 * ConfirmIsPositive decides which button carries which answer, so texts, sprite and press handlers
 * must all follow that flag.
 */
#include "screens/common/popups/confirm_window.h"

#include "engine/scenes/scenes.h"
#include "engine/templates/instantiate.h"

namespace Tarnwick::Pellaro::UI {

void ConfirmWindow::Initialize()
{
    _closeButton->OnClicked().Join({this, &ConfirmWindow::Hide});
    _negativeButton->OnClicked().Join({this, &ConfirmWindow::PressNegative});
    _positiveButton->OnClicked().Join({this, &ConfirmWindow::PressPositive});
}

void ConfirmWindow::SetParameters(const ConfirmWindowParameters& parameters)
{
    question_.Tcs.Complete(false);  // rejects the previous question
    question_ = parameters;
    _titleText->SetText(question_.Title);
    _messageText->SetText(question_.Message);
    // With ConfirmIsPositive false, the positive button shows RejectText, and PressPositive
    // accordingly answers false.
    _positiveButton->SetupText(question_.ConfirmIsPositive ? question_.ConfirmText : question_.RejectText);
    _negativeButton->SetupText(question_.ConfirmIsPositive ? question_.RejectText : question_.ConfirmText);
    _negativeButton->GetObject().Get<Engine::Image>().SetSprite(question_.ConfirmIsPositive ? _rejectSprite : _confirmSprite);
    Accompany();
}

void ConfirmWindow::Accompany()
{
    // The figure of the previous question goes even if the new question brings none.
    if (companion_) companion_->Destroy();
    if (!question_.Companion) return;
    companion_ = Engine::Instantiate(*question_.Companion, _above.Get(), Engine::Scenes::Current().Containers().back());
    companion_->SetActive(true);
}

void ConfirmWindow::Answer(bool isConfirmed)
{
    // Must come before Hide: OnWillHide completes the question with false, which may only count
    // when no button has answered.
    question_.Tcs.Complete(isConfirmed);
    Hide().Forget();
}

}  // namespace Tarnwick::Pellaro::UI

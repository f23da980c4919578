/*
 * Presents a move with its texts and up to three buttons. Initialize connects the buttons to
 * handlers that read parameters_ at the time of the click, so SetParameters can replace texts and
 * actions without connecting anything again.
 */
#include "screens/tutorials/windows/tutorial_explanation_window.h"

namespace Tarnwick::Pellaro::UI {

void TutorialExplanationWindow::Initialize()
{
    _confirmButton->OnClicked().Join({this, &TutorialExplanationWindow::HandleConfirmClickAction});
    _skipButton->OnClicked().Join({this, &TutorialExplanationWindow::HandleSkipClickAction});
    _closeButton->OnClicked().Join({this, &TutorialExplanationWindow::Hide});
}

void TutorialExplanationWindow::SetParameters(const TutorialExplanationWindowParameters& parameters)
{
    parameters_ = parameters;
    _titleText->SetText(parameters_.TitleText);
    _descriptionText->SetText(parameters_.DescriptionText);
    _confirmButton->SetupText(parameters_.ConfirmButtonText);
    _skipButton->SetupText(parameters_.SkipButtonText);
    // Hiding a button without an action also protects its handler, which calls the action
    // unchecked.
    _confirmButton->SetActive(static_cast<bool>(parameters_.ConfirmButtonAction));
    _skipButton->SetActive(static_cast<bool>(parameters_.SkipButtonAction));
    _closeButton->SetActive(parameters_.ShowCloseButton);
    ShowPlay();
}

void TutorialExplanationWindow::ShowPlay()
{
    _play->Show(parameters_.Play);
    // Otherwise an earlier tween could still write the colour if parameters are set again within
    // its run.
    brightening_.Kill();
    // The image goes from black to its own colours, in unscaled time, so a slowed or stopped game
    // does not hold it up.
    brightening_ = Engine::TweenValue(*this, 0, 1, 1, [this](float light) { _videoImage->SetColor({light, light, light}); }).Unscaled();
}

void TutorialExplanationWindow::HandleConfirmClickAction()
{
    parameters_.ConfirmButtonAction();
    Hide().Forget();
}

void TutorialExplanationWindow::HandleSkipClickAction()
{
    parameters_.SkipButtonAction();
    Hide().Forget();
}

}  // namespace Tarnwick::Pellaro::UI

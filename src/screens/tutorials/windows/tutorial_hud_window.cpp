/*
 * Shows the current drill's title with one marker per step, and opens the pause window. While the
 * window is shown, shown_ follows which drill is current, and drill_ follows the completed steps
 * of that one drill.
 */
#include "screens/tutorials/windows/tutorial_hud_window.h"

#include "screens/match/pause/pause_window.h"

namespace Tarnwick::Pellaro::UI {

void TutorialStepMarkerController::SetCompleted(bool isCompleted, bool isFlying)
{
    // A marker that is already completed does not play its animation again when later steps are
    // done.
    if (isCompleted && isCompleted_) return;
    isCompleted_ = isCompleted;
    auto& completed = isFlying ? _completedAnimationFlying : _completedAnimation;
    _animation->Play(isCompleted ? completed : _emptyAnimation);
}

void TutorialHudWindow::Initialize()
{
    markers_.emplace(*_markerTemplate, *_markersHolder);
    _optionsButton->clicked.Join({this, &TutorialHudWindow::ShowOptions});
}

void TutorialHudWindow::OnWillShow()
{
    if (tutorials_) tutorials_->CurrentTutorial().Subscribe({shown_, this, &TutorialHudWindow::HandleNewTutorial}, withCall);
}

void TutorialHudWindow::OnWillHide()
{
    shown_.End();
    drill_.End();
}

void TutorialHudWindow::HandleNewTutorial(Tutorial::IIngameTutorial* tutorial)
{
    if (!tutorial) return;
    // Steps of the previous drill must no longer reach the markers, which are now set up anew.
    drill_.End();
    _titleText->SetText(tutorial->GoalTitleText());
    markers_->Reset();
    for (int step = 0; step < tutorial->StepsCount(); ++step) markers_->GetInstance();
    // Subscribed last, so that RefreshMarkers finds all markers of the new drill.
    tutorial->CompletedSteps().Subscribe({drill_, this, &TutorialHudWindow::RefreshMarkers}, withCall);
}

void TutorialHudWindow::RefreshMarkers(int completedSteps)
{
    auto& markers = markers_->UsedElements();
    // With 3 markers and 2 completed steps, the first two are completed and the third is empty. A
    // single marker does not fly.
    for (int step = 0; auto& marker : markers) marker->SetCompleted(step++ < completedSteps, markers.size() > 1);
}

void TutorialHudWindow::ShowOptions() { ui_->ShowWindow<PauseWindow>(); }

}  // namespace Tarnwick::Pellaro::UI

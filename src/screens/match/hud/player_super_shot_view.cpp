/*
 * Shows the charge of team A's super shot as a slider and a text. Setup jumps to the current
 * charge whenever play is entered, while Refresh follows each change: it fills the slider
 * gradually on a rise and sets it at once otherwise. Both first stop a filling that is still under
 * way, as it would overwrite the slider's new value.
 */
#include "screens/match/hud/player_super_shot_view.h"

#include "framework/log/log.h"

namespace Tarnwick::Pellaro::UI {

void PlayerSuperShotView::OnEnabled()
{
    // Switches itself off before it subscribes to anything, so it needs to be activated again from
    // elsewhere.
    if (!superShots_->IsSuperShotAvailable()) return GetObject().SetActive(false);
    SuperShot().Progress().Subscribe({shown_, this, &PlayerSuperShotView::Refresh});
    match_->OnEnterToIngame.Subscribe({shown_, this, &PlayerSuperShotView::Setup}, withCall);
}

void PlayerSuperShotView::Setup()
{
    filling_.Kill();
    _progressSlider->SetMaximum(static_cast<float>(SuperShot().FullAmount()));
    _progressSlider->SetValue(static_cast<float>(SuperShot().Progress().Value()));
    _animation->Play("Charging");
    ShowReady();
    RefreshProgressText();
}

void PlayerSuperShotView::Refresh(const int& amount)
{
    filling_.Kill();
    auto wanted = static_cast<float>(amount);
    // Starts from what the slider shows and not from the previous amount, so a filling that was
    // cut short goes on from where it stopped.
    float shown = _progressSlider->Value();
    _progressSlider->SetMaximum(static_cast<float>(SuperShot().FullAmount()));
    RefreshProgressText();
    if (shown < wanted) {
        _animation->Restart("Fill");
        // The speed sets the length: at 5 points per second, filling from 3 to 8 takes one second.
        filling_ = Engine::TweenValue(*this, shown, wanted, 0, [this](float value) { _progressSlider->SetValue(value); })
                       .AtSpeed(_fillTweenSpeed)
                       .OnComplete({this, &PlayerSuperShotView::ShowReady});
        return;
    }
    // Only a fall to 0 counts as use. A fall from 8 to 3 just logs the warning and moves the
    // slider.
    if (amount == 0 && shown > 0) _animation->Restart("Use");
    else Halvene::Log::WarningFormat("the super shot's charge has changed from {0} to {1}", shown, amount);
    _progressSlider->SetValue(wanted);
}

void PlayerSuperShotView::ShowReady()
{
    // Also runs after a partial filling, so the charge is checked again: at 3 of 10 nothing is
    // played.
    if (SuperShot().Progress().Value() >= SuperShot().FullAmount()) _animation->Play("Ready");
}

void PlayerSuperShotView::RefreshProgressText()
{
    int amount = SuperShot().Progress().Value(), fullAmount = SuperShot().FullAmount();
    if (amount >= fullAmount) _progressText->SetText("READY!");
    else _progressText->SetTextDirectly(fmt::format("{}/{}", amount, fullAmount));
}

}  // namespace Tarnwick::Pellaro::UI

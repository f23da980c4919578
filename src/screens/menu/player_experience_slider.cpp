/*
 * Turns experience into a level number and a bar that fills smoothly. Follow receives each change
 * and hands a rise to Grow, which runs a tween with sound and effect until Rest, but sets any
 * other value directly.
 */
#include "screens/menu/player_experience_slider.h"

#include "screens/common/texts.h"

#include <algorithm>

namespace Tarnwick::Pellaro::UI {

void PlayerExperienceSlider::OnEnabled()
{
    if (!player_) return;
    // Set before subscribing, so that enabling the view shows the present value without growth.
    _slider->SetValue(FilledBy(player_->DisplayExp().Value()));
    player_->Level().VisualQty().Subscribe({shown_, this, &PlayerExperienceSlider::ShowLevel}, withCall);
    player_->DisplayExp().Subscribe({shown_, this, &PlayerExperienceSlider::Follow});
}

void PlayerExperienceSlider::OnDisabled()
{
    shown_.End();
    growth_.Complete();
}

float PlayerExperienceSlider::FilledBy(const Player::PlayerExperience& experience)
{
    // The divisor is at least 1, so that no level divides by zero; 30 of 120 gives 0.25.
    return static_cast<float>(experience.VisualQty) / static_cast<float>(std::max(experience.ExpToLevelUp, 1));
}

void PlayerExperienceSlider::ShowLevel(int level) { _levelText->SetTextDirectly(LevelText(level)); }

// With a new level, the bar jumps back instead of growing.
void PlayerExperienceSlider::Follow(const Player::PlayerExperience& experience)
{
    float value = FilledBy(experience);
    if (value > _slider->Value()) return Grow(value);
    growth_.Complete();
    _slider->SetValue(value);
}

void PlayerExperienceSlider::Grow(float value)
{
    // A gain during growth keeps the running sound and effect and only sets a new goal.
    if (!growth_.IsActive()) {
        if (auto* audio = AudioFacade::Instance()) growing_ = audio->Play(_audioKey, &GetObject());
        _growEffect->Show();
    }
    growth_.Kill();
    // The time follows from the distance: at a speed of 0.8, a rise of 0.4 takes half a second.
    growth_ = Engine::TweenValue(*this, _slider->Value(), value, 0, [this](float filled) { _slider->SetValue(filled); })
                  .AtSpeed(_growSpeed)
                  .Unscaled()
                  .OnComplete({this, &PlayerExperienceSlider::Rest});
}

void PlayerExperienceSlider::Rest()
{
    _growEffect->StopEmit();
    if (auto growing = std::exchange(growing_, nullptr)) growing->Stop();
}

}  // namespace Tarnwick::Pellaro::UI

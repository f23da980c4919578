/*
 * Answers tackles and stuns with effects on the figure. The tackle and pressing presenters react
 * to single events, while the ice is worked out anew from the best stun case when the number of
 * stuns changes.
 */
#include "match/show/figures/effects/tackle_effects.h"

namespace Tarnwick::Pellaro::Ingame {

void IngameCharacterTackleEffectPresenter::Begin()
{
    Model().Tackle.IsTackling.Subscribe({this, &IngameCharacterTackleEffectPresenter::HandleSlide});
    Character().OnSuccessfulTacklePerformed().Subscribe({this, &IngameCharacterTackleEffectPresenter::HandleSuccess});
}

void IngameCharacterPressingEffectPresenter::Begin()
{
    Model().Stuns.SubscribeAdd({this, &IngameCharacterPressingEffectPresenter::HandleStun});
    Character().HasStun().Subscribe({this, &IngameCharacterPressingEffectPresenter::HandleRecovery});
}

void IngameCharacterPressingEffectPresenter::HandleStun(const CharacterStunData& stun)
{
    if (stun.Id != CharacterStunData::TackleId) return;
    camera_->DoShake(settings_->PressingCameraShake);
    // The effect is given the length of the stun, but HandleRecovery stops it sooner if the figure
    // has no stun left.
    if (stun.IsBoosted) _dizzy->ShowAsync(true, static_cast<float>(stun.Duration)).Forget();
    auto* body = Body().Presenter();
    // Without a body or a right leg only this effect is left out; the camera shake has already
    // begun.
    if (auto* leg = body ? body->GetSlot(SkeletonSlotId::RightLeg) : nullptr)
        ShowBeside(Character().IsLocalHero() ? *_localHero : *_others, leg->GetTransform().Position());
}

void FrozenCharacterPresenter::Refresh()
{
    constexpr double thawing = 1;  // seconds
    // If the number of stuns changes while the figure stays frozen, the old ice thaws and a new
    // block takes its place.
    if (auto ice = std::exchange(shown_, {})) {
        ice->StopEmit();
        DestroyAfter(thawing, ice->GetObject()).Forget();
    }
    if (!Body().Presenter() || Model().GetBestStunCase() != CharacterStunData::FrozenId) return;
    shown_ = Engine::Instantiate(*_ice, &Body().Presenter()->EffectHolder());
    shown_->SetActive(true);
    shown_->ShowAsync().Forget();
}

}  // namespace Tarnwick::Pellaro::Ingame

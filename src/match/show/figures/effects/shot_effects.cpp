/*
 * Stages the shots of one figure and gives the caller a task to wait for. An ordinary shot gets
 * its effect at the kick position and a task that is already complete. A super shot goes through
 * Stage, which sets up a charge view, waits for the bonus and then flashes. The handlers reach the
 * same view through staged_: HandleBonus updates its power, and HandlePerforming ends it when the
 * super shot is over.
 */
#include "match/show/figures/effects/shot_effects.h"

#include "framework/log/log.h"
#include "match/show/figures/ingame_character_animator.h"

namespace Tarnwick::Pellaro::Ingame {

void IngameCharacterShotEffectsPresenter::Begin()
{
    Character().SetShotStage(this);
    superShots_->SuperShotClicksBonus().Subscribe({this, &IngameCharacterShotEffectsPresenter::HandleBonus});
    superShots_->IsPerforming().Subscribe({this, &IngameCharacterShotEffectsPresenter::HandlePerforming});
}

void IngameCharacterShotEffectsPresenter::OnDestroyed()
{
    if (!Body().Character()) return;
    Character().SetShotStage(nullptr);
    // Ends the wait in UntilGone, so a super shot does not hang on a figure that has been
    // destroyed.
    gone_.Complete();
}

Engine::Task<> IngameCharacterShotEffectsPresenter::ShowShotEffect(ShotData shot)
{
    auto& settings = _shots->GetShotSettings(shot.ShotType);
    if (IsOurs()) ShowShout(shot.ShotType, settings.FloatingMessageEffect.Get());
    if (shot.ShotType == ShotType::Super) return UntilGone(Stage(), gone_.Task());
    ShowBeside(*settings.KickEffect, Body().KickPosition());
    return Engine::CompletedTask();
}

void IngameCharacterShotEffectsPresenter::ShowShout(ShotType type, const VfxEffect* shout) const
{
    if (shout) ShowBeside(*shout, Body().KickPosition());
    else Halvene::Log::WarningFormat("There is no effect for a shot of type {0}", Engine::TextOf(type));
}

Engine::Task<> IngameCharacterShotEffectsPresenter::Stage()
{
    auto& charge = Engine::Instantiate(*_charge, Body().GetObject().Parent());
    // Here staged belongs to this run, while staged_ can be emptied by HandlePerforming or
    // replaced by a later run. Comparing them after the wait shows whether this run is still the
    // current one.
    Engine::Handle<SuperShotChargeView> staged = staged_ = charge;
    charge.GetTransform().SetPosition(Body().KickPosition());
    charge.GetObject().SetActive(true);
    SetCharging(true);
    // HandleBonus passes on later changes; the value that already stands is shown here.
    if (IsOurs()) charge.ShowPower(superShots_->SuperShotClicksBonus().Value());
    co_await superShots_->WaitForBonus();
    if (!staged || staged != staged_) co_return;  // it was stopped meanwhile
    co_await Engine::WhenAll({staged->Flash(), camera_->DoShakeAsync(_chargeShake)});
}

// Nobody waits for a figure that is no longer shown.
Engine::Task<> IngameCharacterShotEffectsPresenter::UntilGone(Engine::Task<> stage, Engine::Task<> gone)
{
    co_await Engine::WhenAny({stage, gone});
    // Awaiting a failed stage again hands its error to the caller.
    if (stage.IsFaulted()) co_await stage;
}

void IngameCharacterShotEffectsPresenter::HandleBonus(const float& bonus)
{
    if (staged_ && IsOurs()) staged_->ShowPower(bonus);
}

void IngameCharacterShotEffectsPresenter::HandlePerforming(const bool& isPerforming)
{
    if (isPerforming || !staged_) return;
    // Emptying staged_ in the same step tells a Stage that is still waiting for the bonus to give
    // up.
    std::exchange(staged_, {})->End();
    SetCharging(false);
}

void IngameCharacterShotEffectsPresenter::SetCharging(bool isCharging)
{
    auto* body = Body().Presenter();
    if (!body) return;
    body->Animator().SetSwitch(IngameCharacterAnimator::Charge, isCharging);
    body->GetObject().Get<Engine::Animation>().unscaled = isCharging;  // the figure trembles while time stands still
}

}  // namespace Tarnwick::Pellaro::Ingame

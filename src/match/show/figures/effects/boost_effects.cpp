/*
 * Keeps the effects of a figure's boosts in step with its model. The bubble, the magnet lines and
 * the speed effects are polled: their OnUpdate reads the state again and adjusts what is shown.
 * The effects on a goalkeeper's hands follow events instead, and Setup rebuilds them from nothing
 * when the figure's data or the boosts change.
 */
#include "match/show/figures/effects/boost_effects.h"

#include "toolkit/math/vectors.h"

namespace Tarnwick::Pellaro::Ingame {

void ActorInvincibilityPresenter::OnUpdate()
{
    bool isProtected = Model().IsSelected.Value() && Model().IsInvincibility();
    // The exchange stores the new state and returns the old one, so this branch runs only in the
    // update in which the protection starts or ends.
    if (isProtected != std::exchange(isShown_, isProtected)) {
        _bubble->GetObject().SetActive(true);
        _bubble->Restart(isProtected ? "Show" : "Hide");
    }
    // Show and Hide play to their end before anything else happens; switching the object off
    // earlier would cut Hide short.
    if (_bubble->IsPlaying()) return;
    if (isShown_) _bubble->Play("Idle");
    else _bubble->GetObject().SetActive(false);
}

bool ActorMagnetBoostPresenter::IsPulling() const
{
    constexpr float nearest = 0.5f;
    // HasBall has to come first, since OwnedBall is dereferenced further on. A ball exactly 0.5
    // away still counts as pulled.
    return Character().HasBall().Value() && boosts_->FindBoost(Character().TeamData().ID, BoostType::Magnet) &&
           glm::distance(Character().OwnedBall()->Position(), Character().BallCatchingPosition()) >= nearest;
}

void ActorMagnetBoostPresenter::OnUpdate()
{
    bool isPulling = IsPulling();
    _onCharacter->SetActive(isPulling);
    _onBall->SetActive(isPulling);
    for (auto& line : _lines) line->GetObject().SetActive(isPulling);
    if (!isPulling) return;
    constexpr float height = 0.3f;  // of the ball's middle
    auto ball = Character().OwnedBall()->Position();
    _onBall->GetTransform().SetPosition(ball);
    for (auto& line : _lines) {
        // Both ends get the same height before they are converted to the line's own space, so the
        // line stays level while the ball bounces.
        auto end = [&](Engine::Vector3 place) { return line->GetTransform().ToLocal(SetY(place, height)); };
        line->points = {end(ball), end(Character().BallCatchingPosition())};
    }
}

bool ActorSpeedBoostsPresenter::HasMultiplier(std::string_view id) const
{
    return std::ranges::any_of(Model().VelocityMultipliers, [id](auto& multiplier) { return multiplier.Id == id; });
}

void ActorSpeedBoostsPresenter::OnUpdate()
{
    ShowWhile(Model().IsSelected.Value() && HasMultiplier(ActorVelocityMultiplierData::SpeedBoostId), *_speed);
    auto follow = [this](std::string_view id, VfxEffect& effect, VfxEffect& begins) {
        bool has = HasMultiplier(id);
        // This has to run before ShowWhile. Once that has shown the effect, the first update with
        // the multiplier looks like the later ones, and the opening effect would be left out.
        if (has && !effect.IsShown()) begins.ShowAsync().Forget();
        ShowWhile(has, effect);
    };
    follow(ActorVelocityMultiplierData::AfterTackleId, *_kickOut, *_kickOutBegins);
    follow(ActorVelocityMultiplierData::QuickRecoveryId, *_recovery, *_recoveryBegins);
}

void IngameGoalieCharacterBoostPresenter::Begin()
{
    Character().CreateData().Subscribe({this, &IngameGoalieCharacterBoostPresenter::Setup}, withCall);
    boosts_->OnNewBoostAdded().Subscribe({this, &IngameGoalieCharacterBoostPresenter::Setup});
}

void IngameGoalieCharacterBoostPresenter::Setup()
{
    // The old copies go first, otherwise each new boost would add another effect to the same
    // hands.
    for (auto& hand : std::exchange(hands_, {}))
        if (hand) hand->Destroy();
    if (!Body().Presenter() || !boosts_->FindBoost(Character().TeamData().ID, BoostType::GoalkeeperBonus)) return;
    constexpr SkeletonSlotId slots[] = {SkeletonSlotId::LeftHand, SkeletonSlotId::RightHand};
    // GetSlots leaves out hands that the body lacks, so hands_ may hold fewer than two.
    for (auto* slot : Body().Presenter()->GetSlots(slots)) hands_.emplace_back(Engine::Instantiate(*_hand, slot))->SetActive(true);
}

}  // namespace Tarnwick::Pellaro::Ingame

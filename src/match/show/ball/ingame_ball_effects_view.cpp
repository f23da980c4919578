/*
 * Starts and ends the trail, the bounce puff and the goal blast of one ball. Show ties the
 * handlers to shown_, and Hide ends them together before it stops the trail. Changes of trail go
 * through SetTrail, which stops the old one first, so at most one trail at a time is emitting.
 */
#include "match/show/ball/ingame_ball_effects_view.h"

#include "match/show/show_once.h"

namespace Tarnwick::Pellaro::Ingame {

void IngameBallEffectsView::Show(IngameBallFacade& ball)
{
    ball_ = ball;
    // The kick events are not tied to one ball, so their handlers compare the ball first.
    kicks_->OnKick().Subscribe({shown_, this, &IngameBallEffectsView::HandleKick});
    kicks_->OnPass().Subscribe({shown_, this, &IngameBallEffectsView::HandlePass});
    kicks_->OnShot().Subscribe({shown_, this, &IngameBallEffectsView::HandleShot});
    ball.HasOwner().Subscribe({shown_, this, &IngameBallEffectsView::HandleOwner});
    ball.OnGoalEffect().Subscribe({shown_, this, &IngameBallEffectsView::HandleGoal});
}

void IngameBallEffectsView::Hide()
{
    shown_.End();
    SetTrail(nullptr);
}

void IngameBallEffectsView::HandleKick(const KickData& kick)
{
    if (kick.Ball == ball_) SetTrail(nullptr);
}

void IngameBallEffectsView::HandlePass(const PassData& pass)
{
    if (pass.Ball == ball_) SetTrail(_defaultTrail.Get());
}

void IngameBallEffectsView::HandleShot(const ShotData& shot)
{
    if (shot.Ball == ball_) SetTrail(_shots->GetShotSettings(shot.ShotType).BallTrailEffect.Get());
}

void IngameBallEffectsView::HandleOwner(const bool& hasOwner)
{
    if (hasOwner) SetTrail(nullptr);
}

void IngameBallEffectsView::SetTrail(VfxEffect* kind)
{
    if (trail_) trail_->StopEmit();
    trail_ = nullptr;
    if (!kind) return;
    trail_ = CopyOf(*kind);
    trail_->SetFollowTransform(*_picture).Show();
}

VfxEffect& IngameBallEffectsView::CopyOf(VfxEffect& effect)
{
    // The effect passed in is the key: its first use creates the copy, and later ones get the same
    // copy back. A second bounce therefore moves the puff of the first.
    auto& copy = copies_[&effect];
    if (!copy) copy = Engine::Instantiate(effect, GetObject().Parent());
    copy->SetActive(true);
    return *copy;
}

void IngameBallEffectsView::ShowBounce(Engine::Vector3 place)
{
    SetTrail(nullptr);
    CopyOf(*_bounceEffect).SetPosition(place).ShowAsync().Forget();
}

void IngameBallEffectsView::HandleGoal(const GoalData& goal)
{
    SetTrail(nullptr);
    auto* kind = _shots->GetExplosion(goal);
    if (!kind) return;
    // A blast is a new object for each goal, not one from copies_. Its numbers are set before it
    // becomes active.
    auto& explosion = Engine::Instantiate(*kind, GetObject().Parent());
    explosion.GetTransform().SetPosition(ball_->Position());
    explosion.Setup(goal.Damage);
    explosion.GetObject().SetActive(true);
    DestroyAfter(explosion.Effect().ShowAsync(), explosion.GetObject()).Forget();
}

}  // namespace Tarnwick::Pellaro::Ingame

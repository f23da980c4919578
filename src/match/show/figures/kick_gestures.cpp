/*
 * Turns news about the ball, kicks and pushes into gestures of the body. For a kick, HandleKick
 * chooses the gesture from the figure's own model, while TurnForKick takes the direction from the
 * kick facade and compares ids, because that kick may be another figure's. Goalkeepers have a
 * simpler handler, which adds an effect where the ball bounces off.
 */
#include "match/show/figures/kick_gestures.h"

#include "match/character/goalkeeper/ingame_goalie_character_facade.h"
#include "match/show/figures/ingame_character_animator.h"

namespace Tarnwick::Pellaro::Ingame {

void KickGestures::Begin()
{
    Character().HasBall().Subscribe({this, &KickGestures::HandleBall});
    Model().BallData.JustKickedBall.Subscribe({this, &KickGestures::HandleKick});
    kicks_->OnPass().Subscribe({this, &KickGestures::TurnForKick});
    kicks_->OnShot().Subscribe({this, &KickGestures::TurnForKick});
    Character().MoveLocks().SubscribeAdd({this, &KickGestures::HandleMoveLock});
}

void KickGestures::HandleBall(const bool& hasBall)
{
    if (hasBall) Body().Gesture(IngameCharacterAnimator::Receive);
}

void KickGestures::HandleKick(const bool& hasJustKicked)
{
    if (!hasJustKicked) return;
    // The cast gives null for another kind of target and for no target, so a kick without one
    // counts as a pass.
    bool isShot = dynamic_cast<const IngameGoalKickTarget*>(Character().CurrentKickTarget());
    // This stands before the check for a press, so a kick during a press still shakes the camera.
    if (IsOurs()) (isShot ? camera_->DoMediumShakeAsync() : camera_->DoLightShakeAsync()).Forget();
    if (Character().IsPerformingPress().Value()) return;  // the press has its own gesture
    using namespace IngameCharacterAnimator;
    Body().Gesture(!isShot ? Pass : Model().DidOneTouchKick.Value() ? OneTouchShoot : Shoot);
}

void KickGestures::TurnForKick(const IKickData& kick)
{
    if (kick.KickCharacterId == Character().ActorId()) Body().TurnForKick(kick.KickForce);
}

void KickGestures::HandleMoveLock(const CharacterLockMoveData& lock)
{
    if (lock.Id == PushMoveLockId) Body().Gesture(IngameCharacterAnimator::Pushed);
}

void GoalieBounceEffectsPresenter::HandleKick(const bool& hasJustKicked)
{
    if (!hasJustKicked) return;
    using namespace IngameCharacterAnimator;
    Body().Gesture(Character().Goalie().HasShotToSave() ? Catch : Strike);
    // The place of the effect comes from the body presenter; without one, only the effect is left
    // out.
    if (auto* body = Body().Presenter())
        ShowBeside(IsOurs() ? *_save : *_rivalSave, body->GoalieBounceLocation().GetTransform().Position());
}

}  // namespace Tarnwick::Pellaro::Ingame

/*
 * Draws one character of the match. Step follows each match step and records position, facing and
 * timers. Draw runs in each frame: it places the object between the recorded steps, then turns and
 * shifts the body holder below it, and feeds the animator from the model. The body in the holder
 * is replaced when the character's creation data change, and presenter_ is null if no body of the
 * wanted type is found.
 */
#include "match/show/figures/character_body.h"

#include "engine/animation/animation.h"
#include "engine/animation/easing.h"
#include "engine/templates/instantiate.h"
#include "engine/values/random.h"
#include "framework/log/log.h"
#include "match/character/goalkeeper/ingame_goalie_character_facade.h"
#include "match/records/directions.h"
#include "match/show/figures/ingame_character_animator.h"
#include "meta/game/general_constants.h"
#include "meta/outfits/dresser.h"
#include "toolkit/math/vectors.h"

namespace Tarnwick::Pellaro::Ingame {

void CharacterBody::Show(IngameCharacterFacade& character)
{
    // Set first, because CreateBody reaches ShowMovement, which reads it.
    character_ = &character;
    character.SetBody(this);
    character.CreateData().Subscribe({this, &CharacterBody::CreateBody}, withCall);
    character.IsPerformingPress().Subscribe({this, &CharacterBody::ShowPress});
    // Gives position_ and facing_ a first value before anything is drawn.
    Step();
}

void CharacterBody::OnDestroyed()
{
    // Otherwise the character would be left with a pointer to a destroyed body. In a preview there
    // is no character to tell.
    if (character_) character_->SetBody(nullptr);
}

void CharacterBody::CreateBody(const IngameCharacterCreateData& data)
{
    if (presenter_) presenter_->GetObject().Destroy();
    auto type = data.InitData->BodyType;
    auto* figure = Outfits::FindBody(type);
    if (!figure) return Halvene::Log::ErrorFormat("There is no body of type {0}", Engine::TextOf(type));
    auto& body = Engine::Instantiate(*figure, _bodyHolder.Get());
    presenter_ = body.Add<IngameCharacterBodyPresenter>();
    body.SetActive(true);
    presenter_->SetOutfit(data.InitData->OutfitPartsData);
    presenter_->OverrideAnimatorController(_machine);
    ShowMovement();
    isNew_ = true;
}

void CharacterBody::Step()
{
    bool hasLeapt = position_.Step(character_->Position());
    facing_.Step(character_->FacingDirection());
    sinceTurn_ += MatchSteps::Duration;
    sinceSave_ += MatchSteps::Duration;
    KeepTurnWhileDown(hasLeapt);
}

// Keeps a figure that is stunned or fallen turned as it was when it went down, although its facing
// may change meanwhile. After a leap the old turn means nothing, so the current facing is taken.
void CharacterBody::KeepTurnWhileDown(bool hasLeapt)
{
    auto& model = character_->Model();
    bool wasDown = std::exchange(isDown_, model.HasStun.Value() || model.IsFallen.Value());
    if (hasLeapt) turnedTo_ = Engine::LookRotation(character_->FacingDirection());
    else if (isDown_ && !wasDown) turnedTo_ = _bodyHolder->GetTransform().WorldRotation();
    // At turnsBack the share in DrawTurn is still exactly 1, so the turn is held. Once the figure
    // is up the timer runs on, and the body turns back within 0.15 seconds.
    if (isDown_) sinceTurn_ = turnsBack;
}

void CharacterBody::Draw(float share)
{
    // CharacterBodies calls Draw, so an object that was switched off here can be switched on again
    // here.
    GetObject().SetActive(character_->Enabled());
    GetTransform().SetPosition(position_.At(share));
    GetTransform().SetForward(facing_.At(share));
    // Needs the forward direction set above, because it blends from this object's rotation.
    DrawTurn();
    DrawSave(share);
    if (!presenter_) return;
    if (std::exchange(isNew_, false)) {  // so that no two figures blink together
        auto& clips = presenter_->GetObject().Get<Engine::Animation>();
        clips.SetTime(Engine::Random::Current().Between(0, clips.Length("Idle")));
    }
    ShowMovement();
}

void CharacterBody::ShowMovement()
{
    if (character_->IsGoalie()) return ShowGoalieSteps();
    auto& model = character_->Model();
    auto& animator = presenter_->Animator();
    // On a path the effort is full; otherwise it is the length of the move force, capped at 1.
    float effort = model.RunPath.Value().empty() ? std::min(glm::length(model.MoveForce), 1.0f) : 1;
    // A percentage of 3 metres a second: FrameVelocity is the way of one step, so dividing by the
    // step's duration gives a speed. At full effort, 1.5 metres a second gives 50, and less than
    // 0.03 counts as idle.
    float speed = effort * model.FrameVelocity / MatchSteps::Duration / 3 * 100;
    animator.SetSwitch(IngameCharacterAnimator::Idle, speed < 1);
    animator.SetNumber(IngameCharacterAnimator::Velocity, speed);
    animator.SetNumber(IngameCharacterAnimator::FacingVelocity, SignedAngle(character_->FacingDirection(), model.MoveForce));
    ShowTackleAndStun();
}

void CharacterBody::ShowTackleAndStun()
{
    using namespace IngameCharacterAnimator;
    constexpr float standUpSeconds = 1.433f;  // the length of the clip
    auto& model = character_->Model();
    auto& animator = presenter_->Animator();
    animator.SetSwitch(Tackle, model.Tackle.IsTackling.Value());
    // Fits the clip into the given time: 2.866 seconds play it at speed 0.5. A duration of 0 is
    // skipped, as it would divide by zero, and the last speed stays.
    if (model.Tackle.StandUpDuration > 0) animator.SetNumber(TackleStandupSpeed, standUpSeconds / float(model.Tackle.StandUpDuration));
    auto stun = model.GetBestStunCase();
    // The boost is looked up only when no stun case is left, so a stunned figure has the default
    // speed.
    bool isQuick = stun.empty() && boosts_->FindBoost(character_->TeamData().ID, BoostType::QuickRecovery);
    animator.SetNumber(RecoverySpeed,
                       isQuick ? IngameConstants::StunEndAnimationSpeedQuickRecovery : IngameConstants::StunEndAnimationSpeedDefault);
    animator.SetSwitch(Stun, stun == CharacterStunData::TackleId);
    animator.SetSwitch(Frozen, stun == CharacterStunData::FrozenId);
}

void CharacterBody::ShowPress(bool isPerforming)
{
    if (isPerforming) Gesture(IngameCharacterAnimator::PressingTackle);
}

// The keeper steps along the goal line.
void CharacterBody::ShowGoalieSteps()
{
    using namespace IngameCharacterAnimator;
    constexpr float least = 0.1f;  // metres a second
    auto& model = character_->Model();
    auto& animator = presenter_->Animator();
    // Only the sideways part of the force counts: steps straight ahead give 0.
    float toTheRight =
        glm::dot(model.MoveForce, PerpendicularRight(character_->FacingDirection())) * model.FrameVelocity / MatchSteps::Duration;
    // Between -0.1 and 0.1 both switches are off, so tiny movements do not make the keeper walk.
    animator.SetSwitch(IsWalkingRight, toTheRight > least);
    animator.SetSwitch(IsWalkingLeft, toTheRight < -least);
    // Without a sign, since the switches already tell the direction.
    animator.SetNumber(Velocity, std::abs(toTheRight) / 3 * 100);
}

void CharacterBody::ShowGoalieMove(GoalieMove move)
{
    using namespace IngameCharacterAnimator;
    auto* order = character_->Goalie().CurrentSaveData();
    // Only a move that saves the ball shifts the body; for others the animation plays without it.
    if (order && order->Save) {
        // A second save may begin while the body is still shifted, and DrawSave then starts from
        // this offset instead of jumping to the middle.
        saveStart_ = _bodyHolder->GetTransform().LocalPosition().x;
        saveSide_ = move == GoalieMove::SlideLeft ? -1 : 1;
        sinceSave_ = 0;
    }
    if (presenter_)
        presenter_->Animator().SetTrigger(move == GoalieMove::Miss ? Miss : move == GoalieMove::SlideLeft ? SlideLeft : SlideRight);
}

// A dive from where the goalkeeper stands would take its hands far beyond the ball. So it is drawn farther away, and slides back.
void CharacterBody::DrawSave(float share)
{
    constexpr float way = 1.3f, there = 0.2f, back = 0.5f;  // metres; seconds
    float time = sinceSave_ + share * MatchSteps::Duration;
    // Rises to 1 within 0.2 seconds, stays there until 0.5 and is back at 0 after 0.9. At 0.7
    // seconds it is 0.2 / 0.4, so half of the way back.
    float part = std::clamp(std::min(time / there, (saveLasts - time) / (saveLasts - back)), 0.0f, 1.0f);
    // The start changes from the old offset to the middle when part is 1, where the mix ignores
    // it, so nothing jumps.
    float from = time < there ? saveStart_ : 0;
    // The shift is opposite to the dive: a slide to the left, with side -1, moves the body by up
    // to +1.3.
    _bodyHolder->GetTransform().SetLocalPosition({glm::mix(from, -saveSide_ * way, Engine::Ease(Engine::Easing::InOutSine, part)), 0, 0});
}

void CharacterBody::SetFallen(bool isFallen)
{
    if (presenter_) presenter_->Animator().SetSwitch(IngameCharacterAnimator::Fall, isFallen);
}

void CharacterBody::ShowVictory()
{
    if (!presenter_) return;
    auto dance = static_cast<float>(Engine::Random::Current().Below(0, 4));
    if (!character_->IsGoalie()) presenter_->Animator().SetNumber(IngameCharacterAnimator::Dance, dance);
    // Fired after the number is set, so that the dance is already chosen when the animation
    // starts.
    presenter_->Animator().SetTrigger(IngameCharacterAnimator::Victory);
}

void CharacterBody::Gesture(Engine::ParameterId trigger)
{
    constexpr float patience = 0.2f;  // seconds
    if (!presenter_) return;
    // Ends the earlier wait before the new trigger is set; a reset coming from it later could take
    // back the same trigger.
    gesture_.Complete();
    presenter_->Animator().SetTrigger(trigger);
    // Without this reset, a trigger that was not used in time could start the gesture late.
    gesture_ = Engine::CallAfter(*this, patience, [this, trigger] {
        if (presenter_) presenter_->Animator().ResetTrigger(trigger);
    });
    gesture_.Unscaled();
}

void CharacterBody::TurnForKick(Engine::Vector3 way)
{
    auto facing = character_->FacingDirection();
    // A ball's way at 90 degrees to the facing turns the body by 45.
    float turn = glm::radians(SignedAngle(facing, way)) / 2;  // half of it: the ball is still in front of the figure
    turnedTo_ = glm::angleAxis(turn, Engine::Vector3(0, 1, 0)) * Engine::LookRotation(facing);
    sinceTurn_ = 0;
}

void CharacterBody::DrawTurn()
{
    constexpr float there = 0.05f;
    // Reaches 1 after 0.05 seconds, holds until 0.2 and is back at 0 after 0.35; at 0.275 it is
    // one half.
    float share = std::clamp(std::min(sinceTurn_ / there, (turnLasts - sinceTurn_) / (turnLasts - turnsBack)), 0.0f, 1.0f);
    auto facing = GetTransform().WorldRotation();
    // The holder's world rotation is set in each frame, also without a turn, so that no remainder
    // of the last turn stays.
    _bodyHolder->GetTransform().SetRotation(share > 0 ? glm::slerp(facing, turnedTo_, share) : facing);
}

Engine::Vector3 CharacterBody::KickPosition() const
{
    return presenter_ ? presenter_->KickLocation().GetTransform().Position() : GetTransform().Position();
}

}  // namespace Tarnwick::Pellaro::Ingame

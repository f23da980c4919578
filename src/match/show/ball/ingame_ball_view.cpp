/*
 * Moves the picture of one ball along the path that the ball took, up to six steps late. A kick
 * sets the flight distance and the wait for the foot. Step then records the ball's place and
 * height in way_, lets Follow adjust the delay, reads the delayed place and rolls the picture
 * towards it; Draw shows the result between two steps. Show has to come first, since it fills way_
 * and subscribes the handlers.
 */
#include "match/show/ball/ingame_ball_view.h"

#include "toolkit/math/smooth_damp.h"
#include "toolkit/math/vectors.h"

namespace Tarnwick::Pellaro::Ingame {

using Engine::Vector3;

namespace {
constexpr float fallSpeed = 6;       // metres a second, of a ball that is taken out of the air
constexpr float otherFoot = 0.12f;   // seconds to pass the ball from one foot to the other
constexpr float backInLine = 0.06f;  // seconds to bring it back in front of the foot that kicks it
constexpr Vector3 up{0, 1, 0};

// Must stay at 6 or less: FindPlace also reads the entry after the delay, and way_ has 8, so a
// delay of 7 would read past its end.
int StepsToFoot(ShotType type) { return type == ShotType::Super ? 6 : type == ShotType::OneTouch ? 4 : 5; }  // of the figure's clip
}  // namespace

void IngameBallView::Show(IngameBallFacade& ball)
{
    ball_ = ball;
    way_.fill(ball.Position());
    late_ = travelled_ = flightDistance_ = 0;
    aside_ = asideSpeed_ = Vector3(0);
    sinceKick_ = stepsToFoot_ = 0;
    place_ = InBetween(ball.Position());
    kicks_->OnKick().Subscribe({shown_, this, &IngameBallView::HandleKick});
    kicks_->OnPass().Subscribe({shown_, this, &IngameBallView::HandlePass});
    kicks_->OnShot().Subscribe({shown_, this, &IngameBallView::HandleShot});
    ball.Body().OnBounce.Join({shown_, this, &IngameBallView::HandleBounce});
    ball.OnGoalEffect().Subscribe({shown_, this, &IngameBallView::HandleGoal});
    _effects->Show(ball);
    _animation->Stop();                                          // or this ball bounces if the previous one landed while it was hidden
    _animation->Pose("Dropped", _animation->Length("Dropped"));  // round, even if the previous one was hidden while squashed
    _picture->SetActive(true);
    Draw(0);
}

void IngameBallView::Hide()
{
    shown_.End();
    _effects->Hide();
    _picture->SetActive(false);
}

void IngameBallView::HandleKick(const IKickData& kick)
{
    if (kick.Ball != ball_) return;
    travelled_ = 0;
    predictedDistance_ = flightDistance_ = kick.PredictedDistance;
    WaitForFoot("Tapped", 0);
}

void IngameBallView::HandlePass(const PassData& pass)
{
    HandleKick(pass);
    // Replaces the wait of 0 that HandleKick has just set.
    if (pass.Ball == ball_) WaitForFoot("Tapped", 3);
}

void IngameBallView::HandleShot(const ShotData& shot)
{
    if (shot.Ball != ball_) return;
    travelled_ = 0;
    predictedDistance_ = shot.PredictedDistance;
    flightDistance_ = 2 * predictedDistance_;  // it is highest in the goal
    WaitForFoot("Kicked", StepsToFoot(shot.ShotType));
}

void IngameBallView::WaitForFoot(const char* knock, int steps)
{
    knock_ = knock;
    sinceKick_ = 0;
    stepsToFoot_ = steps;
}

void IngameBallView::Follow()
{
    constexpr float catchUp = 0.5f;  // steps per step
    late_ = std::max(late_ - catchUp, 0.0f);
    // From a delay of 0, a pass makes it 1, 2, 3 while the ball moves on, so the picture stays
    // where the kick was. Then the knock plays and the delay shrinks to 2.5, 2, 1.5 and finally 0.
    if (sinceKick_ < stepsToFoot_) late_ = std::max(late_, static_cast<float>(++sinceKick_));
    else if (knock_) _animation->Restart(std::exchange(knock_, nullptr));
}

Vector3 IngameBallView::FindPlace() const
{
    auto whole = static_cast<std::size_t>(late_);
    return glm::mix(way_[whole], way_[whole + 1], late_ - static_cast<float>(whole));
}

Vector3 IngameBallView::FindWayOutOfHiding()
{
    constexpr float farthestTurn = 60;  // degrees round the holder
    constexpr float straight = 0.2f;
    auto* holder = ball_->Holder();
    if (!holder) return Vector3(0);
    auto atFoot = holder->BallControlPosition() - holder->Position();
    auto facing = Normalized(atFoot);
    // When the holder faces nearly straight along z, the last side is kept, so the picture does
    // not flip between sides.
    if (std::abs(facing.x) > straight) side_ = facing.x > 0 ? 1 : -1;
    // The turn is 60 degrees at a facing.z of 1, 30 at 0.5, and none from 0 down, where the result
    // is zero.
    return YtoZ(Rotate(ZtoY(atFoot), side_ * farthestTurn * std::max(facing.z, 0.0f))) - atFoot;
}

void IngameBallView::HandleBounce(const Physics::Bounce& bounce)
{
    if (bounce.speed < _bounceMinSpeed || bounce.obstacle.GetLayer() != Physics::Layer::Walls) return;
    _animation->Restart("Bounced");
    _effects->ShowBounce(Physics::InWorld(bounce.point, _radius + way_[0].y));
}

void IngameBallView::Step()
{
    if (!ball_) return;
    auto place = ball_->Position();
    float length = glm::distance(place, SetY(way_[0], 0));
    travelled_ += length;
    // Sinks by at most 6 / 60 = 0.1 a step: a ball that gets an owner at 0.25 goes to 0.15, 0.05
    // and 0 instead of dropping at once.
    float height = std::max(GetHeight(length / MatchSteps::Duration), way_[0].y - fallSpeed * MatchSteps::Duration);
    auto before = FindPlace();
    std::shift_right(way_.begin(), way_.end(), 1);
    way_[0] = place + up * height;
    Follow();
    auto seen = FindPlace();
    // Both places leave out aside_, so moving beside the foot does not roll the ball.
    Roll(SetY(seen - before, 0));
    if (before.y > 0 && seen.y == 0 && !ball_->HasOwner().Value()) _animation->Restart("Dropped");
    float smoothTime = ball_->HasOwner().Value() ? otherFoot : backInLine;
    aside_ = Math::SmoothDamp(aside_, FindWayOutOfHiding(), asideSpeed_, smoothTime, MatchSteps::Duration);
    place_.Step(seen + aside_);
}

void IngameBallView::Roll(Vector3 way)
{
    float length = glm::length(way);
    if (length <= 1e-5f) return;
    _body->GetTransform().SetForward(way);
    // A way as long as the radius turns the ball by one radian. Multiplying from the left adds the
    // turn about a world axis, whatever the earlier turns.
    turned_ = glm::angleAxis(length / _radius, glm::cross(up, way / length)) * turned_;
}

float IngameBallView::GetHeight(float speed) const
{
    // This also keeps the division below from a flight distance of 0, which Show sets.
    if (ball_->HasOwner().Value() || travelled_ >= flightDistance_) return 0;
    return _maxHeight * _heightCurve.At(travelled_ / flightDistance_) * _heightOverSpeed.At(speed / _maxSpeed) *
           _heightOverDistance.At(predictedDistance_ / _maxDistance);
}

void IngameBallView::Draw(float share)
{
    if (!ball_) return;
    auto place = place_.At(share);
    GetTransform().SetPosition(SetY(place, 0));
    _animation->GetTransform().SetLocalPosition(up * (_radius + place.y));
    _roll->GetTransform().SetRotation(turned_);
}

}  // namespace Tarnwick::Pellaro::Ingame

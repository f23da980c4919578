/*
 * Draws a ball that moves along the ground, and adds what its movement lacks: height, rolling, and
 * a wait for the kicker's foot. Show resets the state and subscribes to the kicks, which set how
 * far the ball will fly. Step then derives height, roll and lag from the way covered since the
 * last step, and Draw places the picture between two steps.
 */
#include "match/presentation/ball/ingame_ball_view.h"

#include "toolkit/math/vectors.h"

namespace Tarnwick::Pellaro::Ingame::Presentation {

using Engine::Vector3;

namespace {
constexpr float fallSpeed = 6;  // metres a second, of a ball that is taken out of the air
constexpr Vector3 up{0, 1, 0};

int StepsToFoot(ShotType type) { return type == ShotType::Super ? 6 : type == ShotType::OneTouch ? 4 : 5; }  // of the figure's clip
}  // namespace

void IngameBallView::Show(IngameBallFacade& ball)
{
    ball_ = ball;
    last_ = ball.Position();
    // With no flight distance, GetHeight returns 0 before it uses the predicted distance, which is
    // therefore not reset here.
    height_ = travelled_ = flightDistance_ = 0;
    stepsToFoot_ = stepsToCatchUp_ = 0;
    behind_ = Vector3(0);
    place_ = InBetween(last_);
    kicks_->OnKick().Subscribe({shown_, this, &IngameBallView::HandleKick});
    kicks_->OnPass().Subscribe({shown_, this, &IngameBallView::HandlePass});
    kicks_->OnShot().Subscribe({shown_, this, &IngameBallView::HandleShot});
    ball.Body().OnBounce.Join({shown_, this, &IngameBallView::HandleBounce});
    ball.OnGoalEffect().Subscribe({shown_, this, &IngameBallView::HandleGoal});
    _effects->Show(ball);
    _picture->SetActive(true);
    // Puts the picture at the new ball at once, instead of leaving it at the last place until the
    // next frame.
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
    // The kicks of all balls arrive here, so each handler has to pick out its own.
    if (kick.Ball != ball_) return;
    travelled_ = 0;
    predictedDistance_ = flightDistance_ = kick.PredictedDistance;
    _animation->Restart("Tapped");
}

void IngameBallView::HandlePass(const PassData& pass)
{
    HandleKick(pass);
    // HandleKick's own check only ends that call, so the ball is compared again before the wait
    // begins.
    if (pass.Ball == ball_) WaitForFoot(3);
}

void IngameBallView::HandleShot(const ShotData& shot)
{
    if (shot.Ball != ball_) return;
    travelled_ = 0;
    predictedDistance_ = shot.PredictedDistance;
    // With 8 metres predicted the flight is 16, so the height curve is at 0.5 when the ball has
    // covered the 8.
    flightDistance_ = 2 * predictedDistance_;  // it is highest in the goal
    _animation->Restart("Kicked");
    WaitForFoot(StepsToFoot(shot.ShotType));
}

void IngameBallView::WaitForFoot(int steps)
{
    constexpr int catchUp = 10;
    stepsToFoot_ = steps;
    stepsToCatchUp_ = catchUp;
}

void IngameBallView::FallBehind(Vector3 way)
{
    if (stepsToFoot_ > 0) {
        --stepsToFoot_;
        behind_ += way;
    } else if (stepsToCatchUp_ > 0) {
        behind_ *= static_cast<float>(stepsToCatchUp_ - 1) / static_cast<float>(stepsToCatchUp_);
        --stepsToCatchUp_;
    }
}

void IngameBallView::HandleBounce(const Physics::Bounce& bounce)
{
    if (bounce.speed < _bounceMinSpeed || bounce.obstacle.GetLayer() != Physics::Layer::Walls) return;
    _animation->Restart("Bounced");
    _effects->ShowBounce(Physics::InWorld(bounce.point, _radius + height_));
}

void IngameBallView::Step()
{
    if (!ball_) return;
    auto place = ball_->Position(), way = place - std::exchange(last_, place);
    float length = glm::length(way);
    travelled_ += length;
    // A ball at rest keeps its direction and roll; dividing by a length of almost 0 would give no
    // usable axis.
    if (length > 1e-5f) {
        _body->GetTransform().SetForward(way);
        // Rolling without slipping: the angle in radians is the way divided by the radius. The new
        // turn is multiplied from the left because its axis is given in the world, not in the
        // turned ball.
        turned_ = glm::angleAxis(length / _radius, glm::cross(up, way / length)) * turned_;
    }
    // Height may rise at once but sinks no faster than fallSpeed, so a ball that is caught does
    // not snap to the ground. It ends at exactly 0, which the test for "Dropped" relies on.
    float before = std::exchange(height_, std::max(GetHeight(length / MatchSteps::Duration), height_ - fallSpeed * MatchSteps::Duration));
    if (before > 0 && height_ == 0 && !ball_->HasOwner().Value()) _animation->Restart("Dropped");
    FallBehind(way);
    place_.Step(place - behind_ + up * height_);
}

float IngameBallView::GetHeight(float speed) const
{
    // Past this line flightDistance_ is above 0, because travelled_ is never negative, so the
    // division below is defined.
    if (ball_->HasOwner().Value() || travelled_ >= flightDistance_) return 0;
    return _maxHeight * _heightCurve.At(travelled_ / flightDistance_) * _heightOverSpeed.At(speed / _maxSpeed) *
           _heightOverDistance.At(predictedDistance_ / _maxDistance);
}

void IngameBallView::Draw(float share)
{
    if (!ball_) return;
    auto place = place_.At(share);
    // The root stays on the ground and only the animated child is lifted, so whatever hangs on the
    // root keeps to the ground.
    GetTransform().SetPosition(SetY(place, 0));
    _animation->GetTransform().SetLocalPosition(up * (_radius + place.y));
    _roll->GetTransform().SetRotation(turned_);
}

}  // namespace Tarnwick::Pellaro::Ingame::Presentation

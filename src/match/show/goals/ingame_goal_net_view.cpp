/*
 * OnCreated listens to the balls that exist and to those made later, and HandleBounce turns a
 * bounce into the shape of _back.
 */
#include "match/show/goals/ingame_goal_net_view.h"

#include "engine/objects/object.h"

namespace Tarnwick::Pellaro::Ingame {

namespace {
// Each shape of a net needs its own mesh, so there are only a few.
float InSteps(float value, int steps) { return std::round(value * static_cast<float>(steps)) / static_cast<float>(steps); }
}  // namespace

void IngameGoalNetView::OnCreated()
{
    // Kept before a bounce overwrites size.y, because a bulge is a share of this full height.
    height_ = _back->size.y;
    for (auto& ball : balls_->AllBalls()) Watch(*ball);
    balls_->OnBallCreated().Subscribe({this, &IngameGoalNetView::Watch});
}

void IngameGoalNetView::HandleBounce(const Physics::Bounce& bounce)
{
    if (bounce.obstacle.GetLayer() != Physics::Layer::Nets) return;
    auto place = _back->GetTransform().ToLocal(Physics::InWorld(bounce.point));
    // At a _hardSpeed of 12, a speed of 9 gives 2/3, and 1.5 rounds to 0 and is ignored.
    float across = 2 * place.x / _back->size.x, strength = InSteps(std::min(bounce.speed / _hardSpeed, 1.0f), 3);
    // The views of both goals hear the same bounce; equal signs put it at this one's end.
    bool isMine = bounce.point.y * GetTransform().Position().z > 0;
    if (!isMine || strength == 0) return;
    _back->peak = InSteps(std::clamp(across, -0.75f, 0.75f), 4);
    _back->size.y = height_ * strength;
    _animation->Restart("Bulge");
}

}  // namespace Tarnwick::Pellaro::Ingame

/*
 * Keeps a box sensor on the pitch while the component is enabled, and raises a signal for what it
 * senses, sorted by the owner of the body.
 */
#include "screens/tutorials/drills/tutorial_trigger.h"

namespace Tarnwick::Pellaro::Ingame {

void TutorialTrigger::OnEnabled()
{
    if (!pitch_) return;
    auto& place = GetTransform();
    sensor_.emplace(pitch_->Ground(), Physics::Layer::Balls | Physics::Layer::Figures, Physics::Shape::Box(_size),
                    Physics::Place{Physics::OnGround(place.Position()), Physics::OnGround(place.Forward())});
    // The handlers refer to the member signals themselves, so they stay valid after tell has
    // returned.
    auto tell = [](auto& ofBalls, auto& ofFigures) {
        return [&](Physics::Body& body) {
            if (auto* ball = body.Owner<IngameBallFacade>()) ofBalls.Raise(*ball);
            else if (auto* figure = body.Owner<IngameCharacterFacade>()) ofFigures.Raise(*figure);
        };
    };
    sensor_->OnEnter.Join(tell(OnBallInRange, OnCharacterInRange));
    sensor_->OnExit.Join(tell(OnBallExit, OnCharacterExit));
}

}  // namespace Tarnwick::Pellaro::Ingame

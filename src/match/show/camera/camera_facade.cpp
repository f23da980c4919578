/*
 * Turns requests about zoom and framing into sizes for the rig. SetZoom multiplies a base size by
 * the current zoom, so a new base and a running zoom tween can change independently. Entering a
 * match brings back the rig's own target and a zoom of 1.
 */
#include "match/show/camera/camera_facade.h"

#include "toolkit/math/vectors.h"

namespace Tarnwick::Pellaro::Ingame {

void CameraFacade::Initialize()
{
    Kernel::Initialize();
    match_.OnEnterToIngame.Subscribe({this, &CameraFacade::Reset});
}

void CameraFacade::Reset()
{
    ResetFollowTarget();
    ResetSize();
}

void CameraFacade::SetCameraBaseSize(float size)
{
    baseSize_ = size;
    SetZoom(zoom_);
}

std::optional<BallMarker> CameraFacade::FindBallMarker(Engine::Vector2 canvasSize, const Engine::Rect& area) const
{
    auto* ball = balls_.TryGetMainBall();
    if (!ball) return std::nullopt;
    auto onCanvas = [&](Engine::Vector3 place) { return (Engine::Vector2(Eye().WorldToViewport(place)) - 0.5f) * canvasSize; };
    // On a canvas 1000 wide, a ball at viewport x 1.1 lies at 600, which is 200 beyond the edge.
    auto place = onCanvas(ball->Position()), beyond = glm::abs(place) * 2.0f - canvasSize;
    if (beyond.x <= 0 && beyond.y <= 0) return std::nullopt;
    auto marker = Clamp(place, area);
    return BallMarker{marker, marker - onCanvas(rig_.FollowTarget().Position())};
}

void CameraFacade::ResetSize()
{
    // Killed first, or the tween's next step would overwrite the 1.
    zooming_.Kill();
    if (zoom_ != 1) SetZoom(1);
}

void CameraFacade::Zoom(float from, float to, float seconds)
{
    zooming_.Kill();
    zooming_ =
        Engine::TweenValue(*this, from, to, seconds, [this](float zoom) { SetZoom(zoom); }).With(Engine::Easing::InOutSine).Unscaled();
}

void CameraFacade::SetZoom(float zoom)
{
    // Read before the first SetSize: afterwards the rig's size would already contain a zoom.
    if (baseSize_ == 0) baseSize_ = rig_.Size();
    zoom_ = zoom;
    rig_.SetSize(baseSize_ * zoom);
}

}  // namespace Tarnwick::Pellaro::Ingame

/*
 * Sizes the camera rig as a base size times a zoom factor, and resets both target and zoom when
 * the game is entered.
 */
#include "match/camera/camera_facade.h"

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

void CameraFacade::ResetSize()
{
    zooming_.Kill();
    if (zoom_ != 1) SetZoom(1);
}

void CameraFacade::Zoom(float from, float to, float seconds)
{
    // A tween still running would keep overwriting the zoom.
    zooming_.Kill();
    zooming_ = Engine::TweenValue(*this, from, to, seconds, [this](float zoom) { SetZoom(zoom); }).Unscaled();
}

void CameraFacade::SetZoom(float zoom)
{
    // Zero means that no base is known yet, so the rig's present size becomes it. With a base of
    // 10, a zoom of 0.8 gives 8.
    if (baseSize_ == 0) baseSize_ = rig_.Size();
    zoom_ = zoom;
    rig_.SetSize(baseSize_ * zoom);
}

}  // namespace Tarnwick::Pellaro::Ingame

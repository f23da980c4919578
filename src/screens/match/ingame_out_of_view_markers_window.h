#pragma once
#include "match/show/camera/camera_facade.h"
#include "screens/common/windows.h"

namespace Tarnwick::Pellaro::UI {

// A marker at the edge of the screen that points to the ball while it is out of view.
class IngameOutOfViewMarkersWindow final : public HudWindow {
public:
    void Inject(Ingame::CameraFacade& camera) { camera_ = &camera; }
    void OnLateUpdate() override;

private:
    Ingame::CameraFacade* camera_ = nullptr;

    Engine::Handle<Engine::RectTransform> _ballMarker;  // its top points to the ball
    Engine::Handle<Engine::RectTransform> _area;        // within which it moves

public:
    FIELDS_OF(HudWindow, IngameOutOfViewMarkersWindow, _ballMarker, _area)
};

}  // namespace Tarnwick::Pellaro::UI

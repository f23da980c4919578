#pragma once
#include "match/show/camera/camera_facade.h"
#include "screens/common/windows.h"

namespace Tarnwick::Pellaro::UI {

// Points to a ball that is out of view, from the edge of the screen.
class IngameOutOfViewMarkersWindow final : public HudWindow {
public:
    void Inject(Ingame::CameraFacade& camera) { camera_ = &camera; }
    void OnLateUpdate() override;

private:
    Ingame::CameraFacade* camera_ = nullptr;

    Engine::Handle<Engine::RectTransform> _ballMarker;  // its upper side points to the ball
    Engine::Handle<Engine::RectTransform> _area;        // in which it stands

public:
    FIELDS_OF(HudWindow, IngameOutOfViewMarkersWindow, _ballMarker, _area)
};

}  // namespace Tarnwick::Pellaro::UI

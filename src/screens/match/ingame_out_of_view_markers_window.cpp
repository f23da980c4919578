/*
 * On each late update, asks the camera where the ball's marker belongs, then places and turns it,
 * or hides it when there is none.
 */
#include "screens/match/ingame_out_of_view_markers_window.h"

#include <cmath>

namespace Tarnwick::Pellaro::UI {

void IngameOutOfViewMarkersWindow::OnLateUpdate()
{
    auto area = _area->Area();
    auto place = _area->GetTransform().LocalPosition();
    // The rectangle is shifted by the area's local position: a corner at (-50, -40) in an area at
    // (10, 20) becomes (-40, -20).
    auto marker = camera_->FindBallMarker(GetTransform().Rect()->Size(), {place.x + area.x, place.y + area.y, area.width, area.height});
    _ballMarker->GetObject().SetActive(marker.has_value());
    if (!marker) return;
    _ballMarker->SetAnchoredPosition(marker->Position);
    auto up = marker->UpDirection;
    // Turns counterclockwise from straight up: (0, 1) gives 0 degrees, (-1, 0) gives 90 and (1, 0)
    // gives -90.
    _ballMarker->GetTransform().SetLocalRotation(Engine::FromEuler({0, 0, glm::degrees(std::atan2(-up.x, up.y))}));
}

}  // namespace Tarnwick::Pellaro::UI

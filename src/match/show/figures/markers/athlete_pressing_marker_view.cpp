/*
 * Begin sizes the two solids once from the shared settings, and OnUpdate then shows, colours and
 * scales them from the pressing model each frame.
 */
#include "match/show/figures/markers/athlete_pressing_marker_view.h"

namespace Tarnwick::Pellaro::Ingame {

void AthletePressingMarkerView::Begin()
{
    _cone->arc = _progress->arc = 2 * settings_->ConeMaxAngle;
    GetTransform().SetLocalScale(Engine::Vector3(settings_->MaxDistanceToPress));
}

void AthletePressingMarkerView::OnUpdate()
{
    auto& press = Model().PressingModel;
    bool isPressing = press.CurrentTarget;
    _cone->GetObject().SetActive(isPressing);
    _progress->GetObject().SetActive(isPressing);
    if (!isPressing) return;
    float gauge = press.PressingDuration.Value(), needed = settings_->RequiredAmountToTakeBall;
    // With 2 needed and a gauge of 0.5 the share is 0.25, which draws the progress at 0.625 of
    // full size. Nothing needed gives 0 instead of a division by zero.
    float share = needed > 0 ? std::clamp(gauge / needed, 0.0f, 1.0f) : 0;
    auto& colors = IsOurs() ? _player : _enemy;
    _cone->color = gauge > 0 ? colors.targeting : _lookingForTarget;
    _progress->color = colors.progress;
    _progress->GetTransform().SetLocalScale(Engine::Vector3(0.5f + 0.5f * share));
}

}  // namespace Tarnwick::Pellaro::Ingame

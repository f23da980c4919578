/*
 * Draws the curve, its chord, its three defining points and a movable marker while the component
 * is enabled. Enabling and disabling name the same object and method, so the registration can be
 * found again.
 */
#include "toolkit/math/bezier_drawer.h"

#include "toolkit/debug/gui_drawer.h"

namespace Tarnwick::inline Utilities {
namespace Math {

void BezierDrawer::OnEnabled() { GuiDrawer::RegisterOnGizmos({this, &BezierDrawer::Draw}); }
void BezierDrawer::OnDisabled() { GuiDrawer::UnRegisterOnGizmos({this, &BezierDrawer::Draw}); }

void BezierDrawer::Draw(Gizmos& gizmos)
{
    // Without steps there is no curve to draw, and `at` would divide by zero.
    if (_steps <= 0) return;
    Bezier curve({_startPoint, 0}, {_controlPoint, 0}, {_endPoint, 0}, _steps);
    gizmos.SetColor(_mainColor);
    gizmos.DrawLine(curve.StartPosition(), curve.EndPosition());
    gizmos.DrawSphere(curve.GetPosition(_interpolation), _sphereRadius);
    gizmos.SetColor(_curveColor);
    auto at = [&](int step) { return curve.GetPosition(static_cast<float>(step) / static_cast<float>(_steps)); };
    // Each piece starts where the previous one ended; the last ends at t = 1, the end point.
    for (int i = 0; i < _steps; ++i) gizmos.DrawLine(at(i), at(i + 1));
    gizmos.SetColor(_pointsColor);
    for (auto point : {curve.StartPosition(), curve.MidPosition(), curve.EndPosition()}) gizmos.DrawSphere(point, _sphereRadius);
}

}  // namespace Math
}  // namespace Tarnwick::inline Utilities

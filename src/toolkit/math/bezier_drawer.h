#pragma once
#include "engine/objects/object.h"
#include "toolkit/debug/gizmos.h"
#include "toolkit/math/bezier.h"

namespace Tarnwick::inline Utilities {
namespace Math {

// Draws a curve for its designer, if the scene contains a GuiDrawer.
class BezierDrawer : public Engine::Component {
public:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void Draw(Gizmos& gizmos);

    Engine::Color _mainColor{0, 0, 0, 0};  // of the chord and the marker
    Engine::Color _curveColor{0, 0, 0, 0};
    Engine::Color _pointsColor{0, 0, 1, 1};
    float _sphereRadius = 0.5f;
    Engine::Vector2 _startPoint{0}, _endPoint{0}, _controlPoint{0};
    int _steps = 100;
    float _interpolation = 0;  // where on the curve the marker is

public:
    FIELDS(BezierDrawer, _mainColor, _curveColor, _pointsColor, _sphereRadius, _startPoint, _endPoint, _controlPoint, _steps,
           _interpolation)
};

}  // namespace Math
}  // namespace Tarnwick::inline Utilities

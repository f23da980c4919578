// Debug shapes, drawn in the world for one camera.
#pragma once
#include "engine/actions/action.h"
#include "engine/graphics/flat/flat_quads.h"

namespace Tarnwick::inline Utilities {

class Gizmos {
public:
    using Vector3 = Engine::Vector3;
    using Drawing = Engine::Action<void(Gizmos&)>;

    Gizmos(Engine::FlatQuads& quads, const Engine::Eye& eye) : quads_(quads), eye_(eye) {}

    void SetColor(Engine::Color color) { color_ = color; }
    void DrawLine(Vector3 from, Vector3 to);
    void DrawSphere(Vector3 middle, float radius);
    void DrawCube(Vector3 middle, Vector3 size);                                                                  // axis-aligned
    void DrawQuadGizmo(Vector3 corner0, Vector3 corner1, Vector3 corner2, Vector3 corner3, Engine::Color color);  // a low box between them

private:
    Engine::FlatQuads& quads_;
    const Engine::Eye& eye_;
    Engine::Color color_;
};

}  // namespace Tarnwick::inline Utilities

// Looks along its object's forward axis. Cameras draw in the order of their depth, each over what the earlier ones drew.
#pragma once
#include "engine/graphics/listed.h"
#include "engine/objects/object.h"
#include "engine/values/color.h"

#include <memory>

namespace Engine {

class RenderTarget;

enum class Projection { Perspective, Orthographic };
ENUMERATORS(Projection, Perspective, Orthographic)

struct Ray {
    Vector3 origin;
    Vector3 direction;  // of length 1
};

class Camera final : public Listed<Camera> {
public:
    Projection projection = Projection::Perspective;
    float fieldOfView = 40;      // vertical, in degrees
    float orthographicSize = 5;  // half of the visible height
    float near = 0.1f, far = 200;
    int depth = 0;
    std::uint32_t layers = ~(1u << 5);  // a bit for each layer that it sees; canvases are on 5
    Color background{0, 0, 0, 0};       // where transparent, what earlier cameras drew on the screen stays

    FIELDS(Camera, projection, fieldOfView, orthographicSize, near, far, depth, layers, background)

    std::shared_ptr<RenderTarget> target;  // null: the screen. Its colors are premultiplied by their alpha
    Vector2 ownTargetSize{0};              // pixels; if above 0, the renderer creates a target of this size
    int drawnPixels = 1;                   // per pixel of its target, in width and in height: 1 or 2

    Vector2 TargetSize() const;
    Matrix4 ToView() const;  // from world space
    Matrix4 ToClip() const;  // from world space
    bool Sees(const Object& object) const { return layers >> object.Layer() & 1; }

    // The viewport reaches from (0, 0), bottom left, to (1, 1); z is the distance in front of the camera.
    Vector3 WorldToViewport(Vector3 point) const;
    Vector3 WorldToScreen(Vector3 point) const;  // in pixels
    Ray ScreenToRay(Vector2 pixel) const;

    static Camera* Main();  // the first active one in drawing order that draws on the screen, or null
};

}  // namespace Engine

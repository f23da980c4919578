// Looks along its object's forward axis. Cameras draw in the order of their depth, each over what the earlier ones have left.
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
    float fieldOfView = 40;      // degrees from the bottom to the top
    float orthographicSize = 5;  // half of the height that it sees
    float near = 0.1f, far = 200;
    int depth = 0;
    std::uint32_t layers = ~(1u << 5);  // a bit for each layer that it sees; 5 is the canvases'
    Color background{0, 0, 0, 0};       // transparent: on the screen, what earlier cameras have drawn stays

    FIELDS(Camera, projection, fieldOfView, orthographicSize, near, far, depth, layers, background)

    std::shared_ptr<RenderTarget> target;  // none: the screen. Its colors are multiplied by their alpha
    Vector2 ownTargetSize{0};              // pixels; above 0 the renderer gives it a target of that size
    int drawnPixels = 1;                   // for each one of its target, in width and height: 1 or 2

    Vector2 TargetSize() const;
    Matrix4 ToView() const;  // from the world
    Matrix4 ToClip() const;  // from the world
    bool Sees(const Object& object) const { return layers >> object.Layer() & 1; }

    // The viewport reaches from (0, 0), bottom left, to (1, 1); z is the distance in front of the camera.
    Vector3 WorldToViewport(Vector3 point) const;
    Vector3 WorldToScreen(Vector3 point) const;  // in pixels
    Ray ScreenToRay(Vector2 pixel) const;

    static Camera* Main();  // the first active one in drawing order that draws on the screen; none when there is none
};

}  // namespace Engine

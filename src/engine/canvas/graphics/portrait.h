// Shows what a camera sees.
#pragma once
#include "engine/canvas/graphics/graphic.h"
#include "engine/graphics/camera.h"

namespace Engine {

class Portrait final : public Graphic {
public:
    void SetCamera(Camera& shown);
    std::shared_ptr<const Texture> Picture() const override;

    void OnEnabled() override;
    void OnLateUpdate() override;
    void OnDisabled() override;

protected:
    void Draw(Quads& quads, float pixelsPerUnit) override;

private:
    bool IsOnTheWay(Vector2 pixels);
    void FitCamera();  // makes the camera draw as many pixels as its largest portrait shows

    Handle<Camera> camera;
    std::shared_ptr<const Texture> shown_;
    Vector2 pixels_{0};  // requested from the camera
    Vector2 seen_{0};    // in the last frame

public:
    FIELDS_OF(Graphic, Portrait, camera)
};

}  // namespace Engine

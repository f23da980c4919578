// Components that decide how much of the world cameras see.
#pragma once
#include "engine/graphics/camera.h"

namespace Tarnwick {

// Sets the size of the match's camera.
struct ICameraBaseSize {
    virtual ~ICameraBaseSize() = default;
    virtual void SetCameraBaseSize(float size) = 0;
};

// Adapts the camera's size to the screen's aspect ratio, also when that changes.
class WorldCameraSizePresenter : public Engine::Component {
public:
    void Inject(ICameraBaseSize& camera) { camera_ = &camera; }
    void OnCreated() override { Fit(); }
    void OnUpdate() override { Fit(); }

private:
    void Fit();

    ICameraBaseSize* camera_ = nullptr;
    float lastRatio_ = 0;
    float _smallestRatio = 0;  // of the screen's height to its width
    float _biggestRatio = 0;
    Engine::Vector2 _sizeRange{0};  // the sizes at these ratios

public:
    FIELDS(WorldCameraSizePresenter, _smallestRatio, _biggestRatio, _sizeRange)
};

// Keeps one camera at the size of another.
class WorldCameraCopyTargetCameraOrthographicSizePresenter : public Engine::Component {
public:
    void OnLateUpdate() override;

private:
    static constexpr float Tolerance = 0.01f;
    Engine::Handle<Engine::Camera> _myCamera;
    Engine::Handle<Engine::Camera> _targetCamera;

public:
    FIELDS(WorldCameraCopyTargetCameraOrthographicSizePresenter, _myCamera, _targetCamera)
};

}  // namespace Tarnwick

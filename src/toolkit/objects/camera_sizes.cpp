#include "toolkit/objects/camera_sizes.h"

#include "engine/window/screen.h"

#include <glm/common.hpp>

#include <cmath>

namespace Tarnwick {

void WorldCameraSizePresenter::OnCreated()
{
    auto screen = Engine::Screen::Current().Size();
    float range = _biggestRatio - _smallestRatio;
    float share = range > 0 ? glm::clamp((screen.y / screen.x - _smallestRatio) / range, 0.0f, 1.0f) : 0;
    camera_->SetCameraBaseSize(glm::mix(_sizeRange.x, _sizeRange.y, share));
}

void WorldCameraCopyTargetCameraOrthographicSizePresenter::OnLateUpdate()
{
    if (!_myCamera || !_targetCamera) return;
    float size = _targetCamera->orthographicSize;
    if (std::abs(_myCamera->orthographicSize - size) > Tolerance) _myCamera->orthographicSize = size;
}

}  // namespace Tarnwick

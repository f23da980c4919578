/*
 * Fits a camera's size to the screen's shape, and copies one camera's size to another. Both act
 * only on differences above a tolerance.
 */
#include "toolkit/objects/camera_sizes.h"

#include "engine/window/screen.h"

#include <glm/common.hpp>

#include <algorithm>
#include <cmath>

namespace Tarnwick {

void WorldCameraSizePresenter::Fit()
{
    constexpr float tolerance = 0.01f;
    auto screen = Engine::Screen::Current().Size();
    float ratio = screen.y / std::max(screen.x, 1.0f);
    if (std::abs(ratio - lastRatio_) <= tolerance) return;
    lastRatio_ = ratio;
    float range = _biggestRatio - _smallestRatio;
    // Ratios from 0.5 to 1.5 give a ratio of 1 the share 0.5, halfway between both sizes. An empty
    // range uses the first size.
    float share = range > 0 ? glm::clamp((ratio - _smallestRatio) / range, 0.0f, 1.0f) : 0;
    camera_->SetCameraBaseSize(glm::mix(_sizeRange.x, _sizeRange.y, share));
}

void WorldCameraCopyTargetCameraOrthographicSizePresenter::OnLateUpdate()
{
    if (!_myCamera || !_targetCamera) return;
    float size = _targetCamera->orthographicSize;
    if (std::abs(_myCamera->orthographicSize - size) > Tolerance) _myCamera->orthographicSize = size;
}

}  // namespace Tarnwick

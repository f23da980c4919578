#pragma once
#include <algorithm>
#include <cmath>

namespace Halvene::Audio {

// A gradual change between silence and full volume.
class Fade {
public:
    float Value() const { return value_; }  // 0: silent, 1: as loud as without a fade
    bool IsTo(float target) const { return target_ == target; }
    bool IsOver() const { return value_ == target_; }

    void Set(float value) { value_ = target_ = value; }
    void To(float target, float seconds)
    {
        target_ = target;
        eachSecond_ = std::abs(target - value_) / std::max(seconds, 1e-6f);
    }
    void Step(float seconds) { value_ += std::clamp(target_ - value_, -eachSecond_ * seconds, eachSecond_ * seconds); }

private:
    float value_ = 1;
    float target_ = 1;
    float eachSecond_ = 0;
};

}  // namespace Halvene::Audio

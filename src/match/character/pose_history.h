#pragma once
#include "match/pitch/pose.h"

#include <algorithm>
#include <array>

namespace Tarnwick::Pellaro::Ingame {

// The poses of a figure over the last second.
class PoseHistory {
public:
    void Add(const Pose& pose)  // every tenth of a second
    {
        poses_[next_] = pose;
        next_ = (next_ + 1) % capacity;
        count_ = std::min(count_ + 1, capacity);
    }
    void Clear() { count_ = 0; }

    // 0 is the oldest pose known. Null for a time after the latest one, as 1 always is.
    const Pose* Find(float normalizedTime) const
    {
        auto place = static_cast<std::size_t>(std::clamp(normalizedTime, 0.0f, 1.0f) * capacity);
        return place < count_ ? &poses_[(next_ + capacity - count_ + place) % capacity] : nullptr;
    }

private:
    static constexpr std::size_t capacity = 10;
    std::array<Pose, capacity> poses_;
    std::size_t next_ = 0, count_ = 0;
};

}  // namespace Tarnwick::Pellaro::Ingame

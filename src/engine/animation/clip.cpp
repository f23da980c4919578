#include "engine/animation/clip.h"

#include <algorithm>

namespace Engine {

float Clip::Length() const
{
    if (length > 0) return length;
    float last = 0;
    for (auto& track : tracks) last = std::max(last, track.keys.Length());
    for (auto& event : events) last = std::max(last, event.time);
    return last;
}

}  // namespace Engine

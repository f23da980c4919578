/*
 * Works out how long a clip lasts and fills its gaps from another clip.
 */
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

void Clip::TakeOver(const Clip& other)
{
    auto all = other.tracks;
    // An own track replaces the other clip's track for the same object and field entirely; their
    // keys are not merged.
    std::erase_if(all, [&](auto& track) {
        return std::ranges::any_of(tracks, [&](auto& own) { return own.field == track.field && own.object == track.object; });
    });
    all.insert(all.end(), tracks.begin(), tracks.end());
    tracks = std::move(all);
    if (events.empty()) events = other.events;
    if (length == 0) length = other.length;
}

}  // namespace Engine

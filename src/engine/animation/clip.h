// A clip for an Animation: values over time for the fields of an object and of those below, and calls to their components.
//
//     Animation:
//       defaultClip: Show
//       clips:
//         Show:
//           tracks:
//             - { object: Panel, field: scale, keys: "0: 0, 0.25: 1", easing: OutBack }
//             - { field: CanvasGroup.alpha, keys: "0: 0, 0.2: 1" }
//           events:
//             - { time: 0.2, call: PlaySound }
//             - { time: 0.3, object: Panel/Ok, play: Show }
//         ShowLate:
//           like: Show
//           tracks: [{ field: CanvasGroup.alpha, keys: "0: 0, 0.5: 0, 0.7: 1" }]
//
// A copy of a template adds clips with `+clips`.
#pragma once
#include "engine/animation/key_frames.h"

namespace Engine {

struct ClipTrack {
    std::string object;  // path below the animated object; empty: that object itself
    std::string field;   // see AnimatedField
    KeyFrames keys;
    Easing easing = Easing::InOutSine;  // from each key to the next
    FIELDS(ClipTrack, object, field, keys, easing)
};

struct ClipEvent {
    float time = 0;
    std::string call;    // an operation of the components of the animated object (see OPERATIONS)
    std::string play;    // or a clip to start
    std::string object;  // the object that has the operation or clip, if not the animated one: a path below that
    FIELDS(ClipEvent, time, call, play, object)
};

struct Clip {
    std::string like;  // another clip, from which this one takes what it does not define itself: tracks, events, length
    float length = 0;  // 0: up to the last key or event
    bool loops = false;
    float loopsFrom = 0;  // the part before this time is played only once
    std::vector<ClipTrack> tracks;
    std::vector<ClipEvent> events;

    float Length() const;
    void TakeOver(const Clip& other);
    FIELDS(Clip, like, length, loops, loopsFrom, tracks, events)
};

}  // namespace Engine

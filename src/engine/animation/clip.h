// What a clip animation plays: values over time for fields below an object, and calls to its components.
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
// A copy of a template writes `+clips` for clips that it adds.
#pragma once
#include "engine/animation/key_frames.h"

namespace Engine {

struct ClipTrack {
    std::string object;  // path below the animated object; empty: that one itself
    std::string field;   // see AnimatedField
    KeyFrames keys;
    Easing easing = Easing::InOutSine;  // from each key to the next
    FIELDS(ClipTrack, object, field, keys, easing)
};

struct ClipEvent {
    float time = 0;
    std::string call;    // an operation of the components of the animated object (see OPERATIONS)
    std::string play;    // or a clip that starts
    std::string object;  // whose operation or clip it is, if not the animated one's: a path below that
    FIELDS(ClipEvent, time, call, play, object)
};

struct Clip {
    std::string like;  // another clip, of which this one has all that it does not say itself: tracks, events, length
    float length = 0;  // 0: up to the last key or event
    bool loops = false;
    float loopsFrom = 0;  // what lies before is played once
    std::vector<ClipTrack> tracks;
    std::vector<ClipEvent> events;

    float Length() const;
    void TakeOver(const Clip& other);
    FIELDS(Clip, like, length, loops, loopsFrom, tracks, events)
};

}  // namespace Engine

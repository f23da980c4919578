// What clips together make of the fields below an object: some are mixed, and others cover them on a part of the object.
#pragma once
#include "engine/animation/animated_field.h"
#include "engine/animation/clip.h"

#include <algorithm>

namespace Engine {

class ClipMixer {
public:
    // One clip begins, all others end. What it leaves alone stays as it is or, with `returns`, goes back to where it was before the first.
    void Begin(Object& object, const Clip& clip, bool returns);
    // Another one takes part, at the same share of its length, and takes so much of the pose from the first.
    void Mix(Object& object, const Clip& clip, float share);
    // One is played once, over the others, on some objects and what is below them. It comes and goes within `fading` seconds, and goes
    // early when the next one comes.
    void Cover(Object& object, const Clip& clip, const std::vector<std::string>& paths, float fading);

    // Before and after objects below are exchanged: everything is back in its place, then the new ones take part. It ends what covers.
    void Release() const;
    void Rebind(Object& object);

    void Advance(float seconds);  // the covering clips
    // At a time of the first clip. A weight below 1 leaves something of what was there when that began.
    void Write(float time, float weight) const;

private:
    struct Field {
        std::string object, name;
        AnimatedField animated;
        Vector4 before;  // the first clip began
        Vector4 home;
    };
    struct Part {
        const Clip* clip;
        float length;
        float share;                           // of the pose
        std::vector<const ClipTrack*> tracks;  // by field; none where the clip leaves it alone

        const ClipTrack* TrackOf(std::size_t field) const { return field < tracks.size() ? tracks[field] : nullptr; }
    };
    struct Covering : Part {
        float time, fading;
        float Weight() const;
        void Leave() { length = std::min(length, time + std::min(time, fading)); }
    };
    Part Bind(Object& object, const Clip& clip, const std::vector<std::string>& paths = {""});
    std::size_t FindField(Object& object, const ClipTrack& track);
    Vector4 Mixed(std::size_t field, float time) const;

    std::vector<Field> fields_;
    std::vector<Part> mixed_;
    std::vector<Covering> covering_;  // the latest last
    bool returns_ = false;
};

}  // namespace Engine

// Combines clips on the fields of an object and of those below: some are mixed, others cover them on a part of the object.
#pragma once
#include "engine/animation/animated_field.h"
#include "engine/animation/clip.h"

#include <algorithm>

namespace Engine {

class ClipMixer {
public:
    // Starts a clip and ends all others. Fields that it does not change stay as they are or, with `returns`, go back to their value before
    // the first clip.
    void Begin(Object& object, const Clip& clip, bool returns);
    // Mixes in another clip, at the same share of its length. It takes `share` of the pose from the first clip.
    void Mix(Object& object, const Clip& clip, float share);
    // Plays a clip once over the others, on the objects at `paths` and those below. It fades in and out, `fading` seconds each, and fades
    // out early when the next one begins.
    void Cover(Object& object, const Clip& clip, const std::vector<std::string>& paths, float fading);

    // Call these before and after replacing objects below. With `returns`, Release puts all fields back; Rebind includes the new objects
    // and ends covering clips.
    void Release() const;
    void Rebind(Object& object);

    void Advance(float seconds);  // the covering clips
    // Writes the pose at a time of the first clip. With a weight below 1, it is mixed with the pose from when that clip began.
    void Write(float time, float weight) const;

private:
    struct Field {
        std::string object, name;
        AnimatedField animated;
        Vector4 before;  // when the first clip began
        Vector4 home;
    };
    struct Part {
        const Clip* clip;
        float length;
        float share;                           // of the pose
        std::vector<const ClipTrack*> tracks;  // by field; null where the clip does not change it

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
    std::vector<Covering> covering_;  // the newest last
    bool returns_ = false;
};

}  // namespace Engine

// Plays named clips, one at a time, on the fields of its object and of those below. Fields that a clip does not change stay as the previous
// clip left them or, with `returns`, go back to their value before the first clip.
//
// A clip that is started while the component is inactive counts as playing and begins when the component becomes active. A running clip
// ends when the component becomes inactive.
#pragma once
#include "engine/animation/clip_mixer.h"
#include "engine/flows/cancellation.h"
#include "engine/flows/task.h"
#include "engine/objects/component.h"

namespace Engine {

class Animation final : public Component {
public:
    // Clips are found by name; an empty name means the default clip, an unknown one is logged.
    void Play(std::string_view clip = {}, float speed = 1);     // continues if it is already playing
    void Restart(std::string_view clip = {}, float speed = 1);  // from its start; from its end with a speed of 0 or below
    // Starts a clip at `time` and blends from the current pose to it within `seconds`.
    void Blend(std::string_view clip, float seconds, float time = 0);
    void Stop();                                   // leaves the pose as it is
    void Stop(std::string_view clip);              // if it is playing
    void Pose(std::string_view clip, float time);  // sets the pose at that time without playing the clip

    // Mixes another clip into the one that is playing, at the same share of its length. 0 is none of the new clip, 1 none of the first.
    void Mix(std::string_view clip, float share);
    // Plays a clip once on top of the current one, on the objects at `paths` and those below. It fades in and out, `fading` seconds each.
    void Cover(std::string_view clip, const std::vector<std::string>& paths, float fading);

    // Call these before and after replacing objects that clips move, such as a figure's clothes.
    void Release();
    void Rebind();

    bool IsPlaying() const { return clip_ != nullptr; }
    bool IsPlaying(std::string_view clip) const { return clip_ && clip_ == Find(clip); }
    bool Has(std::string_view clip) const { return Find(clip) != nullptr; }
    float Length(std::string_view clip = {}) const;  // seconds at speed 1; 0 for an unknown one
    // Of the clip that is playing.
    float Time() const { return time_; }
    void SetTime(float time) { time_ = time; }
    float Speed() const { return speed_; }
    void SetSpeed(float speed) { speed_ = speed; }

    void OnFieldsWritten() override;
    void OnEnabled() override;
    void OnDisabled() override;

    std::map<std::string, std::shared_ptr<Clip>, std::less<>> clips;  // shared with all copies of its object
    std::string defaultClip;
    bool playsAutomatically = false;  // the default clip, whenever it becomes active
    bool unscaled = false;            // runs on while the game's time is slowed or stopped
    bool returns = false;             // see above
    FIELDS(Animation, clips, defaultClip, playsAutomatically, unscaled, returns)

private:
    const Clip* Find(std::string_view name) const;
    const Clip* Demand(std::string_view name) const;
    void Start(const Clip* clip, float speed, float time, float blendSeconds);
    void Begin();
    float Delta() const;
    void Step();
    void FollowLikeness(Clip& clip);
    ClipMixer& Mixer();
    void Write();
    void CallEvents(int run, float from, float to, bool withFirst);
    void Do(const ClipEvent& event);

    const Clip* clip_ = nullptr;  // the one that is playing
    std::shared_ptr<ClipMixer> mixer_ = std::make_shared<ClipMixer>();
    float time_ = 0;
    float speed_ = 1;
    float blendSeconds_ = 0;
    float blended_ = 0;
    int run_ = 0;  // changes whenever a clip starts or stops
    bool isNew_ = false;
    bool showsBeginning_ = false;  // in its first step
};

// Restarts a clip and completes when it no longer plays: at its end, or because it was stopped, replaced, deactivated or destroyed.
// A cancellation stops it and ends the wait without an error.
Task<> PlayToEnd(Handle<Animation> animation, std::string clip = {}, float speed = 1, CancellationToken token = {});

}  // namespace Engine

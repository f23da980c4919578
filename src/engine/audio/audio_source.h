// Plays a clip from its object's position. Its time advances with the game's frames, regardless of the time scale and of whether there is a
// sound device, so that the same things happen at the same time everywhere.
#pragma once
#include "engine/animation/curve.h"
#include "engine/audio/audio.h"

#include <span>

namespace Engine {

// Sources that share a volume.
struct AudioGroup {
    std::string name;
    float volume = 1;
    std::shared_ptr<AudioGroup> above;
};

enum class RollOff : std::uint8_t { Logarithmic, Linear, Custom };
ENUMERATORS(RollOff, Logarithmic, Linear, Custom)

class AudioSource final : public Component {
public:
    const std::shared_ptr<const AudioClip>& Clip() const { return clip_; }
    void SetClip(std::shared_ptr<const AudioClip> clip);  // stops the previous one

    void Play();  // from the current time; ignored while it is playing
    void Stop();  // and returns to the start, which is the clip's end if the pitch is negative
    void Pause();
    void Resume();
    bool IsPlaying() const { return isPlaying_ && !isPaused_; }
    bool IsPaused() const { return isPaused_; }

    float Time() const { return time_; }  // seconds into the clip
    int TimeSamples() const { return static_cast<int>(time_ * AudioClip::samplesEachSecond); }
    void SetTime(float seconds);  // within the clip; negative values count as 0

    // The clip's current loudness in frequency bands of equal width, the lowest first. Their number must be a power of two. All are 0
    // without an output.
    void GetSpectrum(std::span<float> bands, int channel) const;

    void OnDisabled() override { Stop(); }

    // All of these may be changed while it plays.
    float volume = 1;
    bool mute = false;
    float pitch = 1;  // if negative, it plays backwards
    bool loop = false;
    float pan = 0;  // -1: left, 1: right
    bool ignoreListenerPause = false;
    std::shared_ptr<AudioGroup> group;
    // For sounds in the world.
    float spatialBlend = 0;   // 0: the same everywhere, 1: from its position
    float minDistance = 1;    // when nearer, it is at full volume
    float maxDistance = 500;  // when farther away, it gets no quieter
    RollOff rollOff = RollOff::Logarithmic;
    Curve customRollOff;  // volume over distance, as a share of maxDistance
    float spread = 0;     // degrees; at 360 it comes from all around
    float dopplerLevel = 1;
    // Unused, since there are no effects and reverb zones. They are here for code that sets them.
    int priority = 128;
    bool spatialize = false;
    float reverbZoneMix = 1;
    bool bypassEffects = false;
    bool bypassListenerEffects = false;
    bool bypassReverbZones = false;

    FIELDS(AudioSource, volume, mute, pitch, loop, pan, ignoreListenerPause, spatialBlend, minDistance, maxDistance, rollOff, customRollOff,
           spread, dopplerLevel, priority, spatialize, reverbZoneMix, bypassEffects, bypassListenerEffects, bypassReverbZones)

    float LoudnessAt(float distance) const;

private:
    float Start() const { return clip_ && pitch < 0 ? clip_->Length() : 0; }
    void Step();
    bool Advance(float seconds);  // returns whether it keeps playing
    void Sound(float seconds);
    void EndVoice();

    std::shared_ptr<const AudioClip> clip_;
    std::unique_ptr<Voice> voice_;  // null while it is silent
    VoiceForm form_;
    bool voiceLoops_ = false;
    float time_ = 0;
    float distance_ = 0;
    float silence_ = 0;  // seconds for which its volume has been 0
    bool isPlaying_ = false;
    bool isPaused_ = false;
    bool isNew_ = false;
};

}  // namespace Engine

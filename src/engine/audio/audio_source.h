// Plays a clip from where its object is. Its time runs with the game's frames, whatever the time scale and whether or not a device is
// heard, so that the same things happen at the same time everywhere.
#pragma once
#include "engine/animation/curve.h"
#include "engine/audio/audio.h"

#include <span>

namespace Engine {

// Sources with a common volume.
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
    void SetClip(std::shared_ptr<const AudioClip> clip);  // stops the one before

    void Play();  // from the time that is set; nothing happens when it plays already
    void Stop();  // back to the start, which is the clip's end with a negative pitch
    void Pause();
    void Resume();
    bool IsPlaying() const { return isPlaying_ && !isPaused_; }
    bool IsPaused() const { return isPaused_; }

    float Time() const { return time_; }  // seconds into the clip
    int TimeSamples() const { return static_cast<int>(time_ * AudioClip::samplesEachSecond); }
    void SetTime(float seconds);  // within the clip; below 0 is its start

    // How loud the clip is now in bands of equal width, from the lowest up. Their number is a power of two; silent without an output.
    void GetSpectrum(std::span<float> bands, int channel) const;

    void OnDisabled() override { Stop(); }

    // All of these may be changed while it plays.
    float volume = 1;
    bool mute = false;
    float pitch = 1;  // below 0 it plays backwards
    bool loop = false;
    float pan = 0;  // -1: left, 1: right
    bool ignoreListenerPause = false;
    std::shared_ptr<AudioGroup> group;
    // Of sounds in the world.
    float spatialBlend = 0;   // 0: the same everywhere, 1: from its place
    float minDistance = 1;    // within it, it is as loud as can be
    float maxDistance = 500;  // beyond it, it gets no quieter
    RollOff rollOff = RollOff::Logarithmic;
    Curve customRollOff;  // volume by the share of the greatest distance
    float spread = 0;     // degrees; at 360 it comes from all around
    float dopplerLevel = 1;
    // Kept for those who set them; there are no effects and reverb zones that they could concern.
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
    bool Advance(float seconds);  // whether it goes on
    void Sound(float seconds);
    void EndVoice();

    std::shared_ptr<const AudioClip> clip_;
    std::unique_ptr<Voice> voice_;  // none while it is silent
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

/*
 * Advances a clip's time once per frame and keeps a voice on the device in step with it. While
 * playing, Step runs at the end of the frame: Advance moves the time, then Sound adjusts the voice
 * or starts one. The time is what counts and the voice can be replaced: pausing, seeking or long
 * silence drops it, and Sound later starts another from the current time.
 */
#include "engine/audio/audio_source.h"

#include "engine/audio/spectrum.h"
#include "engine/frame/frame.h"
#include "engine/log/console.h"
#include "engine/objects/object.h"
#include "engine/time/clock.h"

#include <fmt/format.h>
#include <glm/common.hpp>
#include <glm/geometric.hpp>

#include <algorithm>
#include <cmath>

namespace Engine {

void AudioSource::SetClip(std::shared_ptr<const AudioClip> clip)
{
    Stop();
    clip_ = std::move(clip);
    // Stop has set the time using the old clip, whose length may differ when playing backwards.
    time_ = Start();
}

void AudioSource::Play()
{
    if (!clip_ || IsPlaying()) return;
    if (!IsActive()) return Console::Warning(GetObject().Path() + ": an inactive audio source cannot play");
    // The pitch may have become negative since the time was reset to 0. Without this, the clip
    // would be over at once.
    if (pitch < 0 && time_ == 0) time_ = Start();
    isPaused_ = false;
    isNew_ = true;
    silence_ = 0;
    // A paused source gets here with isPlaying_ still true. Its step is already joined and must
    // not be joined twice.
    if (std::exchange(isPlaying_, true)) return;
    Frame::Current().Join(Moment::EndOfFrame, Action<void()>(this, &AudioSource::Step));
}

void AudioSource::Stop()
{
    isPaused_ = false;
    time_ = Start();
    EndVoice();
    if (std::exchange(isPlaying_, false)) Frame::Current().Leave(Moment::EndOfFrame, Action<void()>(this, &AudioSource::Step));
}

void AudioSource::Pause() { isPaused_ = isPlaying_; }
void AudioSource::Resume() { isPaused_ = false; }

void AudioSource::SetTime(float seconds)
{
    if (clip_ && seconds >= clip_->Length())
        return Console::Warning(fmt::format("Playback position you are trying to set ({0}) is greater than the Audio Clip's length ({1}).",
                                            seconds, clip_->Length()));
    time_ = std::max(seconds, 0.0f);
    EndVoice();  // a new one continues from there
}

void AudioSource::Step()
{
    if (isPaused_ || (Audio::Current().IsPaused() && !ignoreListenerPause)) return EndVoice();
    // The first step after Play counts as 0 seconds, so that the clip is heard from its start and
    // not from one frame in.
    float seconds = std::exchange(isNew_, false) ? 0 : Clock::Current().UnscaledDelta();
    if (Advance(seconds)) Sound(seconds);
    else Stop();
}

void AudioSource::EndVoice()
{
    if (voice_) Audio::Current().Output()->End(std::move(voice_)).Forget();
}

// With a length of 2, a loop that reaches 2.2 continues at 0.2. Backwards, -0.2 becomes 1.8, as
// floor gives -1. Without a loop it returns false, and Step stops the source.
bool AudioSource::Advance(float seconds)
{
    float length = clip_->Length();
    time_ += seconds * pitch;
    if (pitch < 0 ? time_ > 0 : time_ < length) return true;
    if (loop) time_ -= std::floor(time_ / length) * length;
    return loop;
}

float AudioSource::LoudnessAt(float distance) const
{
    float share = std::clamp((distance - minDistance) / std::max(maxDistance - minDistance, 0.001f), 0.0f, 1.0f);
    if (rollOff == RollOff::Linear) return 1 - share;
    if (rollOff == RollOff::Custom) return customRollOff.At(std::min(distance / std::max(maxDistance, 0.001f), 1.0f));
    float nearest = std::max(minDistance, 1.0f);  // with 0 it would never be heard
    // With distances 1 and 500, it is 1/4 as loud at 4 and stays at 1/500 beyond 500.
    return nearest / std::clamp(distance, nearest, std::max(maxDistance, nearest));
}

void AudioSource::GetSpectrum(std::span<float> bands, int channel) const
{
    std::ranges::fill(bands, 0.0f);
    auto* output = Audio::Current().Output();
    auto* samples = output && IsPlaying() ? output->Samples(*clip_) : nullptr;
    if (!samples) return;
    std::vector<float> stretch(bands.size() * 2);
    // The right channel is one value further: at 1 second it starts at 88201. What lies past the
    // clip's end stays 0.
    auto from = static_cast<std::size_t>(std::max(TimeSamples(), 0)) * 2 + (channel == 1);
    for (std::size_t i = 0; i < stretch.size() && from + i * 2 < samples->size(); ++i)
        stretch[i] = static_cast<float>((*samples)[from + i * 2]) / 32768;
    MeasureSpectrum(stretch, bands);
}

void AudioSource::Sound(float seconds)
{
    auto* output = Audio::Current().Output();
    if (!output) return;
    float loudness = mute ? 0 : volume;
    for (auto* one = group.get(); one; one = one->above.get()) loudness *= one->volume;
    constexpr float longestSilence = 2;  // seconds; after that, its voice is released
    silence_ = loudness > 0 ? 0 : silence_ + seconds;
    if (silence_ > longestSilence) return void(voice_ = nullptr);
    VoiceForm form;
    form.backwards = pitch < 0;
    form.placed = spatialBlend > 0 || pan != 0;
    if (!voice_ || form != form_ || loop != voiceLoops_) {
        // A backwards buffer is reversed, so second 7 of a 10-second clip is found at 3. If the
        // samples aren't ready, this is tried again next frame with the time reached by then.
        voice_ = output->Start(*clip_, form, form.backwards ? clip_->Length() - time_ : time_, loop);
        form_ = form;
        voiceLoops_ = loop;
    }
    if (!voice_) return;

    float heardPitch = std::abs(pitch);
    // Has length 1: a pan of 0.6 gives 0.8 ahead.
    Vector3 direction(pan, 0, std::sqrt(std::max(0.0f, 1 - pan * pan)));
    if (spatialBlend > 0) {
        auto place = Audio::Current().FromListener(GetTransform().Position());
        float distance = glm::length(place);
        loudness *= std::lerp(1.0f, LoudnessAt(distance), spatialBlend);
        if (distance > 0) direction = glm::mix(direction, place / distance * (1 - spread / 360), spatialBlend);
        constexpr float speedOfSound = 343;
        float away = seconds > 0 ? (distance - distance_) / seconds : 0;
        // Moving away at the speed of sound halves the pitch. The lower limit caps the rise at 4
        // times and avoids dividing by 0 when approaching that fast.
        heardPitch *= speedOfSound / std::max(speedOfSound + away * dopplerLevel * spatialBlend, speedOfSound / 4);
        distance_ = distance;
    }
    voice_->Set(loudness, heardPitch, direction);
}

}  // namespace Engine

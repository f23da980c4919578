/*
 * Plays a list of sounds one after another through an output borrowed from the service.
 * TakeNextSound gets the output and starts loading the clip, Play joins the service's list, and
 * Step then begins the sound once its clip is there, moves the fade and goes on to the next sound
 * or to EndPlay. While hasBegun_ is false, a silent output means that the clip is still loading;
 * once it is true, it means that the sound is over.
 */
#include "presentation/audio/core_audio_source.h"

#include "engine/flows/completion.h"
#include "framework/log/log.h"
#include "presentation/audio/audio_service.h"

#include <algorithm>

namespace Halvene::Audio {

CoreAudioSource::CoreAudioSource(AudioService& service, std::vector<Configuration::SoundData> sounds, SoundOptions options, Use use)
    : service_(service),
      sounds_(std::move(sounds)),
      options_(std::move(options)),
      use_(use),
      clip_(Engine::CompletedTask(SoundClip()))
{
    TakeNextSound();
}

CoreAudioSource::~CoreAudioSource()
{
    if (output_) service_.Outputs().GiveBack(output_);
}

void CoreAudioSource::TakeNextSound()
{
    if (output_) service_.Outputs().GiveBack(output_);
    // There must be a sound left: Step checks this, and EndPlay sets next_ back to 0 first.
    sound_ = sounds_[next_++];
    output_ = service_.Outputs().Take(options_.place.Get());
    Apply(sound_.soundPlaybackData);
    hasBegun_ = false;
    clip_ = service_.Loader().Load(sound_);
}

void CoreAudioSource::Apply(const Configuration::SoundPlaybackData& settings)
{
    // This only sets the source's own volume; UpdateOutput combines it with the others and writes
    // it to the output.
    SetVolume(settings.defaultVolume);
    output_->mute = false;
    output_->pitch = settings.defaultPitch;
    output_->loop = settings.loop;
    output_->pan = settings.stereoPan;
    output_->ignoreListenerPause = false;
    output_->spatialBlend = std::clamp(settings.spatialBlend, 0.0f, 1.0f);
    output_->minDistance = static_cast<float>(settings.minDistance);
    output_->maxDistance = static_cast<float>(settings.maxDistance);
    output_->rollOff = settings.roloffMode;
    output_->spread = static_cast<float>(settings.spread);
    output_->dopplerLevel = settings.dopplerLevel;
    output_->priority = settings.priority;
    output_->reverbZoneMix = settings.reverbZoneMix;
    output_->bypassEffects = settings.bypassEffects;
    output_->bypassListenerEffects = settings.bypassListenerEffects;
    output_->bypassReverbZones = settings.bypassReverbZones;
}

void CoreAudioSource::Play()
{
    // A source for single use has no output once it has ended, so it cannot be played again.
    if (!output_) return Log::ErrorFormat("Error while trying to start playing sound with a key: '{0}'.", Key());
    if (output_->IsPlaying()) return;
    if (output_->IsPaused()) return output_->Resume();
    hasBegun_ = false;
    // The exchange keeps a source from being followed twice if Play is called again while its clip
    // is loading.
    if (!std::exchange(isInPlay_, true)) service_.Follow(shared_from_this());
    BeginSound();
}

void CoreAudioSource::BeginSound()
{
    // Play tries this once and Step in each frame, so a clip that loads late begins in a later
    // frame.
    if (hasBegun_ || !clip_.IsCompleted()) return;
    hasBegun_ = true;
    output_->SetClip(clip_.await_resume());
    // Cleared on first use: a start time of 12 applies to the first sound, and the following ones
    // start at 0.
    if (float start = std::exchange(options_.startTime, 0.0f); start > 0) output_->SetTime(start);
    UpdateOutput();
    // A muted sound effect that does not loop ends at once. Other muted sounds play silently and can be heard as soon as they are unmuted.
    if (sound_.type == SoundType::Sfx && !output_->loop && service_.IsMuted(SoundType::Sfx)) options_.onEnded = nullptr;
    else output_->Play();
}

void CoreAudioSource::Pause()
{
    if (output_) output_->Pause();
}

void CoreAudioSource::Stop()
{
    if (!output_) return;
    // Keeps BeginSound from starting the clip later and lets the next Step treat the sound as
    // over.
    hasBegun_ = isInPlay_;  // even if its clip is still loading
    output_->Stop();
}

void CoreAudioSource::FadeIn(float seconds)
{
    if (fade_.IsTo(1)) fade_.Set(0);  // otherwise it reverses the fade-out
    fade_.To(1, seconds);
    // Play returns early if the sound is already playing, so the new fade value is written before
    // it.
    if (output_) UpdateOutput();
    Play();
}

void CoreAudioSource::FadeOut(float seconds)
{
    if (isInPlay_) fade_.To(0, seconds);
}

void CoreAudioSource::StepFade(float seconds)
{
    fade_.Step(seconds);
    if (fade_.Value() > 0 || !fade_.IsTo(0)) return;
    fade_.Set(1);
    // Skips the remaining sounds; otherwise Step would go on to the next one after the fade-out.
    next_ = sounds_.size();
    Stop();
}

void CoreAudioSource::SetVolume(float volume) { volume_ = std::clamp(volume, 0.0f, 1.0f); }

void CoreAudioSource::UpdateOutput()
{
    output_->volume = volume_ * fade_.Value() * service_.VolumeOf(sound_);
    output_->group = options_.group ? options_.group : service_.GlobalAudioMixerGroup();
}

void CoreAudioSource::Step(float seconds)
{
    if (output_) {
        BeginSound();
        StepFade(seconds);
        UpdateOutput();
        // A paused sound still counts as in play, so it neither ends nor makes way for the next.
        if (!hasBegun_ || output_->IsPlaying() || output_->IsPaused()) return;
        if (next_ < sounds_.size()) {
            TakeNextSound();
            return BeginSound();
        }
    }
    EndPlay();
}

void CoreAudioSource::EndPlay()
{
    service_.Leave(*this);  // first, since a listener may play it again
    isInPlay_ = hasBegun_ = false;
    fade_.Set(1);
    if (use_ == Use::Once) {
        service_.Outputs().GiveBack(output_);
        // Cleared so that the destructor does not give the same output back again.
        output_ = nullptr;
    } else if (output_ && sounds_.size() > 1) {
        // Rewinds and loads the first sound in advance; a source with a single sound just keeps
        // its output and clip.
        next_ = 0;
        TakeNextSound();
    }
    SoundPlaybackStopped.Raise();
    // Taken out before the call, so it runs at most once even if the listener plays the source
    // again.
    if (auto onEnded = std::exchange(options_.onEnded, nullptr)) Engine::Guarded([&] { onEnded(); });
}

}  // namespace Halvene::Audio

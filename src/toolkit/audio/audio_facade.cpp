/*
 * Passes sounds, music and mutes on to the audio service and keeps the current music so that it
 * can be faded out later. The constructor makes the facade reachable through Instance, and
 * Initialize then ties the player's two switches to the mutes. The service may be null: calls then
 * do nothing or return null.
 */
#include "toolkit/audio/audio_facade.h"

#include "engine/log/console.h"
#include "engine/objects/object.h"
#include "framework/core/core.h"

#include <fmt/format.h>

namespace Tarnwick {

namespace {
AudioFacade* instance = nullptr;
}

AudioFacade* AudioFacade::Instance() { return instance; }

AudioFacade::AudioFacade(Engine::Container& module, ISoundSwitches& switches, const Options& options)
    : Kernel(module),
      service_(Halvene::Core::Audio()),
      switches_(switches),
      options_(options)
{
    instance = this;
}

AudioFacade::~AudioFacade()
{
    // A newer facade may have taken the place already, and its pointer must survive the end of
    // this one.
    if (instance == this) instance = nullptr;
}

void AudioFacade::Initialize()
{
    switches_.IsMusicOn().Subscribe({this, &AudioFacade::SwitchMusic}, withCall);
    switches_.IsSfxOn().Subscribe({this, &AudioFacade::SwitchEffects}, withCall);
    Kernel::Initialize();
}

void AudioFacade::SwitchMusic(bool isOn)
{
    // The switch says on and the service wants mute, hence the negation: isOn false sends true,
    // for music only.
    if (service_) service_->SetMute(!isOn, Halvene::SoundType::Music);
}

void AudioFacade::SwitchEffects(bool isOn)
{
    if (service_) service_->SetMute(!isOn, Halvene::SoundType::Sfx);
}

AudioFacade::Source AudioFacade::Play(const std::string& key, const Engine::Object* related)
{
    if (options_.showLogs) Engine::Console::Info(fmt::format("sound \"{}\" {}", key, related ? related->Path() : ""));
    return service_ ? service_->Play(key) : nullptr;
}

void AudioFacade::PlayOptional(const AudioOptional& sound, const Engine::Object* related)
{
    if (!sound._ignore) Play(sound._audioKey, related);
}

AudioFacade::Source AudioFacade::GetSource(const std::string& key) { return service_ ? service_->GetAudioSource(key) : nullptr; }

// Reads the settings through their pointer, so the options must hold one even if the caller never
// asks for Settings.
void AudioFacade::SetMusic(const std::string& key, const Engine::Object* related) { SetMusic(key, Settings()._musicFadeDuration, related); }

void AudioFacade::SetMusic(const std::string& key, float fadeDuration, const Engine::Object* related)
{
    // This must come before the assignment, because it works on music_, which still holds the old
    // source. If the new key gives no source, the old music fades out all the same and silence
    // follows.
    FadeOutMusic(fadeDuration);
    music_ = Play(key, related);
    if (music_) music_->FadeIn(fadeDuration);
}

void AudioFacade::FadeOutMusic(float fadeDuration)
{
    if (auto playing = std::exchange(music_, nullptr)) playing->FadeOut(fadeDuration);
}

void AudioFacade::SetMuteTemporary(bool mute, float fade)
{
    if (service_) service_->SetMuteTemporary(mute, fade);
}

}  // namespace Tarnwick

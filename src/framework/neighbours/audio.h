// What others ask of the game's sounds, which live in the presentation layer.
#pragma once
#include "framework/core/service_class.h"
#include "framework/primitives/event.h"

namespace Engine {
class AudioSource;
}

namespace Halvene {

// The channels that can be muted by themselves.
enum class SoundType : std::int32_t { Sfx, Music, Voice };
ENUMERATORS(SoundType, Sfx, Music, Voice)

namespace Audio {

// One sound that plays or can be played. It goes on, whoever lets go of it.
struct ICoreAudioSource {
    virtual ~ICoreAudioSource() = default;
    virtual void Play() = 0;  // nothing happens while it plays; a sound that was paused goes on
    virtual void Pause() = 0;
    virtual void Stop() = 0;
    virtual void FadeIn(float seconds) = 0;   // plays it, too
    virtual void FadeOut(float seconds) = 0;  // and stops it
    virtual bool IsPlaying() const = 0;
    virtual float Volume() const = 0;  // this sound's own, 0 to 1: that of its type and of all sounds come on top
    virtual void SetVolume(float volume) = 0;
    Event<> SoundPlaybackStopped;  // when it has ended, or the last of several

    virtual Engine::AudioSource* Output() const = 0;  // for its pitch, its place in the clip, its spectrum; none once it is over
};

struct IAudioService {
    static constexpr ServiceTypeKey TypeKey{"audioServiceType", "Halvene.Audio.AudioService"};
    static constexpr bool FailCoreInitializationOnServiceInitializationFail = true;

    virtual ~IAudioService() = default;
    // By the key of a sound or of a group of sounds; none when there is no such sound.
    virtual std::shared_ptr<ICoreAudioSource> Play(const std::string& key) = 0;
    virtual std::shared_ptr<ICoreAudioSource> GetAudioSource(const std::string& key) = 0;  // to be played when wanted, as often as wanted

    virtual void SetMute(bool isMuted, SoundType type, float fadeSeconds = 0) = 0;  // kept for the next start
    virtual void SetMuteTemporary(bool isMuted, float fadeSeconds = 0) = 0;         // counted: all who muted must unmute
};

}  // namespace Audio
}  // namespace Halvene

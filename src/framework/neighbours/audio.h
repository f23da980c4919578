// The interface to the game's sounds, which the presentation layer implements.
#pragma once
#include "framework/core/service_class.h"
#include "framework/primitives/event.h"

namespace Engine {
class AudioSource;
}

namespace Halvene {

// The channels that can be muted separately.
enum class SoundType : std::int32_t { Sfx, Music, Voice };
ENUMERATORS(SoundType, Sfx, Music, Voice)

namespace Audio {

// A sound that plays or can be played. It keeps playing even if no pointer to it is left.
struct ICoreAudioSource {
    virtual ~ICoreAudioSource() = default;
    virtual void Play() = 0;  // resumes a paused sound; does nothing while it plays
    virtual void Pause() = 0;
    virtual void Stop() = 0;
    virtual void FadeIn(float seconds) = 0;   // also starts it
    virtual void FadeOut(float seconds) = 0;  // and then stops it
    virtual bool IsPlaying() const = 0;
    virtual float Volume() const = 0;  // this sound's own, 0 to 1; multiplied by those of its type and of all sounds
    virtual void SetVolume(float volume) = 0;
    Event<> SoundPlaybackStopped;  // when it has ended, or the last one of several

    virtual Engine::AudioSource* Output() const = 0;  // for its pitch, its position in the clip, its spectrum; can be null once it is over
};

struct IAudioService {
    static constexpr ServiceTypeKey TypeKey{"audioServiceType", "Halvene.Audio.AudioService"};
    static constexpr bool FailCoreInitializationOnServiceInitializationFail = true;

    virtual ~IAudioService() = default;
    // By the key of a sound or of a group of sounds; null if there is no such sound.
    virtual std::shared_ptr<ICoreAudioSource> Play(const std::string& key) = 0;
    virtual std::shared_ptr<ICoreAudioSource> GetAudioSource(const std::string& key) = 0;  // to be played at any time and repeatedly

    virtual void SetMute(bool isMuted, SoundType type, float fadeSeconds = 0) = 0;  // stored on the device
    virtual void SetMuteTemporary(bool isMuted, float fadeSeconds = 0) = 0;         // counted: each mute needs its unmute
};

}  // namespace Audio
}  // namespace Halvene

// What others ask of the game's sounds, which live in the presentation layer.
#pragma once
#include "framework/core/service_class.h"

namespace Halvene {

// The channels that can be muted by themselves.
enum class SoundType : std::int32_t { Sfx, Music, Voice };
ENUMERATORS(SoundType, Sfx, Music, Voice)

namespace Audio {

// One sound that plays or can be played. Whoever lets go of it does not end it.
struct ICoreAudioSource {
    virtual ~ICoreAudioSource() = default;
    virtual void FadeIn(float seconds) = 0;
    virtual void FadeOut(float seconds) = 0;
    virtual void Stop() = 0;
};

struct IAudioService {
    static constexpr ServiceTypeKey TypeKey{"audioServiceType", "Halvene.Audio.AudioService"};
    static constexpr bool FailCoreInitializationOnServiceInitializationFail = true;

    virtual ~IAudioService() = default;
    // By the key of a sound; none when there is no such sound.
    virtual std::shared_ptr<ICoreAudioSource> Play(const std::string& key) = 0;
    virtual std::shared_ptr<ICoreAudioSource> GetAudioSource(const std::string& key) = 0;  // without playing it

    virtual void SetMute(bool isMuted, SoundType type) = 0;              // kept for the next start
    virtual void SetMuteTemporary(bool isMuted, float fadeSeconds) = 0;  // counted: all who muted must unmute
};

}  // namespace Audio
}  // namespace Halvene

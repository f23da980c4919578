// Plays the game's sounds and music by their keys.
#pragma once
#include "engine/container/kernel.h"
#include "framework/neighbours/audio.h"
#include "toolkit/audio/sound_switches.h"

namespace Engine {
class Object;
}

namespace Tarnwick {

// Keys of the music and sounds that belong to no template.
struct AudioSettings {
    float _musicFadeDuration = 0.3f;  // seconds
    std::string _matchMusicKey;
    std::string _winMusicClip;
    std::string _notWinMusicClip;
    std::string _startWhistleAudioKey;
    std::string _ourGoalAudio;
    std::string _oppGoalAudio;
    std::string _flyingTokensShowAudioKey;
    FIELDS(AudioSettings, _musicFadeDuration, _matchMusicKey, _winMusicClip, _notWinMusicClip, _startWhistleAudioKey, _ourGoalAudio,
           _oppGoalAudio, _flyingTokensShowAudioKey)
};

// A sound that a view can leave out.
struct AudioOptional {
    std::string _audioKey;
    bool _ignore = false;
    FIELDS(AudioOptional, _audioKey, _ignore)
};

namespace AudioConstants {
inline constexpr auto ButtonClick = "button_click";
}

class AudioFacade : public Engine::Kernel {
public:
    using Source = std::shared_ptr<Halvene::Audio::ICoreAudioSource>;
    struct Options {
        std::shared_ptr<AudioSettings> settings;
        bool showLogs = false;
    };

    AudioFacade(Engine::Container& module, ISoundSwitches& switches, const Options& options);
    ~AudioFacade() override;
    static AudioFacade* Instance();  // for components; null without an audio module

    void Initialize() override;

    const AudioSettings& Settings() const { return *options_.settings; }

    // `related` is only named in the log. Returns null if there is no sound with this key.
    Source Play(const std::string& key, const Engine::Object* related = nullptr);
    void PlayOptional(const AudioOptional& sound, const Engine::Object* related = nullptr);
    Source GetSource(const std::string& key);  // does not play it

    // Fades out the current music and fades in the new one.
    void SetMusic(const std::string& key, const Engine::Object* related = nullptr);
    void SetMusic(const std::string& key, float fadeDuration, const Engine::Object* related = nullptr);
    void FadeOutMusic(float fadeDuration);

    void SetMuteTemporary(bool mute, float fade = 1);  // mutes all sounds; each call with true needs one with false

private:
    void SwitchMusic(bool isOn);
    void SwitchEffects(bool isOn);

    Halvene::Audio::IAudioService* service_;
    ISoundSwitches& switches_;
    Options options_;
    Source music_;
};

}  // namespace Tarnwick

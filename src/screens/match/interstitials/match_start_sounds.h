#pragma once
#include "engine/objects/object.h"
#include "toolkit/audio/audio_facade.h"

namespace Tarnwick::Pellaro::UI {

// Called by the clip that begins a match. Each sound stops the previous one. The first also fades out the music, which continues from one
// match of a cup to the next and would clash with the search; the whistle starts it again.
class MatchStartSounds final : public Engine::Component {
public:
    void PlayLocalPlayerShow()
    {
        if (auto* audio = AudioFacade::Instance()) audio->FadeOutMusic(audio->Settings()._musicFadeDuration);
        Play(_localPlayerShowAudioKey);
    }
    void PlaySearchForOpponent() { Play(_searchForOpponentAudioKey); }
    void PlayOpponentFound() { Play(_opponentFoundAudioKey); }
    void PlayStartSfxAndMatchMusic()
    {
        auto* audio = AudioFacade::Instance();
        if (!audio) return;
        Stop();
        audio->Play(audio->Settings()._startWhistleAudioKey, &GetObject());
        audio->SetMusic(audio->Settings()._matchMusicKey, &GetObject());
    }
    OPERATIONS(MatchStartSounds, PlayLocalPlayerShow, PlaySearchForOpponent, PlayOpponentFound, PlayStartSfxAndMatchMusic)

    void OnDisabled() override { Stop(); }

private:
    void Play(const std::string& key)
    {
        Stop();
        if (auto* audio = AudioFacade::Instance()) playing_ = audio->Play(key, &GetObject());
    }
    void Stop()
    {
        if (auto last = std::exchange(playing_, {})) last->Stop();
    }

    AudioFacade::Source playing_;
    std::string _localPlayerShowAudioKey;
    std::string _searchForOpponentAudioKey;
    std::string _opponentFoundAudioKey;

public:
    FIELDS(MatchStartSounds, _localPlayerShowAudioKey, _searchForOpponentAudioKey, _opponentFoundAudioKey)
};

}  // namespace Tarnwick::Pellaro::UI

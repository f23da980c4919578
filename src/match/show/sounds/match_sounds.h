// The sounds of play: figures that run, kick, slide or fall, and the crowd's reaction to a shot. The sounds of goals belong to the show
// that follows them.
#pragma once
#include "match/character/ingame_characters_facade.h"
#include "match/kicks/kick_facade.h"
#include "match/show/ball/shot_settings_catalog.h"
#include "toolkit/audio/audio_facade.h"

namespace Tarnwick::Pellaro::Ingame {

// The sounds of all figures, by their keys.
struct ActorAudioData {
    std::string Run;  // while anybody is running
    std::string BallKick;
    std::string BallControl;  // when a figure takes the ball
    std::string BodyFall;
    std::string GoalieDefence;
    std::string SlideTackle;
    FIELDS(ActorAudioData, Run, BallKick, BallControl, BodyFall, GoalieDefence, SlideTackle)
};

class MatchSounds final : public Engine::Component {
public:
    void Inject(IngameCharactersFacade& characters, KickFacade& kicks)
    {
        characters_ = &characters;
        kicks_ = &kicks;
    }
    void OnCreated() override;
    void OnUpdate() override;
    void OnDestroyed() override;

private:
    void Play(const std::string& key) const;
    void Follow(IngameCharacterFacade* const& character);
    void HandleBall(const bool& hasBall);
    void HandleSlide(const bool& isSliding);
    void HandleStuns(const int& stuns);
    void HandleMoveLock(const CharacterLockMoveData& lock);
    void HandleKick(const KickData& kick);
    void HandlePass(const PassData& pass);
    void HandleShot(const ShotData& shot);
    bool IsAnybodyRunning() const;

    std::shared_ptr<ActorAudioData> _figures;
    std::shared_ptr<ShotSettingsCatalog> _shots;
    std::string _deflectionSound;  // when a player in its way deflects a shot
    std::string _crowdRisesSound;  // at a shot
    std::string _nearMissSound;    // when it is saved
    float _crowdBreath = 10;       // seconds before the crowd can rise again

    IngameCharactersFacade* characters_ = nullptr;
    KickFacade* kicks_ = nullptr;
    AudioFacade::Source run_;
    bool wasShot_ = false;    // the last kick was a shot
    bool isCrowdUp_ = false;  // at that shot
    double nextRise_ = 0;     // in the game's time

public:
    FIELDS(MatchSounds, _figures, _shots, _deflectionSound, _crowdRisesSound, _nearMissSound, _crowdBreath)
};

}  // namespace Tarnwick::Pellaro::Ingame

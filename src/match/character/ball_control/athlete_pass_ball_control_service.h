// Receives passes, and intercepts those to others.
#pragma once
#include "match/character/ingame_character_facade.h"
#include "match/kicks/character/character_kicks.h"

namespace Tarnwick::Pellaro::Ingame {

// Judges only the pass itself; AthleteBallControlSystem has checked before that the ball and the
// figure are free.
class AthletePassBallControlService {
public:
    AthletePassBallControlService(IngameCharacterModel& model, IngameCharacterView& view, ActorBallService& balls, ActorStatsService& stats,
                                  CharacterKicks& character, KickFacade& kicks, MatchTeams& teams, MatchSteps& steps,
                                  const AthleteSharedSettings& settings);

    // The ball may also stay untaken after the pass is finished, if a subscriber has changed it
    // meanwhile.
    void HandleBall(IngameBallFacade& ball, const PassData& pass);  // takes it if allowed

private:
    bool MayTake(const IngameBallFacade& ball, const PassData& pass) const;
    float GetDifficulty(const IngameBallFacade& ball) const;  // 0: at its feet, 1: impossible
    // The first field player in member order within DistanceToKickOutReceivedPass, not the
    // nearest; null if there is none.
    IngameCharacterFacade* FindOpponentWhoDisturbs() const;
    // Replaces taking control: the kick is made through this figure's own character_, and the
    // opponent is held back.
    void KickOut(IngameBallFacade& ball, IngameCharacterFacade& opponent);

    IngameCharacterModel& model_;
    IngameCharacterView& view_;
    ActorBallService& balls_;
    ActorStatsService& stats_;
    CharacterKicks& character_;
    KickFacade& kicks_;
    MatchTeams& teams_;
    MatchSteps& steps_;
    const AthleteSharedSettings& settings_;
};

}  // namespace Tarnwick::Pellaro::Ingame

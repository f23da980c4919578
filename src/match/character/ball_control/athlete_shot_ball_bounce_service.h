// Deflects opponents' shots that hit a figure before they can be taken.
#pragma once
#include "match/character/boosts/ingame_boosts_facade.h"
#include "match/character/ingame_character_model.h"
#include "match/character/stats/athlete_shared_settings.h"
#include "match/kicks/kick_facade.h"

namespace Tarnwick::Pellaro::Ingame {

class AthleteShotBallBounceService {
public:
    AthleteShotBallBounceService(IngameCharacterModel& model, KickFacade& kicks, IngameBoostsFacade& boosts, MatchTeams& teams,
                                 MatchSteps& steps, const AthleteSharedSettings& settings);

    void HandleBall(IngameBallFacade& ball, const ShotData& shot);

private:
    void Freeze(const ShotData& shot, double duration);
    void Deflect(IngameBallFacade& ball);

    IngameCharacterModel& model_;
    KickFacade& kicks_;
    IngameBoostsFacade& boosts_;
    MatchTeams& teams_;
    MatchSteps& steps_;
    const AthleteSharedSettings& settings_;
    const ShotData* frozenBy_ = nullptr;  // a shot that passes through the figure freezes it only once
};

}  // namespace Tarnwick::Pellaro::Ingame

/*
 * Declares the kick that serves targets which are teammates. The base class accepts a target by
 * its type, IsTargetValid then looks at team and place, and PerformKick combines the two private
 * helpers into one pass.
 */
#pragma once
#include "match/character/ingame_character_facade.h"
#include "match/kicks/character/kick_service.h"
#include "match/kicks/kick_facade.h"

namespace Tarnwick::Pellaro::Ingame {

// A pass to a teammate, aimed at where they will be when it arrives.
class IngameCharacterKickToCharacterService : public IngameCharacterKickServiceBase<IngameCharacterKickTarget> {
public:
    IngameCharacterKickToCharacterService(IngameCharacterFacade& character, IngameCharacterModel& model, ActorStatsService& stats,
                                          const AthleteSharedSettings& settings, KickFacade& kicks, MatchSteps& steps, PitchFacade& pitch);

    bool IsTargetValid(const KickTarget* target, Engine::Vector3 from, Engine::Vector3 direction) const override;
    void PerformKick() override;

private:
    // Does not change anything; falls back to the receiver's present catching position if the ball
    // cannot reach any place in time.
    Engine::Vector3 FindMeetingPoint(const IngameBallFacade& ball, const IngameCharacterFacade& receiver, float power) const;
    float GetInaccuracy(float distance) const;  // degrees

    IngameCharacterFacade& character_;
    IngameCharacterModel& model_;
    ActorStatsService& stats_;
    // Refers to a part of the settings passed to the constructor, which therefore have to outlive
    // this service.
    const AthleteSharedKickSettings& settings_;
    KickFacade& kicks_;
    // Gives the random numbers for the passing error.
    MatchSteps& steps_;
    PitchFacade& pitch_;
};

}  // namespace Tarnwick::Pellaro::Ingame

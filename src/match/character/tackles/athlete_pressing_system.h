#pragma once
#include "match/character/tackles/actor_tackle_service.h"
#include "match/kicks/character/character_kicks.h"

namespace Tarnwick::Pellaro::Ingame {

// The figure that its team steers wins the ball by staying in front of the opponent who has it: a gauge fills, then it takes the ball.
class AthletePressingSystem : public ICharacterSystem {
public:
    AthletePressingSystem(IngameCharacterModel& model, IngameCharacterView& view, IngameCharacterControlService& control,
                          ActorStatsService& stats, ActorTackleService& tackles, CharacterKicks& kicks, MatchTeams& teams,
                          MatchSteps& steps, const AthleteSharedSettings& settings)
        : model_(model),
          view_(view),
          control_(control),
          stats_(stats),
          tackles_(tackles),
          kicks_(kicks),
          teams_(teams),
          steps_(steps),
          settings_(settings.PressingSettings)
    {
    }
    void Step(float seconds) override;

private:
    void EndPress();
    bool MayPress() const;
    IngameCharacterFacade* FindTarget() const;
    float GetReach(const IngameCharacterFacade& target) const;
    float GetGain(const IngameCharacterFacade& target) const;  // per second
    void PerformPressTackle(IngameCharacterFacade& target);

    IngameCharacterModel& model_;
    IngameCharacterView& view_;
    IngameCharacterControlService& control_;
    ActorStatsService& stats_;
    ActorTackleService& tackles_;
    CharacterKicks& kicks_;
    MatchTeams& teams_;
    MatchSteps& steps_;
    const AthleteSharedPressingSettings& settings_;
};

}  // namespace Tarnwick::Pellaro::Ingame

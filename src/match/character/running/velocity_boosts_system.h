#pragma once
#include "match/character/boosts/ingame_boosts_facade.h"
#include "match/character/ingame_character_model.h"
#include "match/records/match_restartable.h"
#include "match/records/match_steps.h"

namespace Tarnwick::Pellaro::Ingame {

// Boosts of the team that make a figure faster: always, after winning the ball, or after getting up.
class ActorVelocityBoostsSystem : public MatchRestartable {
public:
    ActorVelocityBoostsSystem(IngameCharacterModel& model, IngameBoostsFacade& boosts, MatchSteps& steps, CurrentMatch& match)
        : MatchRestartable(match),
          model_(model),
          boosts_(boosts),
          steps_(steps)
    {
    }
    void Initialize() override;

private:
    void Reset() override;
    void SpeedUpAfterTackle();
    void SpeedUpAfterRecovery(const bool& hasStun);
    const BoostSettings* Find(BoostType type) const { return boosts_.FindBoost(model_.TeamData().ID, type); }

    IngameCharacterModel& model_;
    IngameBoostsFacade& boosts_;
    MatchSteps& steps_;
};

}  // namespace Tarnwick::Pellaro::Ingame

#pragma once
#include "match/character/character_parts.h"
#include "match/character/services/actor_stats_service.h"

namespace Tarnwick::Pellaro::Ingame {

// The figure that the player steers runs faster without the ball, so that it can catch up with it.
class AthleteMoveWithoutBallMultiplierSystem : public ICharacterSystem {
public:
    AthleteMoveWithoutBallMultiplierSystem(IngameCharacterModel& model, ActorStatsService& stats) : model_(model), stats_(stats) {}

    void Step(float) override
    {
        bool isHelped = !model_.BallData.HasBall.Value() && model_.TeamData().IsPlayerTeam && model_.IsSelected.Value();
        float multiplier = isHelped ? std::max(stats_.GetWithoutBallSpeedMultiplier(), 1.2f) : 1;
        if (std::exchange(multiplier_, multiplier) != multiplier)
            Replace(model_.VelocityMultipliers, {{"WithoutBall", 0, endless}, multiplier});
    }

private:
    IngameCharacterModel& model_;
    ActorStatsService& stats_;
    float multiplier_ = 1;
};

}  // namespace Tarnwick::Pellaro::Ingame

#pragma once
#include "engine/container/hooks.h"
#include "match/character/character_parts.h"
#include "match/character/services/actor_stats_service.h"

namespace Tarnwick::Pellaro::Ingame {

// Running with the ball tires a figure; without vigor it is slow.
class ActorVigorSystem : public ICharacterSystem, public Engine::IInitializable {
public:
    ActorVigorSystem(IngameCharacterModel& model, ActorStatsService& stats, const AthleteSharedSettings& settings)
        : model_(model),
          stats_(stats),
          settings_(settings.VigorSettings)
    {
    }
    void Initialize() override { model_.CreateData.Subscribe({this, &ActorVigorSystem::Refill}, withCall); }
    void Step(float seconds) override;

private:
    void Refill();
    float Recovery() const;  // per second; below 0 while it tires
    void ChangeSpeed(float seconds);

    IngameCharacterModel& model_;
    ActorStatsService& stats_;
    const AthleteSharedVigorSettings& settings_;
    float from_ = 1, to_ = 1, multiplier_ = 1;
    float changeTime_ = 0;  // seconds since it last began to change between the two
};

}  // namespace Tarnwick::Pellaro::Ingame

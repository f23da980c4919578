#pragma once
#include "engine/flows/completion.h"
#include "match/character/character_parts.h"
#include "match/character/running/actor_move_service.h"
#include "match/character/services/actor_stats_service.h"

namespace Tarnwick::Pellaro::Ingame {

// Runs along a path, regardless of the input. This is how the winners leave the pitch.
class ActorPathRunSystem : public ICharacterSystem {
public:
    ActorPathRunSystem(IngameCharacterModel& model, IngameCharacterView& view, ActorMoveService& move, ActorStatsService& stats)
        : model_(model),
          view_(view),
          move_(move),
          stats_(stats)
    {
    }

    Engine::Task<bool> Run(std::vector<Engine::Vector3> path);  // returns true on arrival, false if it was stopped before
    void Stop() { End(false); }
    void Step(float seconds) override;

private:
    bool IsNearPoint() const;
    void End(bool hasArrived);

    IngameCharacterModel& model_;
    IngameCharacterView& view_;
    ActorMoveService& move_;
    ActorStatsService& stats_;
    std::size_t point_ = 0;  // the point to which it is running
    Engine::Completion<bool> end_;
};

}  // namespace Tarnwick::Pellaro::Ingame

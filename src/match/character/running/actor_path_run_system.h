#pragma once
#include "engine/flows/completion.h"
#include "match/character/character_parts.h"
#include "match/character/running/actor_move_service.h"
#include "match/character/services/actor_stats_service.h"

namespace Tarnwick::Pellaro::Ingame {

// Runs along a path, whatever the input wants: so the winners leave the pitch.
class ActorPathRunSystem : public ICharacterSystem {
public:
    ActorPathRunSystem(IngameCharacterModel& model, IngameCharacterView& view, ActorMoveService& move, ActorStatsService& stats)
        : model_(model),
          view_(view),
          move_(move),
          stats_(stats)
    {
    }

    Engine::Task<bool> Run(std::vector<Engine::Vector3> path);  // true: it has arrived; false: it was stopped before
    void Stop() { End(false); }
    void Step(float seconds) override;

private:
    bool IsNearPoint() const;
    void End(bool hasArrived);

    IngameCharacterModel& model_;
    IngameCharacterView& view_;
    ActorMoveService& move_;
    ActorStatsService& stats_;
    std::size_t point_ = 0;  // to which it runs now
    Engine::Completion<bool> end_;
};

}  // namespace Tarnwick::Pellaro::Ingame

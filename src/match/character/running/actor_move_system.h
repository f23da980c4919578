#pragma once
#include "engine/container/hooks.h"
#include "match/character/character_parts.h"
#include "match/character/running/actor_move_service.h"
#include "match/character/services/actor_stats_service.h"
#include "match/character/services/control_service.h"

namespace Tarnwick::Pellaro::Ingame {

// Runs as a figure's input demands: the way it faces, while it turns to where the input points. With its focus locked it keeps facing the
// focus, and can also run sideways or backwards.
class ActorMoveSystem : public ICharacterSystem, public Engine::IInitializable {
public:
    ActorMoveSystem(IngameCharacterModel& model, IngameCharacterView& view, ActorMoveService& move, IngameCharacterControlService& control,
                    ActorStatsService& stats, const AthleteSharedSettings& settings)
        : model_(model),
          view_(view),
          move_(move),
          control_(control),
          stats_(stats),
          settings_(settings.MoveSettings)
    {
    }
    void Initialize() override { model_.InputController.Direction().Subscribe({this, &ActorMoveSystem::Look}); }
    void Step(float seconds) override;

private:
    bool IsFocused() const { return model_.InputController.FocusLock().Value(); }
    void Look(const Engine::Vector3& direction) { model_.LookDirection = direction; }
    Engine::Vector3 FocusDirection() const;
    Engine::Vector3 MoveForce() const;
    void Turn() { move_.LookInDirection(model_.LookDirection, settings_.RotateVelocity); }
    float StartFactor() const;

    IngameCharacterModel& model_;
    IngameCharacterView& view_;
    ActorMoveService& move_;
    IngameCharacterControlService& control_;
    ActorStatsService& stats_;
    const AthleteSharedMoveSettings& settings_;
};

}  // namespace Tarnwick::Pellaro::Ingame

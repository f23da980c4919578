#pragma once
#include "engine/container/hooks.h"
#include "match/character/character_parts.h"
#include "match/character/ingame_character_model.h"
#include "match/records/match_steps.h"

namespace Tarnwick::Pellaro::Ingame {

// Ends a figure's temporary states. It acts before the figure runs, so one that gets up in a step already runs in it.
class ActorTimedEntriesSystem : public ICharacterSystem, public Engine::IInitializable {
public:
    ActorTimedEntriesSystem(IngameCharacterModel& model, MatchSteps& steps) : model_(model), steps_(steps) {}
    void Initialize() override { model_.Stuns.CountObservable().Subscribe({this, &ActorTimedEntriesSystem::RefreshStun}); }

    void Step(float) override
    {
        double now = steps_.Now();
        Engine::Guarded([&] { RemoveEnded(model_.Stuns, now); });
        RefreshStun();  // even if a subscriber to the stuns has failed
        RemoveEnded(model_.MoveLocks, now);
        RemoveEnded(model_.VelocityMultipliers, now);
        RemoveEnded(model_.InvincibilityData, now);
    }

private:
    void RefreshStun() { model_.HasStun.SetValue(model_.Stuns.Count() > 0); }

    IngameCharacterModel& model_;
    MatchSteps& steps_;
};

}  // namespace Tarnwick::Pellaro::Ingame

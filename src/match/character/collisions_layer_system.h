/*
 * Keeps the view's main colliders in line with three observed values of the model: stun, fall and
 * run path. A change of any of them leads to the same Refresh, which works out the answer anew and
 * remembers nothing.
 */
#pragma once
#include "engine/container/hooks.h"
#include "match/character/ingame_character_model.h"
#include "match/character/ingame_character_view.h"

namespace Tarnwick::Pellaro::Ingame {

// Lets others run through a figure that is stunned, has fallen or is leaving the pitch.
class ActorControlCollisionsLayerSystem : public Engine::IInitializable {
public:
    ActorControlCollisionsLayerSystem(IngameCharacterModel& model, IngameCharacterView& view) : model_(model), view_(view) {}

    void Initialize() override
    {
        model_.HasStun.Subscribe({this, &ActorControlCollisionsLayerSystem::Refresh});
        model_.IsFallen.Subscribe({this, &ActorControlCollisionsLayerSystem::Refresh});
        model_.RunPath.Subscribe({this, &ActorControlCollisionsLayerSystem::Refresh});
    }

private:
    void Refresh()
    {
        // All three are read each time because they can overlap: when a stun ends while the figure
        // is still fallen, the result stays true and others can still run through it.
        view_.SetMainCollidersToIgnoreLayer(model_.HasStun.Value() || model_.IsFallen.Value() || !model_.RunPath.Value().empty());
    }

    IngameCharacterModel& model_;
    IngameCharacterView& view_;
};

}  // namespace Tarnwick::Pellaro::Ingame

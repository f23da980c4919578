/*
 * Works off the pushes listed in the model, moving the body by each in turn, so that simultaneous
 * pushes add up.
 */
#pragma once
#include "match/character/character_parts.h"
#include "match/character/ingame_character_model.h"
#include "match/character/ingame_character_view.h"

namespace Tarnwick::Pellaro::Ingame {

// Moves a figure that others have pushed away.
class ActorPushSystem : public ICharacterSystem {
public:
    ActorPushSystem(IngameCharacterModel& model, IngameCharacterView& view) : model_(model), view_(view) {}

    void Step(float seconds) override
    {
        for (auto& push : model_.PushDataList) {
            view_.Move(Physics::InWorld(push.Direction * (push.Velocity * seconds)));
            push.LeftDuration -= seconds;
        }
        // Expiry is tested after moving, so a push with less than a step left still acts for one
        // whole step.
        std::erase_if(model_.PushDataList, [](auto& push) { return push.LeftDuration <= 0; });
    }

private:
    IngameCharacterModel& model_;
    IngameCharacterView& view_;
};

}  // namespace Tarnwick::Pellaro::Ingame

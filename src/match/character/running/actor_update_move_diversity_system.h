#pragma once
#include "match/character/character_parts.h"
#include "match/character/ingame_character_model.h"
#include "toolkit/math/vectors.h"

namespace Tarnwick::Pellaro::Ingame {

// Measures how much a figure changes direction. The computer reacts later to one that does so a lot.
class ActorUpdateMoveDiversitySystem : public ICharacterSystem {
public:
    explicit ActorUpdateMoveDiversitySystem(IngameCharacterModel& model) : model_(model) {}

    void Step(float) override
    {
        constexpr int stepsBetween = 15;  // a quarter of a second
        if (++steps_ < stepsBetween) return;
        steps_ = 0;
        auto direction = Normalized(model_.InputController.Direction().Value());
        float diversity = Approximately(direction, previous_, 0.1f) ? model_.MoveDiversity - 0.1f
                                                                    : (1 - glm::dot(direction, std::exchange(previous_, direction))) / 2;
        model_.MoveDiversity = std::clamp(diversity, 0.0f, 1.0f);
    }

private:
    IngameCharacterModel& model_;
    Engine::Vector3 previous_{0, 0, 1};
    int steps_ = 0;
};

}  // namespace Tarnwick::Pellaro::Ingame

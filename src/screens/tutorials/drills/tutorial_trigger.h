#pragma once
#include "engine/objects/object.h"
#include "match/ball/ingame_ball_facade.h"
#include "match/character/ingame_character_facade.h"
#include "match/pitch/physics/sensor.h"
#include "match/pitch/pitch_facade.h"

#include <optional>

namespace Tarnwick::Pellaro::Ingame {

// Reports balls and figures that enter or leave an area of a drill's pitch. Those that are switched off or destroyed leave silently.
class TutorialTrigger final : public Engine::Component {
public:
    Engine::Signal<IngameBallFacade&> OnBallInRange, OnBallExit;
    Engine::Signal<IngameCharacterFacade&> OnCharacterInRange, OnCharacterExit;

    void Inject(Engine::Optional<PitchFacade> pitch) { pitch_ = pitch ? &*pitch : nullptr; }
    void OnEnabled() override;
    void OnDisabled() override { sensor_.reset(); }

private:
    PitchFacade* pitch_ = nullptr;  // null if no scene provides it
    std::optional<Physics::Sensor> sensor_;

    Engine::Vector2 _size{1, 1};  // metres, sideways and forward

public:
    FIELDS(TutorialTrigger, _size)
};

}  // namespace Tarnwick::Pellaro::Ingame

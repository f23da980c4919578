#pragma once
#include "engine/graphics/flat/lines.h"
#include "engine/objects/object.h"
#include "engine/time/clock.h"
#include "match/pitch/pitch_facade.h"

#include <optional>

namespace Tarnwick::Pellaro::Ingame {

// A wooden dummy that slides back and forth, and that figures must run around.
class TutorialMovingDummyBehaviour final : public Engine::Component {
public:
    void Inject(Engine::Optional<PitchFacade> pitch) { pitch_ = pitch ? &*pitch : nullptr; }
    void OnStarted() override;
    void OnEnabled() override;
    void OnDisabled() override { body_.reset(); }
    void OnUpdate() override;

private:
    Physics::Place Place() const { return {Physics::OnGround(_root->GetTransform().Position())}; }

    static constexpr Engine::Vector2 size{0.8f, 0.8f};
    PitchFacade* pitch_ = nullptr;  // null if no scene provides it
    std::optional<Physics::Obstacle> body_;
    bool isReturning_ = false;

    float _moveSpeed = 2;  // metres per second
    Engine::Handle<Engine::Object> _root;
    Engine::Handle<Engine::Object> _startPoint;
    Engine::Handle<Engine::Object> _endPoint;
    Engine::Handle<Engine::Line> _line;

public:
    FIELDS(TutorialMovingDummyBehaviour, _moveSpeed, _root, _startPoint, _endPoint, _line)
};

}  // namespace Tarnwick::Pellaro::Ingame

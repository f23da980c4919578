// Components that set the rotation of objects in every frame.
#pragma once
#include "engine/objects/object.h"

namespace Tarnwick::inline Utilities {

class Rotator : public Engine::Component {
public:
    void OnEnabled() override;
    void OnUpdate() override;

private:
    Engine::Handle<Engine::Object> _target;
    Engine::Vector3 _velocity{0};  // degrees per second of game time
    bool _local = true;
    Engine::Vector3 angles_{0};  // kept here: if read back from the object, they would stick at a right angle

public:
    FIELDS(Rotator, _target, _velocity, _local)
};

// Holds the target at these angles; an axis that is not frozen is held at 0.
class FreezeRotation : public Engine::Component {
public:
    void OnUpdate() override;

private:
    Engine::Handle<Engine::Object> _target;
    Engine::Vector3 _angles{0};  // degrees
    bool _worldScale = false;    // angles in the world, not relative to its parent
    bool _freezeX = false, _freezeY = false, _freezeZ = false;

public:
    FIELDS(FreezeRotation, _target, _angles, _worldScale, _freezeX, _freezeY, _freezeZ)
};

struct KeepIdentityRotation : Engine::Component {
    void OnUpdate() override { GetTransform().SetRotation(Engine::noRotation); }
    FIELDS(KeepIdentityRotation)
};

}  // namespace Tarnwick::inline Utilities

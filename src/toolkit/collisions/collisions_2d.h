// Detects which colliders overlap an object in the xy plane, and reports them through a proxy that may be on another object.
#pragma once
#include "engine/actions/signal.h"
#include "engine/graphics/listed.h"
#include "engine/objects/object.h"

namespace Tarnwick::Bantra::Gameplay {

// An axis-aligned rectangle, centred on its object.
class Collider2D : public Engine::Listed<Collider2D> {
public:
    bool Overlaps(const Collider2D& other) const;

private:
    Engine::Vector2 _size{1};

public:
    FIELDS(Collider2D, _size)
};

enum class CollisionTag : std::int32_t { Default = 0 };
ENUMERATORS(CollisionTag, Default)

struct Trigger2DInfo {
    Collider2D& Other;
    CollisionTag Tag;
};

struct Collision2DProxy : Engine::Component {
    Engine::Signal<const Trigger2DInfo&> TriggerEnter2D;
    Engine::Signal<const Trigger2DInfo&> TriggerStay2D;  // in each physics step after the first
    Engine::Signal<const Trigger2DInfo&> TriggerExit2D;
    Engine::Handle<Collider2D> Collider;
    FIELDS(Collision2DProxy, Collider)
};

// Reports what overlaps the collider on its own object.
class Collision2DCaller : public Engine::Component {
public:
    void OnFixedUpdate() override;
    void OnDisabled() override { met_.clear(); }

private:
    CollisionTag _collisionTag = CollisionTag::Default;
    Engine::Handle<Collision2DProxy> _proxy;
    std::vector<Engine::Handle<Collider2D>> met_;

public:
    FIELDS(Collision2DCaller, _collisionTag, _proxy)
};

}  // namespace Tarnwick::Bantra::Gameplay

// Anything on the ground of a pitch: rays can hit it, sensors can feel it, and it knows its owner.
#pragma once
#include "match/pitch/physics/shape.h"

#include <any>
#include <cstdint>

namespace Tarnwick::Pellaro::Ingame::Physics {

class Ground;

using Layers = std::uint32_t;  // a set of layers
namespace Layer {
inline constexpr Layers Walls = 1 << 0;      // stop everybody, and the ball
inline constexpr Layers Nets = 1 << 1;       // stop the same bodies, but are not used for wall passes
inline constexpr Layers SafeZones = 1 << 2;  // stop field players
inline constexpr Layers Figures = 1 << 3;
inline constexpr Layers Balls = 1 << 4;
}  // namespace Layer

class Body {
public:
    Body(const Body&) = delete;
    Body& operator=(const Body&) = delete;
    virtual ~Body() = default;

    Layers GetLayer() const { return layer_; }
    const Shape& GetShape() const { return shape_; }
    const Place& GetPlace() const { return place_; }
    Vector2 Position() const { return place_.position; }
    float Radius() const { return shape_.radius; }
    bool IsActive() const { return isActive_; }  // an inactive body stops nobody, and neither feels nor is felt

    // The object whose body this is; it must outlive the body. Owner returns null if asked for another class than was set.
    template <class T> void SetOwner(T& owner) { owner_ = &owner; }
    template <class T> T* Owner() const
    {
        auto* owner = std::any_cast<T*>(&owner_);
        return owner ? *owner : nullptr;
    }

protected:
    Body(Layers layer, Shape shape, Place place) : layer_(layer), shape_(shape), place_(place) {}

    Layers layer_;
    Shape shape_;
    Place place_;
    bool isActive_ = true;

private:
    std::any owner_;
};

}  // namespace Tarnwick::Pellaro::Ingame::Physics

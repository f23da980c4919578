// Whatever the ground of a pitch knows: it can be met by rays and felt by sensors, and leads back to whose body it is.
#pragma once
#include "match/pitch/physics/shape.h"

#include <any>
#include <cstdint>

namespace Tarnwick::Pellaro::Ingame::Physics {

class Ground;

using Layers = std::uint32_t;  // a set of them
namespace Layer {
inline constexpr Layers Walls = 1 << 0;      // stop everybody, and the ball
inline constexpr Layers Nets = 1 << 1;       // too, but nobody passes over them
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
    bool IsActive() const { return isActive_; }  // what is not active stops, feels and is felt by nobody

    // Whose body it is; the owner must outlive it. Asked for another class than was set, there is none.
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

// A wall, a net or a zone that stands still.
#pragma once
#include "match/pitch/physics/body.h"

#include <algorithm>

namespace Tarnwick::Pellaro::Ingame::Physics {

class Obstacle final : public Body {
public:
    // `bounciness` multiplies the ball's own.
    Obstacle(Ground& ground, Layers layer, Vector2 size, Place place, float bounciness = 1);
    ~Obstacle() override;

    void SetActive(bool isActive);
    void Resize(Vector2 size, Place place, float cornerRadius = 0);
    float Bounciness() const { return bounciness_; }
    float Room(Vector2 point) const  // a quick lower bound on the distance, below 0 inside
    {
        return std::max(std::max(least_.x - point.x, point.x - most_.x), std::max(least_.y - point.y, point.y - most_.y));
    }
    bool IsNear(Vector2 point, float reach) const { return Room(point) < reach; }

private:
    friend class Ground;
    Ground* ground_;  // null once the ground is destroyed
    float bounciness_;
    Vector2 least_, most_;
};

}  // namespace Tarnwick::Pellaro::Ingame::Physics

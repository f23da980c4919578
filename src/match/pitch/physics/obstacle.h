// A wall, a net or a zone that stands still.
#pragma once
#include "match/pitch/physics/body.h"

namespace Tarnwick::Pellaro::Ingame::Physics {

class Obstacle final : public Body {
public:
    // `bounciness`: the share of a ball's own that it has here.
    Obstacle(Ground& ground, Layers layer, Vector2 size, Place place, float bounciness = 1);
    ~Obstacle() override;

    void SetActive(bool isActive);
    void Resize(Vector2 size, Place place);
    float Bounciness() const { return bounciness_; }
    bool IsNear(Vector2 point, float reach) const  // quickly; it may be a little farther
    {
        return point.x > least_.x - reach && point.x < most_.x + reach && point.y > least_.y - reach && point.y < most_.y + reach;
    }

private:
    friend class Ground;
    Ground* ground_;  // none once it has ended
    float bounciness_;
    Vector2 least_, most_;
};

}  // namespace Tarnwick::Pellaro::Ingame::Physics

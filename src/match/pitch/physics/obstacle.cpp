/*
 * Keeps a box and the upright rectangle around it, least_ to most_, with which Room rules out
 * distant points cheaply. Changes of shape or activity make the ground look for overlaps again.
 */
#include "match/pitch/physics/ground.h"

#include <glm/common.hpp>

namespace Tarnwick::Pellaro::Ingame::Physics {

Obstacle::Obstacle(Ground& ground, Layers layer, Vector2 size, Place place, float bounciness)
    : Body(layer, Shape::Box(size), place),
      ground_(&ground),
      bounciness_(bounciness)
{
    ground.obstacles_.Join(*this);
    Resize(size, place);
}

Obstacle::~Obstacle()
{
    if (ground_) ground_->Forget(*this);
}

void Obstacle::SetActive(bool isActive)
{
    isActive_ = isActive;
    if (ground_) ground_->mayOverlap_ = true;
}

void Obstacle::Resize(Vector2 size, Place place, float cornerRadius)
{
    // The corners are cut out of the given size: 4 by 2 with a corner radius of 0.5 is a 3 by 1
    // box grown by 0.5.
    shape_ = Shape::Box(size - 2 * cornerRadius).Grown(cornerRadius);
    place_ = place;
    Vector2 reach = (glm::abs(place.Right()) * size.x + glm::abs(place.forward) * size.y) * 0.5f;
    least_ = place.position - reach;
    most_ = place.position + reach;
    if (!ground_) return;
    ground_->mayOverlap_ = true;
    // Makes the clearing_ that figures have cached stale.
    ++ground_->layout_;
}

}  // namespace Tarnwick::Pellaro::Ingame::Physics

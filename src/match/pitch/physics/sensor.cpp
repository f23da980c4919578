/*
 * Enters a sensor in the ground's roster or its carrier's, and derives its place from the carrier
 * if there is one. The ground does the feeling and reporting, and keeps inside_ up to date.
 */
#include "match/pitch/physics/ground.h"

#include <glm/geometric.hpp>

namespace Tarnwick::Pellaro::Ingame::Physics {

Sensor::Sensor(Ground& ground, Layers feels, Shape shape, Place place) : ground_(&ground), carrier_(nullptr), feels_(feels), place_(place)
{
    SetShape(shape);
    ground.sensors_.Join(*this);
    SetActive(true);
}

Sensor::Sensor(FigureBody& carrier, Layers feels, Shape shape, Vector2 offset)
    : ground_(carrier.ground_),
      carrier_(&carrier),
      feels_(feels),
      place_{offset}
{
    SetShape(shape);
    carrier.sensors_.Join(*this);
    SetActive(true);
}

Sensor::~Sensor()
{
    if (carrier_) carrier_->sensors_.Leave(*this);
    if (ground_) ground_->Forget(*this);
}

void Sensor::SetShape(Shape shape)
{
    shape_ = shape;
    // Holds however the shape is turned, so the ground can try a circle before the exact shape.
    reach_ = glm::length(shape.halfSize) + shape.radius;
}

void Sensor::SetActive(bool isActive)
{
    isActive_ = isActive;
    // Whatever is still there when it is switched on again enters anew.
    if (!isActive) inside_.clear();
    else if (ground_) ground_->mayFeelFigures_ = true;
}

void Sensor::LoseCarrier()
{
    carrier_ = nullptr;
    feels_ = 0;
    // It feels nothing any more, but the ground must still find it to clear its ground_ when
    // destroyed.
    if (ground_) ground_->sensors_.Join(*this);
}

Place Sensor::GetPlace() const
{
    if (!carrier_) return place_;
    return {carrier_->GetPlace().ToGround(place_.position), carrier_->Facing()};
}

}  // namespace Tarnwick::Pellaro::Ingame::Physics

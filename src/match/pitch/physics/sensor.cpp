#include "match/pitch/physics/ground.h"

namespace Tarnwick::Pellaro::Ingame::Physics {

Sensor::Sensor(Ground& ground, Layers feels, Shape shape, Place place)
    : ground_(&ground),
      carrier_(nullptr),
      feels_(feels),
      shape_(shape),
      place_(place)
{
    ground.sensors_.Join(*this);
}

Sensor::Sensor(FigureBody& carrier, Layers feels, Shape shape, Vector2 offset)
    : ground_(carrier.ground_),
      carrier_(&carrier),
      feels_(feels),
      shape_(shape),
      place_{offset}
{
    carrier.sensors_.Join(*this);
}

Sensor::~Sensor()
{
    if (carrier_) carrier_->sensors_.Leave(*this);
    if (ground_) ground_->Forget(*this);
}

void Sensor::SetActive(bool isActive)
{
    isActive_ = isActive;
    if (!isActive) inside_.clear();
}

void Sensor::LoseCarrier()
{
    carrier_ = nullptr;
    feels_ = 0;
    if (ground_) ground_->sensors_.Join(*this);
}

bool Sensor::Feels() const { return isActive_ && (!carrier_ || carrier_->IsActive()); }

Place Sensor::GetPlace() const
{
    if (!carrier_) return place_;
    return {carrier_->GetPlace().ToGround(place_.position), carrier_->Facing()};
}

}  // namespace Tarnwick::Pellaro::Ingame::Physics

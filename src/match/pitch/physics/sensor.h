// Feels the balls or figures that touch its shape. It is fixed to the ground, or moves and turns with a figure.
//
// Each step raises `OnEnter` once for every body that has come, `OnStay` for every body that is there, even at rest, and `OnExit` for every
// body that has moved out. A body that is switched off, held or destroyed leaves silently. Sensors on the ground report first, in the order
// of their creation, then those of the figures. Listeners may kick, create and destroy whatever they like; a ball that one of them kicks,
// holds or stops is not reported any further in this step.
#pragma once
#include "engine/actions/signal.h"
#include "match/pitch/physics/figure_body.h"

#include <vector>

namespace Tarnwick::Pellaro::Ingame::Physics {

class Sensor final {
public:
    Sensor(Ground& ground, Layers feels, Shape shape, Place place);
    Sensor(FigureBody& carrier, Layers feels, Shape shape, Vector2 offset = {0, 0});  // offset: right and ahead; never feels its carrier
    Sensor(const Sensor&) = delete;
    Sensor& operator=(const Sensor&) = delete;
    ~Sensor();

    Engine::Signal<Body&> OnEnter, OnStay, OnExit;

    void SetActive(bool isActive);
    void SetShape(Shape shape);
    void SetPlace(Place place) { place_ = place; }
    Place GetPlace() const;  // on the ground

private:
    friend class Ground;
    friend class FigureBody;
    bool MayFeel(Layers layer) const { return isActive_ && feels_ & layer; }
    bool Feels() const
    {
        bool isHeard = OnStay.IsHeard() || OnEnter.IsHeard() || OnExit.IsHeard();
        return isActive_ && isHeard && (!carrier_ || carrier_->IsActive());
    }
    void LoseCarrier();
    Ground* ground_;       // null once the ground is destroyed
    FigureBody* carrier_;  // null if it is fixed to the ground
    Layers feels_;
    Shape shape_;
    float reach_;  // distance to its farthest corner
    Place place_;  // relative to its carrier, if it has one
    bool isActive_ = false;
    std::vector<const Body*> inside_;
};

}  // namespace Tarnwick::Pellaro::Ingame::Physics

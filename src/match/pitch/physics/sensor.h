// Feels the balls or figures that touch its shape. It stands on the ground, or goes and turns with a figure.
//
// In each step, resting bodies included: `OnEnter` once for each that has come, `OnStay` for each that is there, `OnExit` for each that has
// left by itself. What is switched off, held or ended leaves silently. Sensors on the ground speak first, in the order in which they were
// made, then those of the figures. Listeners may kick, make and end whatever they like; a ball that one of them kicks, holds or stops is
// not reported any further in this step.
#pragma once
#include "engine/actions/signal.h"
#include "match/pitch/physics/figure_body.h"

#include <vector>

namespace Tarnwick::Pellaro::Ingame::Physics {

class Sensor final {
public:
    Sensor(Ground& ground, Layers feels, Shape shape, Place place);
    Sensor(FigureBody& carrier, Layers feels, Shape shape,
           Vector2 offset = {0, 0});  // offset: to its right, and ahead; never feels its carrier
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
    Ground* ground_;       // none once it has ended
    FigureBody* carrier_;  // none: it stands on the ground
    Layers feels_;
    Shape shape_;
    float reach_;  // of its farthest corner
    Place place_;  // below its carrier, if it has one
    bool isActive_ = false;
    std::vector<const Body*> inside_;
};

}  // namespace Tarnwick::Pellaro::Ingame::Physics

#pragma once

namespace Halvene::Effects {

// Changes one aspect of an object in the course of an effect. `value` comes from the curve and may lie outside 0 to 1.
class Effector {
public:
    virtual ~Effector() = default;
    virtual void ProcessPlayForward(float value) = 0;
    virtual void ProcessPlayReversed(float value) { ProcessPlayForward(1 - value); }
    virtual void Reset() {}           // ends the sound or particles that it has started
    virtual void SetStarted(bool) {}  // whether it counts as having started what it starts once per run
};

}  // namespace Halvene::Effects

#pragma once

namespace Halvene::Effects {

// Changes one thing of an object along an effect. `value` is that of the curve, which may leave the way from 0 to 1.
class Effector {
public:
    virtual ~Effector() = default;
    virtual void ProcessPlayForward(float value) = 0;
    virtual void ProcessPlayReversed(float value) { ProcessPlayForward(1 - value); }
    virtual void Reset() {}           // ends what goes on by itself
    virtual void SetStarted(bool) {}  // whether it has started what it starts once in a run
};

}  // namespace Halvene::Effects

// Counts who holds something locked, and tells when the first one comes and when the last one goes. It holds no thread.
#pragma once
#include "framework/primitives/event.h"

namespace Halvene {

class Semaphore {
public:
    int Value() const { return value_; }
    bool IsLocked() const { return value_ != 0; }
    bool IsUnlocked() const { return value_ == 0; }

    void Raise();
    void Release();  // one release too many is reported and changes nothing

    Event<> Locked;
    Event<> Unlocked;

private:
    int value_ = 0;
};

}  // namespace Halvene

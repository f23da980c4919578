// Counts the locks on something and notifies when the first is taken and the last released. It never blocks a thread.
#pragma once
#include "framework/primitives/event.h"

namespace Halvene {

class Semaphore {
public:
    int Value() const { return value_; }
    bool IsLocked() const { return value_ != 0; }
    bool IsUnlocked() const { return value_ == 0; }

    void Raise();
    void Release();  // a surplus release is reported to Exceptions and changes nothing

    Event<> Locked;
    Event<> Unlocked;

private:
    int value_ = 0;
};

}  // namespace Halvene

// Blocks the player's touches for as long as it exists, however the flow that holds it ends.
#pragma once
#include "toolkit/screens/screens.h"

#include <utility>

namespace Tarnwick {

class ScreenLock {
public:
    ScreenLock(IScreens& screens, std::string key) : screens_(screens), key_(std::move(key)) { screens_.LockUi(key_); }
    ScreenLock(const ScreenLock&) = delete;
    ScreenLock& operator=(const ScreenLock&) = delete;
    ~ScreenLock() { screens_.UnlockUi(key_); }

private:
    IScreens& screens_;
    const std::string key_;
};

}  // namespace Tarnwick

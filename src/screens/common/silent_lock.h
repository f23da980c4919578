// Invisibly blocks all touches during its lifetime, however the flow that holds it ends.
#pragma once
#include "screens/common/ui_facade.h"

namespace Tarnwick::Pellaro::UI {

class SilentLock {
public:
    SilentLock(UiFacade& ui, std::string key) : ui_(ui), key_(std::move(key)) { ui_.LockUiSilent(key_); }
    SilentLock(const SilentLock&) = delete;
    SilentLock& operator=(const SilentLock&) = delete;
    ~SilentLock() { ui_.UnlockUiSilent(key_); }

private:
    UiFacade& ui_;
    const std::string key_;
};

}  // namespace Tarnwick::Pellaro::UI

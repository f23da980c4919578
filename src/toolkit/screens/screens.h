// What all layers can use of the screens. The screens' facade implements it.
#pragma once
#include <string>

namespace Tarnwick {

struct IScreens {
    virtual ~IScreens() = default;
    virtual void ShowTooltipText(const std::string& text) = 0;
    virtual void LockUi(const std::string& key) = 0;  // covers the screen until every lock is removed; see ScreenLock
    virtual void UnlockUi(const std::string& key) = 0;
};

}  // namespace Tarnwick

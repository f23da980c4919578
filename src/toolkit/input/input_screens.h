// What the touch input needs to know about the screens. The screens' facade implements it.
#pragma once
#include "toolkit/observable/observable_event.h"

namespace Tarnwick {

struct IInputScreens {
    virtual ~IInputScreens() = default;
    virtual bool IsPointerOverUIElement() const = 0;
    virtual IReadOnlyObservableEvent<>& OnWindowWillShow() const = 0;
};

}  // namespace Tarnwick

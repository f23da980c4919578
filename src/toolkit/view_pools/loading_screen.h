// Tells the pools when the game switches between its states. The game's facade implements it.
#pragma once
#include "toolkit/observable/observable_event.h"

namespace Tarnwick {

struct ILoadingScreen {
    virtual ~ILoadingScreen() = default;
    virtual IReadOnlyObservableEvent<>& OnLoadingShown() const = 0;  // the loading window covers the screen
};

}  // namespace Tarnwick

// What the sounds must know of the player's settings. The game's facade implements it.
#pragma once
#include "toolkit/observable/observable_property.h"

namespace Tarnwick {

struct ISoundSwitches {
    virtual ~ISoundSwitches() = default;
    virtual IReadOnlyObservableProperty<bool>& IsMusicOn() const = 0;
    virtual IReadOnlyObservableProperty<bool>& IsSfxOn() const = 0;
};

}  // namespace Tarnwick

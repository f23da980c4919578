// The player's sound settings, as the audio module needs them. The game's facade implements this interface.
#pragma once
#include "toolkit/observable/observable_property.h"

namespace Tarnwick {

struct ISoundSwitches {
    virtual ~ISoundSwitches() = default;
    virtual IReadOnlyObservableProperty<bool>& IsMusicOn() const = 0;
    virtual IReadOnlyObservableProperty<bool>& IsSfxOn() const = 0;
};

}  // namespace Tarnwick

// Switches that are set from outside, without a new version of the game. The remote configuration implements them.
#pragma once
#include "engine/description/names.h"

namespace Tarnwick::Pellaro::RemoteConfig {

// They are looked up by their names.
enum class RemoteConfigKeys {
    None = 0,
    ShorterMatch = 51353,
    ConeShotSystemEnabled = 32415,
    KickOutEnabled = 89311,
    DisableMetaTutorial = 41299,
    AdsLadderAlternativeRewards = 120989,
    SafeModeVersion = 78912,  // a string; all others are booleans
    OneLifeMode = 41123
};
ENUMERATORS(RemoteConfigKeys, None, ShorterMatch, ConeShotSystemEnabled, KickOutEnabled, DisableMetaTutorial, AdsLadderAlternativeRewards,
            SafeModeVersion, OneLifeMode)

struct IRemoteSwitches {
    virtual ~IRemoteSwitches() = default;
    virtual bool IsInitialized() const = 0;  // the values are final
    virtual bool GetAbBoolValue(RemoteConfigKeys key, bool defaultValue) const = 0;
};

}  // namespace Tarnwick::Pellaro::RemoteConfig

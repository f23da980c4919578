#pragma once
#include "backend/remote_switches.h"

#include <map>

namespace Tarnwick::Pellaro::RemoteConfig {

struct RemoteConfigModel {
    bool RemoteConfigIsInitialized = false;    // the texts can be read
    bool AbRemoteConfigIsInitialized = false;  // the switches are final

    // Their values for players who take part in no test.
    std::map<RemoteConfigKeys, bool> Switches{
        {RemoteConfigKeys::ShorterMatch, false},
        {RemoteConfigKeys::ConeShotSystemEnabled, true},
        {RemoteConfigKeys::KickOutEnabled, false},
        {RemoteConfigKeys::DisableMetaTutorial, false},
        {RemoteConfigKeys::AdsLadderAlternativeRewards, false},
        {RemoteConfigKeys::OneLifeMode, true},
    };
};

}  // namespace Tarnwick::Pellaro::RemoteConfig

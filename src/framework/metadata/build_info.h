#pragma once
#include "engine/time/clock.h"

#include <string>

namespace Halvene {

// Which build of the game this is, from the configuration's node "BuildInfo".
struct BuildInfo {
    static std::string BuildVersion();
    static int BuildNumber();
    static Engine::Ticks BuildDateTime();  // 0 if unknown
    static std::string InfoString();
};

}  // namespace Halvene

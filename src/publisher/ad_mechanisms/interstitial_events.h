#pragma once
#include "framework/primitives/event.h"

#include <string>

namespace Dravendt::Vantaplay {

// Events of full-screen ads between two screens, from any source. Each ad is closed or fails, in a later frame than the request.
struct InterstitialEvents {
    Halvene::Event<const std::string&> InterstitialDisplayEvent;  // with the placement
    Halvene::Event<> InterstitialClickEvent, InterstitialCloseEvent, InterstitialFailEvent;
};

}  // namespace Dravendt::Vantaplay

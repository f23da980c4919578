#pragma once
#include "framework/primitives/event.h"

#include <string>

namespace Dravendt::Vantaplay {

// What becomes of full-screen ads between two screens, whoever shows them. Each is closed or fails, in a later frame than the request.
struct InterstitialEvents {
    Halvene::Event<const std::string&> InterstitialDisplayEvent;  // with the placement
    Halvene::Event<> InterstitialClickEvent, InterstitialCloseEvent, InterstitialFailEvent;
};

}  // namespace Dravendt::Vantaplay

#pragma once
#include "framework/primitives/event.h"

#include <string>

namespace Dravendt::Vantaplay {

// Events of rewarded videos, from any source. Each video ends with exactly one of success, cancel and fail, in a later frame than the
// request.
struct VideoEvents {
    Halvene::Event<> VideoCachedSuccessfulEvent;
    Halvene::Event<const std::string&> VideoDisplayEvent;  // with the placement
    Halvene::Event<> VideoClickEvent;
    Halvene::Event<> VideoSuccessEvent;                 // watched to the end
    Halvene::Event<> VideoCanceledEvent;                // closed before that
    Halvene::Event<const std::string&> VideoFailEvent;  // could not be shown; with the placement
};

}  // namespace Dravendt::Vantaplay

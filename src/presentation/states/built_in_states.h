// The states that are not in the configuration.
#pragma once
#include "presentation/states/state.h"

namespace Halvene {

namespace States {

inline constexpr std::string_view CoreInternalStateKeys[] = {"CoreInit", "CoreIdle", "CoreTransition"};

// Before the first state and after the last.
struct CoreInitState final : State {
    CoreInitState() : State("CoreInit") {}
    void ProcessBackRequest() override {}
};

// When the game is in none of the configured states.
struct CoreIdleState final : State {
    CoreIdleState() : State("CoreIdle") {}
};

// While the game switches from one state to another.
struct CoreTransitionState final : State {
    CoreTransitionState() : State("CoreTransition") {}
    void ProcessBackRequest() override {}
};

}  // namespace States

// Stays on top while the game is busy (see IActivityService): other substates go below it, and the back key does nothing.
struct ActivitySubstate final : States::SubState {
    void ProcessBackRequest() override;
};

}  // namespace Halvene

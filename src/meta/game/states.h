// The game's states, for calls such as game.SwitchState<MenuState>(). The configuration's node "states" lists the scenes of each state, and
// the modules in these scenes do the rest.
#pragma once
#include "presentation/states/state.h"

namespace Tarnwick::Pellaro::Game {

// The first state, in which the player is logged in and loaded.
struct PreInitState final : Halvene::States::State {
protected:
    void OnActivated(State* previous) override;
};
struct InitState final : Halvene::States::State {};  // decides where the player begins
struct MenuState final : Halvene::States::State {};
struct MatchGameState final : Halvene::States::State {};
struct IngameTutorialState final : Halvene::States::State {};  // lessons on the pitch

}  // namespace Tarnwick::Pellaro::Game

// The game's states, by which modules switch and ask: game.SwitchState<MenuState>(). The configuration's node "states" gives each its
// scenes, and what happens in it is up to their modules.
#pragma once
#include "presentation/states/state.h"

namespace Tarnwick::Pellaro::Game {

// The first: the player is logged in and loaded.
struct PreInitState final : Halvene::States::State {
protected:
    void OnActivated(State* previous) override;
};
struct InitState final : Halvene::States::State {};  // decides where the player begins
struct MenuState final : Halvene::States::State {};
struct MatchGameState final : Halvene::States::State {};
struct IngameTutorialState final : Halvene::States::State {};  // lessons on the pitch

}  // namespace Tarnwick::Pellaro::Game

// The game's states, by which modules switch and ask: states->SwitchState<MenuState>(). The configuration's node "states" gives each its
// scenes, and what happens in it is up to their modules.
#pragma once
#include "presentation/states/state.h"

namespace Tarnwick::Pellaro::Game {

struct PreInitState final : Halvene::States::State {};  // the first: the player is logged in and loaded
struct InitState final : Halvene::States::State {};     // decides where the player begins
struct MenuState final : Halvene::States::State {};
struct MatchGameState final : Halvene::States::State {};
struct IngameTutorialState final : Halvene::States::State {};  // lessons on the pitch

}  // namespace Tarnwick::Pellaro::Game

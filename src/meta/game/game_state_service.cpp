/*
 * Links the game to the framework's state service: reported changes go into the model's
 * ActiveState, and requests to switch go out. Each use checks for a null service, in which case
 * requests do nothing and no switch is reported as running.
 */
#include "meta/game/game_state_service.h"

#include "framework/core/core.h"

namespace Tarnwick::Pellaro::Game {

using Halvene::Core;

GameStateService::GameStateService(GameModel& model) : model_(model)
{
    if (auto* states = Core::States()) states->ActiveStateChanged().Join({this, &GameStateService::Follow});
}

bool GameStateService::IsSwitchingState() const
{
    auto* states = Core::States();
    return states && states->IsSwitchingState();
}

void GameStateService::SwitchState(const std::type_info& state, Behaviour behaviour)
{
    if (auto* states = Core::States()) states->SwitchState(state, behaviour);
}

}  // namespace Tarnwick::Pellaro::Game

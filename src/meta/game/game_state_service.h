#pragma once
#include "engine/flows/flow.h"
#include "meta/game/game_model.h"

#include <typeinfo>

namespace Tarnwick::Pellaro::Game {

// Switches between states. Without the framework's state service, as in the viewer, the game is in no state.
class GameStateService : public Engine::TaskOwner {
public:
    using Behaviour = Halvene::States::LoadingWindowBehaviour;

    explicit GameStateService(GameModel& model);
    bool IsSwitchingState() const;
    void SwitchState(const std::type_info& state, Behaviour behaviour);

private:
    void Follow(Halvene::States::IState*, Halvene::States::IState* current) { model_.ActiveState.SetValue(current); }

    GameModel& model_;
};

}  // namespace Tarnwick::Pellaro::Game

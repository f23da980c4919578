/*
 * Starts a task that takes the game from its first state to InitState, using the model for
 * progress, the state service for the switch and the start screens while the backend is prepared.
 */
#pragma once
#include "backend/backend_facade.h"
#include "backend/start/start_screens.h"
#include "meta/game/game_state_service.h"
#include "meta/league/pre_init_league_facade.h"

namespace Tarnwick::Pellaro::Game {

// Leaves the first state as soon as the player is loaded, and reports the progress until then.
class ChangeToInitSystem : public Engine::IInitializable {
public:
    ChangeToInitSystem(GameModel& model, GameStateService& states, Backend::BackendFacade& backend, Backend::IStartScreens& screens,
                       Engine::Optional<League::PreInitLeagueFacade> leagues)
        : model_(model),
          states_(states),
          backend_(backend),
          screens_(screens),
          leagues_(leagues)
    {
    }
    // Initialize returns at the first wait and nobody awaits the rest. The task uses the members
    // after each wait, so this object has to outlive it.
    void Initialize() override { ChangeToInit().Forget(); }

private:
    Engine::Task<> ChangeToInit();
    // Passed to TakeStep as a callable, which creates a new task on each call.
    Engine::Task<bool> PrepareBackend();

    GameModel& model_;
    GameStateService& states_;
    Backend::BackendFacade& backend_;
    Backend::IStartScreens& screens_;
    // May be empty, so test it before use.
    Engine::Optional<League::PreInitLeagueFacade> leagues_;
};

}  // namespace Tarnwick::Pellaro::Game

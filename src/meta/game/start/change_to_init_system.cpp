/*
 * Runs the start as one sequence: wait for the running switch of states, wait for the backend,
 * fetch what the first screens need, then switch to InitState. Each stage is noted in the model,
 * from which GameFacade works out the progress.
 */
#include "meta/game/start/change_to_init_system.h"

#include "meta/game/states.h"
#include "toolkit/waits/task_waits.h"

namespace Tarnwick::Pellaro::Game {

Engine::Task<> ChangeToInitSystem::ChangeToInit()
{
    using enum PreInitializationStepType;
    // The list is set before the first step because progress is a position in it.
    model_.PreInitializationSteps = {SwitchingState, BackendInitializing, RemoteConfigInitializing, Finished};
    model_.CurrentPreInitializationStep = SwitchingState;
    // A switch requested during another one is refused, so the running one has to end first.
    co_await WaitWhile([this] { return states_.IsSwitchingState(); }, {});
    model_.CurrentPreInitializationStep = BackendInitializing;
    co_await WaitUntil([this] { return backend_.IsBackendReady().Value(); }, {});
    co_await Backend::TakeStep([this] { return PrepareBackend(); }, screens_);
    model_.CurrentPreInitializationStep = EnteringInit;
    states_.SwitchState(typeid(InitState), GameStateService::Behaviour::Default);
    model_.CurrentPreInitializationStep = Finished;
}

Engine::Task<bool> ChangeToInitSystem::PrepareBackend()
{
    co_await backend_.InitializeClientConfig({});
    // Without a league facade the client config alone is enough.
    if (leagues_) co_await leagues_->RefreshLeagueStatus();
    co_return true;
}

}  // namespace Tarnwick::Pellaro::Game

/*
 * Runs three waits in a row, for the end of a state switch, for consent, and for three loading
 * flags that must hold together, before GoOn chooses between a lesson and the menu.
 */
#include "meta/game/start/initialization_installer.h"

#include "framework/core/core.h"
#include "meta/game/states.h"
#include "toolkit/waits/task_waits.h"

namespace Tarnwick::Pellaro::Game {

Engine::Task<> InitializationDecideOnStartingStateSystem::Decide()
{
    co_await WaitWhile([this] { return game_.IsSwitchingState(); }, {});
    co_await WaitUntil(&IsConsentGranted, {});
    co_await WaitUntil([this] { return balancing_.DidApplyConfigDiffPatch() && switches_.IsInitialized() && backend_.IsClientConfigSet(); },
                       {});
    co_await Backend::TakeStep([this] { return GoOn(); }, screens_);
}

Engine::Task<bool> InitializationDecideOnStartingStateSystem::GoOn()
{
    // Starting a lesson is tried first; the switch to the menu happens only if that returns false.
    if (!tutorials_.TryStartIngameTutorial()) game_.SwitchState<MenuState>(GameFacade::Behaviour::ForceDontShow);
    return Engine::CompletedTask(true);
}

bool InitializationDecideOnStartingStateSystem::IsConsentGranted()
{
    using namespace Halvene::Privacy;
    auto* consent = Halvene::Core::GetService<IConsentService>();
    // If there is no consent service, this is true at once, so the start is not held up.
    return !consent || consent->GetConsentStatus(ConsentType::PrivacyPolicy) == ConsentStatus::Granted;
}

}  // namespace Tarnwick::Pellaro::Game

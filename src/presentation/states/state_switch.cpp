// How the main state is switched.
#include "framework/core/core.h"
#include "framework/log/log.h"
#include "presentation/states/loading_window.h"
#include "presentation/states/state_service.h"

#include <utility>

namespace Halvene::States {

using Engine::Task;

namespace {
// Picks the scene that becomes active after loading. With two scenes, index 1 gives the second
// one, -1 keeps the scene that is active now, and 2 logs a warning and falls back to the core
// scene. A state without scenes keeps the active one whatever its index.
std::string SceneToActivate(const StateData& settings)
{
    auto index = settings.activeSceneIndex;
    if (index < 0 || settings.scenes.empty()) return Engine::Scenes::Current().Active().Name();
    if (index < static_cast<int>(settings.scenes.size())) return settings.scenes[index];
    Log::WarningFormat("State '{0}' has no scene {1} that could become the active one.", settings.identifier, index);
    return Core::Scene().Name();
}
}  // namespace

Task<bool> StateService::Switch(Transition transition)
{
    auto& [next, settings, behaviour, releasesScenesFirst, last, isLastUnloaded, unneeded] = transition;
    // The names above refer to members of the transition, so this changes the settings that
    // LoadNext reads later. A forced behaviour sets both flags alike: a window that is forced to
    // show is also hidden at the end.
    if (behaviour != LoadingWindowBehaviour::Default)
        settings.showLoadingWindow = settings.automaticallyHideLoadingWindow = behaviour == LoadingWindowBehaviour::ForceShow;

    isSwitchingState_ = true;
    co_await Turn();
    // Must come before active_ is read, because it leaves the main state there, and that is the
    // state to be left next.
    AbortSubstates();
    last = std::exchange(active_, std::make_shared<CoreTransitionState>());
    stack_.clear();
    auto& progress = progress_.RegisterOperation();
    if (settings.showLoadingWindow) co_await Attempt([&] { return ShowLoadingWindow(transition.IsFirst()); });

    activeStateWillChange_.Raise(last.get(), next.get());
    co_await LeaveLast(transition);
    // The shares add up to 1: 0.3 for leaving, 0.4 for the scenes and 0.3 for preloading. If the
    // old scenes were released first, that update has already taken the first 0.3.
    if (!isLastUnloaded) progress.Advance(0.3f);
    co_await LoadNext(transition);
    if (settings.showLoadingWindow && settings.automaticallyHideLoadingWindow) HideLoadingWindow();
    progress_.UnregisterOperation(progress);

    // Hooks called by MakeActive may request another switch, as the lock is lifted before they
    // run. This object holds that switch back in Turn until this one has ended.
    Change change(*this);
    stack_ = {next};
    current_ = next;
    isSwitchingState_ = false;
    MakeActive(next, last, true);
    co_return true;
}

Task<> StateService::LeaveLast(Transition& transition)
{
    auto& last = transition.last;
    auto& next = transition.next;
    // If the record is gone, the defaults apply: no early release, and the object is not reused.
    auto settings = config_->GetStateData(last->Identifier()).value_or(StateData());
    last->Deactivate(next.get());
    last->Exit(next.get());
    co_await Attempt([&] { return last->ProcessUnload(next.get()); });
    last->scenes_.clear();
    if (transition.releasesScenesFirst || settings.releaseScenesBeforeLoadingNewState) {
        progress_.SetNextSuboperationMagnitude(0.3f);
        co_await scenes_.Update("", settings.clearMemoryImmediately ? NeededScenes::Memory::Free : NeededScenes::Memory::Keep);
        last->Unload();
        transition.isLastUnloaded = true;
    }
    // A reloaded state is also the next one, so it must survive. Any other is erased, so that its
    // next use creates a new object; the transition still holds this one.
    if (settings.reuseInstanceObject || last == next) co_return;
    states_.erase(last->Identifier());
    last->Destroy();
}

Task<> StateService::LoadNext(Transition& transition)
{
    co_await ReleaseUnneeded(transition);
    auto& [next, settings, behaviour, releasesScenesFirst, last, isLastUnloaded, unneeded] = transition;
    // Asked for before the update, so a scene that both states use is needed again by the time
    // unneeded ones are unloaded.
    next->scenes_ = scenes_.Ask(settings.scenes);
    progress_.SetNextSuboperationMagnitude(0.4f);
    co_await scenes_.Update(SceneToActivate(settings));
    if (!isLastUnloaded) last->Unload();
    for (auto& substate : unneeded) {
        substate->Unload();
        substate->Destroy();
    }
    co_await Load(next);
    progress_.SetNextSuboperationMagnitude(0.3f);
    co_await Preload(transition);
}

}  // namespace Halvene::States

// How substates are entered and left.
#include "engine/flows/waits.h"
#include "engine/log/guard.h"
#include "framework/log/log.h"
#include "presentation/states/loading_window.h"
#include "presentation/states/state_service.h"

#include <algorithm>

namespace Halvene::States {

using Engine::CompletedTask;
using Engine::NextFrame;
using Engine::Task;

Task<bool> StateService::EnterSubstate(const std::string& key)
{
    if (IsBusy()) {
        Log::Error("Can't enter substate, because is currently in state switching progress");
        return CompletedTask(false);
    }
    isSwitchingState_ = true;  // refuses requests that the hooks of a new state make
    auto settings = config_->GetSubstateData(key);
    auto substate = settings ? GetInstance(*settings) : nullptr;
    // A substate can be on the stack only once, so a second request is refused while it is there.
    bool isEntered = substate && IsEntered(*substate);
    isSwitchingState_ = substate && !isEntered;
    if (isEntered) Log::WarningFormat("Substate '{0}' is entered already.", key);
    if (!isSwitchingState_) return CompletedTask(false);
    // Each entering has a completion of its own, as the previous one may be complete already. The
    // task is taken before Enter starts, so the caller gets the one that belongs to this entering.
    substate->left_ = {};
    auto left = substate->left_.Task();
    Enter(substate, *settings).Forget();
    return left;
}

Task<> StateService::Enter(std::shared_ptr<SubState> substate, SubStateData settings)
{
    isSwitchingState_ = true;
    co_await Turn();
    if (settings.showLoadingWindow) co_await Attempt([] { return ShowLoadingWindow(); });
    // Leaving a substate does not unload it. One that was preloaded or entered before is therefore
    // entered again without loading.
    if (!substate->HasResourcesLoaded()) {
        substate->scenes_ = scenes_.Ask(settings.scenes);
        co_await scenes_.Update(Engine::Scenes::Current().Active().Name());
        co_await Load(substate);
    }
    if (settings.showLoadingWindow) HideLoadingWindow();

    Change change(*this);
    substate->service_ = this;
    // An ActivitySubstate on top stays there, and the new substate goes beneath it. From {menu,
    // activity} the stack becomes {menu, new, activity}; without an activity, {menu} becomes
    // {menu, new}.
    bool isCovered = dynamic_cast<ActivitySubstate*>(stack_.back().get()) != nullptr;
    stack_.insert(stack_.end() - isCovered, substate);
    auto last = active_;
    if (!isCovered) {
        activeStateWillChange_.Raise(last.get(), substate.get());
        last->Deactivate(substate.get());
    }
    // Requests are accepted again before the hooks run, but the Change above delays them until
    // this method has ended.
    isSwitchingState_ = false;
    // A covered substate is only entered. It is activated when the one above it leaves and
    // Finalize makes it active.
    if (isCovered) substate->Enter(last.get());
    else MakeActive(substate, last, true);
}

bool StateService::IsEntered(const SubState& substate) const
{
    return std::ranges::find(stack_, &substate, &std::shared_ptr<State>::get) != stack_.end();
}

// Turns the reference into a shared pointer, which keeps the object alive while Finalize waits. A
// substate that is no longer on the stack is ignored.
void StateService::Leave(SubState& substate)
{
    auto place = std::ranges::find(stack_, &substate, &std::shared_ptr<State>::get);
    if (place != stack_.end()) Finalize(std::static_pointer_cast<SubState>(*place)).Forget();
}

Task<> StateService::Finalize(std::shared_ptr<SubState> substate)
{
    co_await Turn();
    // Searched for only after the wait, since the stack can change in the meantime.
    auto place = std::ranges::find(stack_, substate);
    if (place == stack_.end()) co_return;  // a switch has already removed it
    if (substate != stack_.back()) Log::Warning("State that is called to leave is not top substate! Make sure it is intended");
    stack_.erase(place);
    auto left = substate->left_;  // a hook may enter it again
    {
        Change change(*this);
        auto below = stack_.back();
        substate->Exit(below.get());
        // If another substate lies on top, the active state does not change, and this one is only
        // exited.
        if (active_ == substate) {
            activeStateWillChange_.Raise(substate.get(), below.get());
            substate->Deactivate(below.get());
            MakeActive(below, substate, false);
        }
    }
    // Completed after the Change has ended, so whoever waits for the substate is not counted as a
    // running hook.
    left.Complete(true);
}

// Goes from the top down, so each substate is told of the one beneath it: with {menu, a, b}, b
// gets a as its next state, then a gets menu. The main state stays on the stack and ends up in
// active_, where Switch picks it up.
void StateService::AbortSubstates()
{
    Change change(*this);
    while (stack_.size() > 1) {
        auto substate = std::static_pointer_cast<SubState>(stack_.back());
        stack_.pop_back();
        auto below = stack_.back();
        Log::InfoFormat("Will abort substate '{0}'", substate->Identifier());
        // The substate is off the stack already, so a Leave called by a listener or hook must not
        // reach the service any more.
        substate->service_ = nullptr;
        substate->WillAbort.Raise(*substate);
        Engine::Guarded([&] { substate->Aborted(); });
        substate->Deactivate(below.get());
        substate->Exit(below.get());
        active_ = below;
        substate->left_.Complete(false);
    }
}

bool StateService::Transition::Keeps(const std::string& substate) const
{
    return std::ranges::find(settings.substatesConfig, substate, &PreloadedSubstateInfo::key) != settings.substatesConfig.end();
}

// Loads the substates that the next state wants preloaded, and at the start also those that stay loaded until the end.
Task<> StateService::Preload(const Transition& transition)
{
    bool isStart = transition.IsFirst() && !isShuttingDown_;
    std::vector<std::shared_ptr<SubState>> wanted;
    // A copy, because creating an instance runs hooks inside the loop, and a changed configuration
    // would invalidate references into the node.
    auto records = config_->ConfigNode().subStates;
    for (auto& settings : records) {
        if (!(isStart && settings.preloadOnApplicationStart) && !transition.Keeps(settings.key)) continue;
        auto substate = GetInstance(settings);
        if (!substate) continue;
        if (!substate->HasResourcesLoaded()) substate->scenes_ = scenes_.Ask(settings.scenes);
        wanted.push_back(std::move(substate));
    }
    // Registered even if nothing is wanted: ending it counts its whole share of the switch as
    // done.
    auto& operation = progress_.RegisterOperation();
    for (auto& substate : wanted) {
        // With four substates each share is 0.25, which is 0.075 of the whole switch, as
        // preloading makes up 0.3 of it. Those that are loaded already count at once.
        float share = 1 / static_cast<float>(wanted.size());
        if (substate->HasResourcesLoaded()) {
            operation.Advance(share);
            continue;
        }
        progress_.SetNextSuboperationMagnitude(share);
        co_await scenes_.Update(Engine::Scenes::Current().Active().Name());
        co_await Load(substate);
    }
    progress_.UnregisterOperation(operation);
}

Task<> StateService::ReleaseUnneeded(Transition& transition)
{
    // Collects first and releases afterwards, because Release erases from this map and would
    // disturb the loop. Substates whose record is gone are collected too, unless the next state
    // keeps them.
    for (auto& [key, substate] : substates_) {
        auto settings = config_->GetSubstateData(key);
        bool isLasting = settings && settings->preloadOnApplicationStart && !isShuttingDown_;
        if (!isLasting && !transition.Keeps(key)) transition.unneeded.push_back(substate);
    }
    for (auto& substate : transition.unneeded) co_await Release(*substate, transition.next.get());
}

// Its scenes are unloaded by the next update.
Task<> StateService::Release(SubState& substate, State* next)
{
    Log::InfoFormat("Unloading substate '{0}'", substate.Identifier());
    // Erased before the wait, so a later request creates a new object. The caller must hold a
    // shared pointer, since the map may have had the last one.
    substates_.erase(substate.Identifier());
    co_await Attempt([&] { return substate.ProcessUnload(next); });
    substate.scenes_.clear();
}

Task<> StateService::UnloadSubstate(std::string key)
{
    auto place = substates_.find(key);
    if (place == substates_.end()) co_return;
    auto substate = place->second;
    // Leave clears service_, so it is called once and the following frames only wait for the
    // substate to go off the stack. Should it be entered again meanwhile, it is asked to leave
    // again.
    while (isSwitchingState_ || changes_ > 0 || IsEntered(*substate)) {
        if (substate->service_) substate->Leave();
        co_await NextFrame{};
    }
    // Other work may have changed the map during those frames, so the old iterator can't be used.
    // The key may even belong to a new object by now, which must stay.
    if (place = substates_.find(key); place == substates_.end() || place->second != substate) co_return;  // already unloaded
    // Held across the waits below, so a switch or a leaving substate that starts meanwhile pauses
    // in Turn until the unloading is done.
    Change change(*this);
    co_await Release(*substate, nullptr);
    co_await scenes_.Update("");
    substate->Unload();
    substate->Destroy();
}

}  // namespace Halvene::States

// A request to show or hide a window, from the queue to the end of the transition.
#pragma once
#include "engine/actions/action.h"

#include <memory>
#include <vector>

namespace Halvene::UI {

enum class CallType { Manual, History };  // requested explicitly; caused by another standard window that shows or hides

// Ends exactly once and then tells all listeners whether it was done. A request that is destroyed before that counts as not done.
class UICallArgs {
public:
    explicit UICallArgs(bool isShow) : isShow(isShow) {}
    UICallArgs(const UICallArgs&) = delete;
    UICallArgs& operator=(const UICallArgs&) = delete;
    ~UICallArgs() { End(); }

    const bool isShow;
    CallType callType = CallType::Manual;
    bool SkipTransition = false;
    bool SkipQueue = false;
    bool ClearHistoryWhenShown = false;  // the shown standard window becomes the only one in the history
    bool TriggerHierarchyEvents = true;  // hiding a standard window brings back the one before it

    bool isDone = false;  // what the listeners will be told
    bool IsOver() const { return isOver_; }
    void WhenOver(Engine::Action<void(bool)> listener) { listeners_.push_back(std::move(listener)); }
    void End();

private:
    bool isOver_ = false;
    std::vector<Engine::Action<void(bool)>> listeners_;
};

using UICall = std::shared_ptr<UICallArgs>;

}  // namespace Halvene::UI

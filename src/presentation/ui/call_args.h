// A request to show or to hide a window, on its way through the queue and the transition.
#pragma once
#include "engine/actions/action.h"

#include <memory>
#include <vector>

namespace Halvene::UI {

enum class CallType { Manual, History };  // somebody asked for it; it follows from another standard window's coming or going

// It ends once, and then tells everybody who waits whether it was done. A request that nobody holds any more was not.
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
    bool ClearHistoryWhenShown = false;  // a standard window that is shown with it becomes the history's only one
    bool TriggerHierarchyEvents = true;  // a standard window that is hidden with it brings the one before it back

    bool isDone = false;  // what those who wait will hear
    bool IsOver() const { return isOver_; }
    void WhenOver(Engine::Action<void(bool)> listener) { listeners_.push_back(std::move(listener)); }
    void End();

private:
    bool isOver_ = false;
    std::vector<Engine::Action<void(bool)>> listeners_;
};

using UICall = std::shared_ptr<UICallArgs>;

}  // namespace Halvene::UI

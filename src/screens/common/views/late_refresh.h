#pragma once
#include "engine/objects/object.h"

#include <utility>

namespace Tarnwick::Pellaro::UI {

// Base of what shows much that changes together: one answer of a rule changes amounts, cards and levels one after the other. It follows
// them once, later in the frame.
class LateRefresh : public Engine::Component {
public:
    void OnLateUpdate() final
    {
        if (std::exchange(isDue_, false)) Refresh();
    }

protected:
    virtual void Refresh() = 0;
    void RefreshLater() { isDue_ = true; }

private:
    bool isDue_ = false;
};

}  // namespace Tarnwick::Pellaro::UI

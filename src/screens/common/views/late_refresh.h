#pragma once
#include "engine/objects/object.h"

#include <utility>

namespace Tarnwick::Pellaro::UI {

// Base of components that show several things that change together: one call of a rule changes amounts, cards and levels one after the
// other. They refresh once, later in the frame.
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

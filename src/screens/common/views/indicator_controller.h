#pragma once
#include "screens/common/views/indicator_view.h"
#include "screens/common/views/late_refresh.h"

namespace Tarnwick::Pellaro::UI {

// Base of the components that decide when the dot on their object shows.
class IndicatorController : public LateRefresh {
public:
    void OnEnabled() final
    {
        Watch();
        Refresh();
    }
    void OnDisabled() final { watched_.End(); }

protected:
    virtual void Watch() = 0;  // calls RefreshOn for everything that may change the result
    template <class Observable> void RefreshOn(Observable& happening)
    {
        happening.Subscribe({watched_, this, &IndicatorController::RefreshLater}, false);
    }
    IndicatorView& View() const { return GetObject().Get<IndicatorView>(); }

    Engine::Subscriptions watched_;
};

}  // namespace Tarnwick::Pellaro::UI

#pragma once
#include "screens/menu/indicators/indicator_view.h"

namespace Tarnwick::Pellaro::UI {

// Base of what knows when the dot on its object is there.
class IndicatorController : public Engine::Component {
public:
    void OnEnabled() final
    {
        Watch();
        Refresh();
    }
    void OnLateUpdate() final
    {
        if (std::exchange(isDue_, false)) Refresh();
    }
    void OnDisabled() final { watched_.End(); }

protected:
    virtual void Watch() = 0;  // says with RefreshOn what may change the answer
    virtual void Refresh() = 0;

    // Later in the frame: one answer of a rule changes amounts, cards and levels one after the other.
    template <class Observable> void RefreshOn(Observable& happening)
    {
        happening.Subscribe({watched_, this, &IndicatorController::Ask}, false);
    }
    IndicatorView& View() const { return *GetObject().Find<IndicatorView>(); }

    Engine::Subscriptions watched_;

private:
    void Ask() { isDue_ = true; }

    bool isDue_ = false;
};

}  // namespace Tarnwick::Pellaro::UI

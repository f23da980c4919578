#pragma once
#include "screens/common/ui_facade.h"

namespace Tarnwick::Pellaro::UI {

// On a window whose showing counts as a view of a screen.
class UiWindowAnalytics final : public Engine::Component {
public:
    void Inject(UiFacade& ui) { ui_ = &ui; }
    void OnCreated() override
    {
        auto* window = GetObject().Find<Halvene::UI::Window>();
        if (!window) return;
        window->Shown.Subscribe({this, &UiWindowAnalytics::Report});
        if (window->IsVisible()) Report();
    }
    FIELDS(UiWindowAnalytics)

private:
    void Report() { ui_->FireWindowAnalyticShown(GetObject().Find<Halvene::UI::Window>()->Key()); }

    UiFacade* ui_ = nullptr;
};

}  // namespace Tarnwick::Pellaro::UI

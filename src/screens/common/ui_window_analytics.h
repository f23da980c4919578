#pragma once
#include "screens/common/ui_facade.h"

namespace Tarnwick::Pellaro::UI {

// Marks a window that counts as a screen view when it shows.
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
    void Report() { ui_->FireWindowAnalyticShown(GetObject().Get<Halvene::UI::Window>().Key()); }

    UiFacade* ui_ = nullptr;
};

}  // namespace Tarnwick::Pellaro::UI

/*
 * Declares the row that KioskWindow fills its lists with. Inject must come before Setup, which
 * asks the kiosk for the price.
 */
#pragma once
#include "debug/kiosk/kiosk_facade.h"
#include "engine/flows/latest_flow.h"
#include "screens/common/buttons/price_button_controller.h"
#include "screens/common/ui_facade.h"
#include "screens/common/windows.h"

namespace Tarnwick::Pellaro::Kiosk {

// A row in the kiosk's lists: a snack and its price. Rows are reused, so Setup sets everything.
class SnackRow final : public Engine::Component {
public:
    void Inject(KioskFacade& kiosk, UI::UiFacade& ui)
    {
        kiosk_ = &kiosk;
        ui_ = &ui;
    }
    // Joined here and not in Setup, which runs again at each reuse and would join once more.
    void OnCreated() override { _buyButton->OnClicked().Join({this, &SnackRow::Buy}); }
    void Setup(const Snack& snack);

private:
    void Buy();
    Engine::Task<> AskAndBuy(Snack snack);

    KioskFacade* kiosk_ = nullptr;
    UI::UiFacade* ui_ = nullptr;
    // A copy, since a delivery reorders the catalogue's vectors and a reference into them would
    // then show another snack.
    Snack snack_;
    Engine::LatestFlow purchase_;

    Engine::Handle<Engine::Image> _icon;
    Engine::Handle<UI::Label> _nameText;
    Engine::Handle<UI::Label> _detailsText;
    Engine::Handle<UI::PriceButtonController> _buyButton;

public:
    FIELDS(SnackRow, _icon, _nameText, _detailsText, _buyButton)
};

}  // namespace Tarnwick::Pellaro::Kiosk

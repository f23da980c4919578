// The sample screen: it has what most screens need and is written as all of them are. Copy from here.
//
//     ./play --show Samples/Kiosk
#pragma once
#include "debug/kiosk/snack_row.h"
#include "screens/common/views/counting_number.h"
#include "screens/common/views/timer_view.h"
#include "screens/common/windows.h"
#include "toolkit/view_pools/view_pool_handler.h"

namespace Tarnwick::Pellaro::Kiosk {

class KioskWindow final : public UI::StandardWindow {
public:
    void Inject(KioskFacade& kiosk, ViewPoolFacade& pools)
    {
        kiosk_ = &kiosk;
        food_.emplace(pools, *_snackTemplate, *_food);
        drinks_.emplace(pools, *_snackTemplate, *_drinks);
    }

private:
    void Initialize() override { _closeButton->OnClicked().Join({this, &KioskWindow::Hide}); }
    void OnWillShow() override;
    void OnWillHide() override { shown_.End(); }
    void FillShelves();

    KioskFacade* kiosk_ = nullptr;
    std::optional<ViewPoolHandler<SnackRow>> food_, drinks_;
    Engine::Subscriptions shown_;  // what it follows while it is shown

    Engine::Handle<ButtonController> _closeButton;
    Engine::Handle<UI::CountingNumber> _coins;
    Engine::Handle<UI::TimerView> _deliveryTimer;
    Engine::Handle<SnackRow> _snackTemplate;
    Engine::Handle<Engine::Object> _food;
    Engine::Handle<Engine::Object> _drinks;

public:
    FIELDS_OF(StandardWindow, KioskWindow, _closeButton, _coins, _deliveryTimer, _snackTemplate, _food, _drinks)
};

}  // namespace Tarnwick::Pellaro::Kiosk

#pragma once
#include "meta/economy/energy/energy_facade.h"
#include "screens/common/views/timer_view.h"
#include "screens/menu/hud/hud_currency_display_controller.h"

namespace Tarnwick::Pellaro::UI {

// Energy is also restored over time. While some is missing, this shows when the next unit arrives, and offers a refill.
class EnergyHudDisplayController final : public HudCurrencyDisplayController {
public:
    void Inject(const Inventory::InventoryFacade& inventory, Shop::ShopFacade& shop, UiFacade& ui, const Energy::EnergyFacade& energy);

    void OnEnabled() override;
    void OnDisabled() override;

private:
    int Amount() const override;
    void Refresh() override;
    void ShowWhatIsMissing();
    void HandleClick() override;

    const Energy::EnergyFacade* energy_ = nullptr;
    Engine::Tween nextRefresh_;

    Engine::Handle<Engine::Object> _timerContainer;
    Engine::Handle<TimerView> _timerView;

public:
    FIELDS_OF(HudCurrencyDisplayController, EnergyHudDisplayController, _timerContainer, _timerView)
};

}  // namespace Tarnwick::Pellaro::UI

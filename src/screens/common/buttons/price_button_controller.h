#pragma once
#include "meta/economy/inventory/inventory_facade.h"
#include "presentation/localization/label.h"
#include "toolkit/canvas/button_controller.h"
#include "toolkit/screens/screens.h"

namespace Tarnwick::Pellaro::UI {

// A button that shows a price. If the player cannot afford it, the button refuses and says what is missing.
class PriceButtonController : public ButtonController {
public:
    void Inject(Engine::Optional<Inventory::InventoryFacade> inventory, Engine::Optional<IScreens> screens);

    void SetupPrice(const Inventory::Price& price) { SetupPrice(price, std::to_string(price.Amount)); }
    void SetupPriceWithCurrentAmount(const Inventory::Price& price, int currentAmount)  // "3/10"
    {
        SetupPrice(price, std::to_string(currentAmount) + "/" + std::to_string(price.Amount));
    }
    bool IsInteractable() const override { return ButtonController::IsInteractable() && CanPay(); }

private:
    void SetupPrice(const Inventory::Price& price, const std::string& amount);
    bool CanPay() const { return !item_ || item_->Amount() >= price_; }
    void ShowWhetherEnough();
    void Refuse() override;

    Inventory::InventoryFacade* inventory_ = nullptr;  // null if no scene provides it
    IScreens* screens_ = nullptr;
    Inventory::InventoryItemFacade* item_ = nullptr;  // what the player pays with; null if it costs a video or nothing
    int price_ = 0;
    Engine::Subscriptions priced_;

    Engine::Handle<Engine::Image> _currencyIconImage;
    Engine::Handle<Halvene::UI::Label> _amountText;
    bool _setTextFreeForZeroAmount = false;
    bool _showImageForZeroAmount = true;
    bool _showNotEnoughText = true;

public:
    FIELDS_OF(ButtonController, PriceButtonController, _currencyIconImage, _amountText, _setTextFreeForZeroAmount, _showImageForZeroAmount,
              _showNotEnoughText)
};

}  // namespace Tarnwick::Pellaro::UI

/*
 * Shows a price and keeps the button's look in step with what the player owns. Without an item to
 * pay with, the price counts as affordable.
 */
#include "screens/common/buttons/price_button_controller.h"

namespace Tarnwick::Pellaro::UI {

void PriceButtonController::Inject(Engine::Optional<Inventory::InventoryFacade> inventory, Engine::Optional<IScreens> screens)
{
    inventory_ = inventory ? &*inventory : nullptr;
    screens_ = screens ? &*screens : nullptr;
}

void PriceButtonController::SetupPrice(const Inventory::Price& price, const std::string& amount)
{
    _currencyIconImage->SetSprite(price.Icon);
    _currencyIconImage->GetObject().SetActive(price.Amount > 0 || _showImageForZeroAmount);
    if (price.Amount == 0 && _setTextFreeForZeroAmount) _amountText->SetText("FREE");
    else _amountText->SetTextDirectly(amount);

    // The former item is dropped before the price changes, so its updates cannot redraw this
    // button.
    priced_.End();
    price_ = price.Amount;
    item_ = inventory_ && price.IsValid() ? inventory_->TryGetInventoryItem(price.ItemId) : nullptr;
    if (item_) item_->Quantity().Qty().Subscribe({priced_, this, &PriceButtonController::ShowWhetherEnough});
    // Needed for the first display, since the subscription is made without a call and there may be
    // no item.
    ShowWhetherEnough();
}

void PriceButtonController::ShowWhetherEnough()
{
    ShowState();
    Play(CanPay() ? "Enough" : "TooHigh");
}

void PriceButtonController::Refuse()
{
    // CanPay is true without an item, so item_ is not null when its text is read.
    std::string missing = _showNotEnoughText && !CanPay() ? item_->Settings().NotEnoughText : "";
    ButtonController::Refuse();
    if (!missing.empty() && screens_) screens_->ShowTooltipText(missing);
}

}  // namespace Tarnwick::Pellaro::UI

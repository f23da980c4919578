/*
 * Shows a snack and sells it: a tap starts a flow that asks for confirmation, has the kiosk take
 * the coins and reports the outcome in a tooltip.
 */
#include "debug/kiosk/snack_row.h"

#include "screens/common/popups/confirm_window.h"

namespace Tarnwick::Pellaro::Kiosk {

void SnackRow::Setup(const Snack& snack)
{
    snack_ = snack;
    _icon->SetSprite(snack.Icon);
    _nameText->SetText(snack.Name);
    _detailsText->SetText(snack.Details);
    _buyButton->SetupPrice(kiosk_->PriceOf(snack));
}

void SnackRow::Buy()
{
    if (!purchase_.IsRunning()) purchase_.Start(this, &SnackRow::AskAndBuy, snack_);  // two taps are one purchase
}

// Takes the snack by value, because the row may be set up for another one while the player is
// deciding.
Engine::Task<> SnackRow::AskAndBuy(Snack snack)
{
    bool wants = co_await ui_->ShowWindowAsync<UI::ConfirmWindow>(
        {.Title = snack.Name, .Message = snack.Details, .ConfirmText = "Yes, please", .RejectText = "No, thanks"});
    if (!wants) co_return;
    bool isSold = co_await kiosk_->Buy(snack);
    ui_->ShowTooltipText(isSold ? "Enjoy it!" : "Not enough coins!");  // they may have been spent meanwhile
}

}  // namespace Tarnwick::Pellaro::Kiosk

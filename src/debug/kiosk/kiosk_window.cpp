/*
 * Follows the coins and the deliveries while the window is shown. Both subscriptions belong to
 * shown_, which ends on hiding; a delivery resets the timer and refills both lists.
 */
#include "debug/kiosk/kiosk_window.h"

namespace Tarnwick::Pellaro::Kiosk {

void KioskWindow::OnWillShow()
{
    kiosk_->ShownCoins().Subscribe({shown_, _coins.Get(), &UI::CountingNumber::CountTo}, withCall);
    kiosk_->OnDelivery().Subscribe({shown_, this, &KioskWindow::FillShelves}, withCall);
}

void KioskWindow::FillShelves()
{
    _deliveryTimer->SetupLeftTicks(kiosk_->TicksUntilDelivery());
    food_->Fill(kiosk_->Food(), &SnackRow::Setup);
    drinks_->Fill(kiosk_->Drinks(), &SnackRow::Setup);
}

}  // namespace Tarnwick::Pellaro::Kiosk

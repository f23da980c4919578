/*
 * Fills the refill popup and runs the refill behind its confirm button. Setup works out how many
 * uses are left today and locks the button at zero, which turns further clicks into a tooltip.
 */
#include "screens/menu/energy_refill_window.h"

#include <algorithm>

namespace Tarnwick::Pellaro::UI {

void EnergyRefillWindow::Initialize()
{
    _confirmButton->OnClicked().Join({this, &EnergyRefillWindow::Refill});
    _confirmButton->OnNotInteractableClicked().Join({this, &EnergyRefillWindow::TellThatAllAreUsed});
    _cancelButton->OnClicked().Join({this, &EnergyRefillWindow::Hide});
    _backgroundButton->clicked.Join({this, &EnergyRefillWindow::Hide});
}

void EnergyRefillWindow::Setup()
{
    auto settings = balancing_->GetBalancing<GeneralSettingsProvider>();
    // With a maximum of 5, 3 uses leave 2; 6 uses would give -1, which is shown as 0.
    int left = std::max(0, settings->EnergyRecoveryForRvMaxDailyUses - energy_->CountUsagesInCurrentDay());
    _refillAmountText->SetText("{0}", settings->EnergyRecoveryForRv);
    _usagesLeftText->SetText("Remaining today: <color=green>{0}</color>", left);
    _confirmButton->SetInteractable(left > 0);
}

Engine::Task<> EnergyRefillWindow::TryRefill()
{
    // A refill that did not happen leaves the window open, so the player can try again or cancel.
    if (!co_await energy_->TryRefillForRv()) co_return;
    Hide().Forget();
    ui_->ShowTooltipText("Energy restored!");
}

}  // namespace Tarnwick::Pellaro::UI

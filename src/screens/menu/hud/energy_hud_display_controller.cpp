/*
 * Extends the currency counter for energy with a maximum, a countdown and a way to the refill
 * window. Every Refresh, whether from a changed quantity, a change of focus or the timer, ends in
 * ShowWhatIsMissing, which schedules the next one, so the display keeps itself going until
 * OnDisabled.
 */
#include "screens/menu/hud/energy_hud_display_controller.h"

#include "engine/window/application.h"
#include "screens/menu/energy_refill_window.h"

namespace Tarnwick::Pellaro::UI {

void EnergyHudDisplayController::Inject(const Inventory::InventoryFacade& inventory, Shop::ShopFacade& shop, UiFacade& ui,
                                        const Energy::EnergyFacade& energy)
{
    HudCurrencyDisplayController::Inject(inventory, shop, ui);
    energy_ = &energy;
}

void EnergyHudDisplayController::OnEnabled()
{
    // The doubled braces survive as a placeholder: a maximum of 30 gives "{0}/30". This comes
    // first because the base class shows the number at once.
    Number().SetFormat(fmt::format("{{0}}/{}", energy_->GetEnergyUpdateData().EnergyData.MaxEnergy));
    HudCurrencyDisplayController::OnEnabled();
    Engine::Application::Current().focusChanged.Join({shown_, [this](bool) { Refresh(); }});
    ShowWhatIsMissing();
}

void EnergyHudDisplayController::OnDisabled()
{
    HudCurrencyDisplayController::OnDisabled();
    nextRefresh_.Kill();
}

int EnergyHudDisplayController::Amount() const
{
    auto& quantity = item_->Quantity();
    // Takes off what is still held back: an amount of 12 with 10 owned and 7 visible shows 9.
    return energy_->GetEnergyUpdateData().Amount - quantity.QtyValue() + quantity.VisualQty().Value();
}

void EnergyHudDisplayController::Refresh()
{
    HudCurrencyDisplayController::Refresh();
    ShowWhatIsMissing();
}

void EnergyHudDisplayController::ShowWhatIsMissing()
{
    auto energy = energy_->GetEnergyUpdateData().EnergyData;
    bool isMissing = Amount() < energy.MaxEnergy;
    _timerContainer->SetActive(isMissing);
    _moreButton->GetObject().SetActive(isMissing);
    if (isMissing) _timerView->SetupLeftTicks(energy.TicksLeftForNextRestore);
    // Several events lead here, so the pending call is dropped first; otherwise each would start a
    // chain of its own.
    nextRefresh_.Kill();
    float seconds = static_cast<float>(energy.TicksLeftForNextRestore / Engine::ticksPerSecond) + 1.1f;  // it has arrived by then
    nextRefresh_ = Engine::CallAfter(*this, seconds, {this, &EnergyHudDisplayController::Refresh}).Unscaled();
}

void EnergyHudDisplayController::HandleClick() { ui_->ShowWindow<EnergyRefillWindow>(); }

}  // namespace Tarnwick::Pellaro::UI

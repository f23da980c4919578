/*
 * A popup that offers energy and keeps its numbers current while it is open. Each showing
 * subscribes Setup to restored energy and hiding ends that, while the buttons are joined in
 * Initialize. A confirming click goes through Refill to the TryRefill task.
 */
#pragma once
#include "meta/economy/energy/energy_facade.h"
#include "screens/common/ui_facade.h"
#include "screens/common/windows.h"
#include "toolkit/canvas/button_controller.h"

namespace Tarnwick::Pellaro::UI {

// Offers energy for a video, a few times a day.
class EnergyRefillWindow final : public ModalWindow {
public:
    void Inject(UiFacade& ui, Energy::EnergyFacade& energy, const BalancingFacade& balancing)
    {
        ui_ = &ui;
        energy_ = &energy;
        balancing_ = &balancing;
    }

private:
    void Initialize() override;
    // withCall also runs Setup at the moment of showing; without it the texts and the button would
    // keep the state of the last showing.
    void OnWillShow() override { energy_->OnEnergyRestored().Subscribe({shown_, this, &EnergyRefillWindow::Setup}, withCall); }
    void OnWillHide() override { shown_.End(); }
    void Setup();
    // A click handler cannot await, so the task is started here and runs on by itself.
    void Refill() { TryRefill().Forget(); }
    Engine::Task<> TryRefill();
    void TellThatAllAreUsed() { ui_->ShowTooltipText("Today's attempts used up!"); }

    UiFacade* ui_ = nullptr;
    Energy::EnergyFacade* energy_ = nullptr;
    const BalancingFacade* balancing_ = nullptr;
    Engine::Subscriptions shown_;

    Engine::Handle<ButtonController> _confirmButton;
    Engine::Handle<ButtonController> _cancelButton;
    Engine::Handle<Engine::Button> _backgroundButton;
    Engine::Handle<Label> _refillAmountText;
    Engine::Handle<Label> _usagesLeftText;

public:
    FIELDS_OF(ModalWindow, EnergyRefillWindow, _confirmButton, _cancelButton, _backgroundButton, _refillAmountText, _usagesLeftText)
};

}  // namespace Tarnwick::Pellaro::UI

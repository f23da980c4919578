/*
 * Turns taps on a button into a stronger shot and closes itself when the shot is over. The opener
 * passes a property through SetParameters and each tap adds to it, while the text shown comes from
 * the facade's own bonus and not from the tap.
 */
#pragma once
#include "engine/canvas/controls/button.h"
#include "match/kicks/super_shot/super_shots_facade.h"
#include "match/show/figures/effects/super_shot_charge_view.h"
#include "presentation/localization/label.h"
#include "screens/common/windows.h"
#include "toolkit/effects/vfx_effect.h"

namespace Tarnwick::Pellaro::UI {

struct SuperShotWindowParameters {
    // Borrowed: the window writes to it but does not own it, so its owner must keep it alive while
    // taps can arrive.
    ObservableProperty<float>* SuperShotClicks = nullptr;  // factor for the damage
    float PerClickBonus = 0;
};

// While time stands still, every tap makes the player's super shot stronger.
class SuperShotWindow final : public ModalWindow, public IWindowWithParameters<SuperShotWindowParameters> {
public:
    void Inject(Ingame::SuperShotsFacade& superShots) { superShots_ = &superShots; }
    void SetParameters(const SuperShotWindowParameters& parameters) override { parameters_ = parameters; }

private:
    void Initialize() override { _tapButton->clicked.Join({this, &SuperShotWindow::HandleClick}); }
    void OnWillShow() override
    {
        // ShowPower has no other caller, so withCall is what fills in the text before the first
        // tap.
        superShots_->SuperShotClicksBonus().Subscribe({shown_, this, &SuperShotWindow::ShowPower}, withCall);
        superShots_->IsPerforming().Subscribe({shown_, this, &SuperShotWindow::HandlePerforming}, withCall);
    }
    void OnWillHide() override { shown_.End(); }
    void ShowPower(const float& bonus) { _power->SetTextDirectly(Ingame::SuperShotChargeView::GetPowerText(bonus)); }
    void HandlePerforming(const bool& isPerforming)
    {
        if (!isPerforming) Hide().Forget();
    }
    void HandleClick()
    {
        // The bonus adds up rather than compounding: from 1.0 with a bonus of 0.05, three taps
        // give 1.15. SetParameters must have supplied the property by now.
        parameters_.SuperShotClicks->SetValue(parameters_.SuperShotClicks->Value() + parameters_.PerClickBonus);
        _tapEffect->Show();
    }

    Ingame::SuperShotsFacade* superShots_ = nullptr;
    SuperShotWindowParameters parameters_;
    Engine::Subscriptions shown_;

    Engine::Handle<Engine::Button> _tapButton;
    Engine::Handle<VfxEffect> _tapEffect;
    Engine::Handle<Halvene::UI::Label> _power;

public:
    FIELDS_OF(ModalWindow, SuperShotWindow, _tapButton, _tapEffect, _power)
};

}  // namespace Tarnwick::Pellaro::UI

#pragma once
#include "engine/flows/latest_flow.h"
#include "meta/player/talents/talents_facade.h"
#include "screens/common/buttons/price_button_controller.h"
#include "screens/common/ui_facade.h"

namespace Tarnwick::Pellaro::UI {

using Halvene::UI::Label;

// A panel next to a perk that tells what it does and costs. A touch anywhere else closes it.
class PerkDetailsController final : public Engine::Component {
public:
    void Inject(UiFacade& ui, Talents::TalentsFacade& talents)
    {
        ui_ = &ui;
        talents_ = &talents;
    }

    // Opens at `height` in the column of perks, but within `room`, the space between the menu's bars.
    void Show(const Talents::PerkFacade& perk, float height, const Engine::RectTransform& room);
    void Hide() { GetObject().SetActive(false); }
    void SetBgCloseLocked(bool isLocked) { isBgCloseLocked_ = isLocked; }  // while locked, only buying closes it
    IReadOnlyObservableEvent<>& OnShown() const { return onShown_; }

    void OnCreated() override { _buyButton->OnClicked().Join({this, &PerkDetailsController::Buy}); }
    void OnUpdate() override;

private:
    void Buy()
    {
        if (!buying_.IsRunning()) buying_.Start(this, &PerkDetailsController::UnlockPerk);
    }
    Engine::Task<> UnlockPerk();
    void KeepWithin(const Engine::RectTransform& room);

    UiFacade* ui_ = nullptr;
    Talents::TalentsFacade* talents_ = nullptr;
    const Talents::PerkFacade* perk_ = nullptr;
    bool isBgCloseLocked_ = false;
    Engine::LatestFlow buying_;
    ObservableEvent<> onShown_;

    Engine::Handle<Engine::RectTransform> _panel;
    Engine::Handle<Engine::RectTransform> _tip;  // the panel's tip, which points to the perk
    Engine::Handle<Label> _titleText;
    Engine::Handle<Label> _descriptionText;
    Engine::Handle<PriceButtonController> _buyButton;
    Engine::Handle<Engine::Object> _unlockedPart;
    Engine::Handle<Engine::Object> _notAllowedToUnlockInfo;

public:
    FIELDS(PerkDetailsController, _panel, _tip, _titleText, _descriptionText, _buyButton, _unlockedPart, _notAllowedToUnlockInfo)
};

}  // namespace Tarnwick::Pellaro::UI

#pragma once
#include "screens/common/ui_facade.h"
#include "screens/talents/perk_details_controller.h"
#include "screens/talents/talents_controller.h"

namespace Tarnwick::Pellaro::UI {

// All perks, at equal distances. A tap on one opens its details, where it can be bought.
class PerksController final : public TalentsController {
public:
    void Inject(UiFacade& ui, const Talents::TalentsFacade& talents, const Player::PlayerFacade& player,
                const Inventory::InventoryFacade& inventory)
    {
        TalentsController::Inject(talents, player, inventory);
        ui_ = &ui;
    }

    void Setup(float spacing);
    TalentSlotController* FindLatestPerk() const;  // of those that the hero has learned; null without any
    PerkDetailsController& Details() const { return *_details; }

    void OnEnabled() override
    {
        _details->Hide();
        TalentsController::OnEnabled();
    }

private:
    void HandleClick(const Talents::PerkFacade& perk, TalentSlotController& slot);

    UiFacade* ui_ = nullptr;

    Engine::Handle<PerkDetailsController> _details;
    Engine::Handle<Engine::RectTransform> _room;  // for the details

public:
    FIELDS_OF(TalentsController, PerksController, _details, _room)
};

}  // namespace Tarnwick::Pellaro::UI

/*
 * Lights a dot when the next locked perk or skill can be unlocked. Watch names the changes that
 * may alter the answer, and the base class gathers them into one Refresh late in the frame.
 */
#pragma once
#include "meta/player/talents/talents_facade.h"
#include "screens/common/views/indicator_controller.h"

namespace Tarnwick::Pellaro::UI {

// Shows when the hero can learn something.
class IndicatorTalentsController final : public IndicatorController {
public:
    void Inject(const Inventory::InventoryFacade& inventory, const Player::PlayerFacade& player, const Talents::TalentsFacade& talents)
    {
        inventory_ = &inventory;
        player_ = &player;
        talents_ = &talents;
    }

private:
    void Watch() override
    {
        RefreshOn(inventory_->OnChanged());
        RefreshOn(player_->Level().Qty());
        RefreshOn(talents_->OnTalentUnlocked());
    }
    void Refresh() override
    {
        // Until talents as a whole are unlocked the dot is off, whatever the player could afford.
        if (talents_->AreTalentsUnlocked())
            View().SetAnimated(CanLearn(talents_->TryGetFirstLockedPerk()) || CanLearn(talents_->TryGetFirstLockedSkill()));
        else View().SetInstant(false);
    }
    // A null next means there is no candidate, which counts as nothing to learn.
    bool CanLearn(const Talents::TalentFacade* next) const { return next && talents_->CanBeUnlocked(*next); }

    const Inventory::InventoryFacade* inventory_ = nullptr;
    const Player::PlayerFacade* player_ = nullptr;
    const Talents::TalentsFacade* talents_ = nullptr;

public:
    FIELDS(IndicatorTalentsController)
};

}  // namespace Tarnwick::Pellaro::UI

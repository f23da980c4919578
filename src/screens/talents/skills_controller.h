#pragma once
#include "screens/common/ui_facade.h"
#include "screens/talents/level_heights.h"
#include "screens/talents/talents_controller.h"

namespace Tarnwick::Pellaro::UI {

// All skills, each next to the last perk of its level. A tap opens the details of the next skill, and of those that the hero has.
class SkillsController final : public TalentsController {
public:
    void Inject(UiFacade& ui, const Talents::TalentsFacade& talents, const Player::PlayerFacade& player,
                const Inventory::InventoryFacade& inventory)
    {
        TalentsController::Inject(talents, player, inventory);
        ui_ = &ui;
    }

    void Setup(const LevelHeights& levels);

private:
    void HandleClick(const Talents::SkillFacade& skill, TalentSlotController& slot);

    UiFacade* ui_ = nullptr;

public:
    FIELDS_OF(TalentsController, SkillsController)
};

}  // namespace Tarnwick::Pellaro::UI

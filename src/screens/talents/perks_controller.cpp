/*
 * Stacks a slot for each perk and opens the details on a tap, or refuses if the required level is
 * missing.
 */
#include "screens/talents/perks_controller.h"

namespace Tarnwick::Pellaro::UI {

void PerksController::Setup(float spacing)
{
    float height = 0;
    for (auto& perk : talents_->AllPerks()) {
        // Passes on the old height and then raises it: spacing 100 gives 0, 100, 200.
        auto& slot = AddSlot(perk, std::exchange(height, height + spacing));
        slot.SetupBonus(perk.BonusAmount());
        // Holds references, so the perk and the slot must outlive this connection.
        slot.OnClicked().Join({clicks_, [this, &perk, &slot] { HandleClick(perk, slot); }});
    }
    PlaceProgressBar();
}

TalentSlotController* PerksController::FindLatestPerk() const
{
    TalentSlotController* latest = nullptr;
    for (auto& perk : talents_->AllPerks())
        if (perk.IsUnlocked().Value()) latest = FindSlot(perk);
    return latest;
}

void PerksController::HandleClick(const Talents::PerkFacade& perk, TalentSlotController& slot)
{
    if (talents_->IsRequiredLevelReached(perk)) return _details->Show(perk, slot.Height(), *_room);
    slot.ShowRefusal();
    ui_->ShowTooltipText("Reach required level");
}

}  // namespace Tarnwick::Pellaro::UI

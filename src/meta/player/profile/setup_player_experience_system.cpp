/*
 * Recomputes the experience bar when the visible experience or the list of pending level-ups
 * changes. Without an experience item nothing is subscribed, and the bar keeps its default.
 */
#include "meta/player/profile/setup_player_experience_system.h"

#include "data/records/inventory/inventory_user_data.h"
#include "toolkit/observable/set_safely.h"

namespace Tarnwick::Pellaro::Player {

void SetupPlayerExperienceSystem::Initialize()
{
    auto* item = inventory_.TryGetInventoryItem(BackendModel::Inventory::InventoryConstants::PlayerExpId);
    if (!item) return;
    experience_ = &item->Quantity();
    model_.PendingLevelUps.SubscribeAdd({this, &SetupPlayerExperienceSystem::Show});
    model_.PendingLevelUps.SubscribeRemove({this, &SetupPlayerExperienceSystem::Show});
    // Comes after experience_ is set, because Show reads it and withCall runs Show at once.
    experience_->VisualQty().Subscribe({this, &SetupPlayerExperienceSystem::Show}, withCall);
}

void SetupPlayerExperienceSystem::Show()
{
    bool isPending = model_.PendingLevelUps.Count() > 0;
    int needed = GetExpForLevelUp(isPending ? model_.PendingLevelUps[0].PendingLevel : model_.Level.QtyValue());
    // A waiting level-up stops the bar one short of full: with 100 needed, 30 locked shows 70 and
    // none locked shows 99.
    int shown = isPending ? std::min(needed - experience_->GetLockedValue(), needed - 1) : experience_->VisualQty().Value();
    // More may be locked than the level needs: 130 locked of 100 would give -30, so the bar stays
    // at 0.
    SetSafely(model_.DisplayExperience, {std::max(shown, 0), needed});
}

int SetupPlayerExperienceSystem::GetExpForLevelUp(int level) const
{
    auto& levels = balancing_.Data();
    auto row = std::ranges::find(levels, level, &BackendModel::Player::PlayerBalancingData::Level);
    return (row == levels.end() ? levels.back() : *row).ExpToLevelUp;
}

}  // namespace Tarnwick::Pellaro::Player

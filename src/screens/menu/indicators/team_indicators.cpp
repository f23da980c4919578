/*
 * Runs two dots about cards that share their triggers and CanTrain: one looks through all cards,
 * the other at the single card of its item controller. Both tell ShowWhy whether training is the
 * reason, then light up for training or a free place.
 */
#include "screens/menu/indicators/team_indicators.h"

#include <algorithm>
#include <ranges>

namespace Tarnwick::Pellaro::UI {

using Characters::CharacterItem;

void CardIndicatorController::Inject(const Inventory::InventoryFacade& inventory, const Characters::CharactersFacade& characters,
                                     const Team::TeamFacade& team)
{
    inventory_ = &inventory;
    characters_ = &characters;
    team_ = &team;
}

void CardIndicatorController::Watch()
{
    RefreshOn(inventory_->OnChanged());
    RefreshOn(team_->OnSlotsContentChanged());
    RefreshOn(characters_->OnNewItemCreated());
    RefreshOn(characters_->OnCharacterUpgraded());
    RefreshOn(characters_->OnItemsMerged());
}

bool CardIndicatorController::CanTrain(const CharacterItem& card) const
{
    // The card is dereferenced, so it must not be empty. Only cards in the team count for
    // training.
    return team_->IsCharacterItemAssignedInTeam(*card) && characters_->CanUpgrade(*card);
}

void IndicatorTeamController::Refresh()
{
    auto cards = std::views::values(characters_->AllCharacterItems());
    bool canTrain = std::ranges::any_of(cards, [this](auto& card) { return CanTrain(card); });
    ShowWhy(canTrain);
    // HasFreePlace is asked only when no card can be trained.
    View().SetAnimated(canTrain || std::ranges::any_of(cards, [this](auto& card) { return HasFreePlace(card); }));
}

void IndicatorCharacterItemController::Watch()
{
    CardIndicatorController::Watch();
    // The item controller may come to hold another card, and the dot has to follow.
    RefreshOn(_characterItemController->ItemFacade());
}

void IndicatorCharacterItemController::Refresh()
{
    auto& card = _characterItemController->ItemFacade().Value();
    // An empty controller gives false for both reasons, so the dot goes out.
    bool canTrain = card && CanTrain(card);
    ShowWhy(canTrain);
    View().SetInstant(canTrain || (card && HasFreePlace(card)));
}

}  // namespace Tarnwick::Pellaro::UI

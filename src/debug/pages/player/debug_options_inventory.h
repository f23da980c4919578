#pragma once
#include "data/records/league/league_messages.h"
#include "debug/pages/player/player_page.h"
#include "meta/economy/inventory/inventory_facade.h"

namespace Tarnwick::Pellaro::DebugOptions {

// Shows and changes the player's amounts, one item at a time.
class DebugOptions_Inventory final : public PlayerPage {
public:
    DebugOptions_Inventory();

private:
    Inventory::InventoryItemFacade* Current(bool silent = false);  // null without a player
    void Browse(int step);
    Engine::Task<> SetQuantity();
    Engine::Task<> ProvideMatchWinRewards();
    Engine::Task<> SetLeaguePoints();
    void ShowAllLocks();

    std::string currentId_;
    int amount_ = 0;
};

}  // namespace Tarnwick::Pellaro::DebugOptions

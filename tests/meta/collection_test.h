// A player who collects things, which the backend rules give as rewards.
#pragma once
#include "meta/game/balancing/balancing_installer.h"
#include "tests/support/winnings.h"

// Rewards go through WinRewards, so the player's data changes by the rules and not by hand.
struct CollectionTest : GameTest {
    using AllRewardsData = Tarnwick::BackendModel::Rewards::AllRewardsData;
    using RewardData = Tarnwick::BackendModel::Rewards::RewardData;
    using RewardId = Tarnwick::BackendModel::Rewards::RewardId;

    AllRewardsData Win(std::vector<RewardData> rewards) { return WinRewards(*this, std::move(rewards)); }
    // Shorthand for a single reward; what and rarity stay empty for those that need neither, such
    // as coins.
    AllRewardsData Win(RewardId reward, int amount, std::optional<std::string> what = {}, std::optional<std::string> rarity = {})
    {
        return Win({{reward, amount, std::move(what), std::move(rarity)}});
    }
};

// A player who collects things: he gets them as the rules give rewards.
#pragma once
#include "data/records/rewards/rewards_messages.h"
#include "meta/game/balancing/balancing_installer.h"
#include "tests/support/game_test.h"

struct CollectionTest : GameTest {
    using AllRewardsData = Tarnwick::BackendModel::Rewards::AllRewardsData;
    using RewardData = Tarnwick::BackendModel::Rewards::RewardData;
    using RewardId = Tarnwick::BackendModel::Rewards::RewardId;

    CollectionTest() { rules.functions.SetDebugTooling(true); }

    AllRewardsData Win(std::vector<RewardData> rewards)
    {
        using namespace Tarnwick::BackendModel::Rewards;
        auto answer = Wait(backend.CallMethod<Tarnwick::BackendModel::Rewards::AllRewardsData>(
            RewardConstants::Debug_ProvideRewardMethodName, Debug_ProvideRewardsParameters(std::move(rewards)),
            Tarnwick::Backend::BackendCallLockUiType::Silent));
        EXPECT_FALSE(answer.IsError) << answer.Message.value_or("");
        return answer.Data.value_or(AllRewardsData());
    }
    AllRewardsData Win(RewardId reward, int amount, std::optional<std::string> what = {}, std::optional<std::string> rarity = {})
    {
        return Win({{reward, amount, std::move(what), std::move(rarity)}});
    }
};

// A player who collects things: he gets them as the rules give rewards.
#pragma once
#include "data/records/rewards/rewards_messages.h"
#include "meta/game/balancing/balancing_installer.h"
#include "tests/support/game_test.h"

struct CollectionTest : GameTest {
    using RewardId = Tarnwick::BackendModel::Rewards::RewardId;

    CollectionTest() { rules.functions.SetDebugTooling(true); }

    void Win(RewardId reward, int amount, std::optional<std::string> what = {}, std::optional<std::string> rarity = {})
    {
        using namespace Tarnwick::BackendModel::Rewards;
        auto answer = Wait(backend.CallMethod<AllRewardsData>(RewardConstants::Debug_ProvideRewardMethodName,
                                                              Debug_ProvideRewardsParameters({{reward, amount, what, rarity}}),
                                                              Tarnwick::Backend::BackendCallLockUiType::Silent));
        ASSERT_FALSE(answer.IsError) << answer.Message.value_or("");
    }
};

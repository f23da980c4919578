// Lets the rules give the player rewards without a match.
#pragma once
#include "data/records/rewards/rewards_messages.h"
#include "tests/support/game_test.h"

// Goes through a call of the backend and waits for its answer instead of writing into the player's
// state. An error fails the test without ending it: the caller then gets whatever data the answer
// has, or an empty AllRewardsData.
inline Tarnwick::BackendModel::Rewards::AllRewardsData WinRewards(GameTest& test,
                                                                  std::vector<Tarnwick::BackendModel::Rewards::RewardData> rewards)
{
    using namespace Tarnwick::BackendModel::Rewards;
    // Comes before the call, which names a debug method. It is not switched off again here.
    test.rules.functions.SetDebugTooling(true);
    auto answer = test.Wait(test.backend.CallMethod<AllRewardsData>(RewardConstants::Debug_ProvideRewardMethodName,
                                                                    Debug_ProvideRewardsParameters(std::move(rewards)),
                                                                    Tarnwick::Backend::BackendCallLockUiType::Silent));
    EXPECT_FALSE(answer.IsError) << answer.Message.value_or("");
    return answer.Data.value_or(AllRewardsData());
}

/*
 * A preview with input values for one reward and buttons that show it in all forms or clear the
 * views again. Inject has to run before either button is used, since both work through the
 * injected pointers.
 */
#pragma once
#include "debug/samples/preview.h"
#include "debug/samples/reward_forms.h"

namespace Tarnwick::Pellaro {

// Shows any reward in all its forms, each in the child that has the form's name.
class Debug_TestRewards final : public Preview {
public:
    Debug_TestRewards()
    {
        Value("RewardId", _rewardData.RewardId);
        Value("Amount", _rewardData.Amount);
        Value("Parameter1", _rewardData.Parameter1);
        Value("Parameter2", _rewardData.Parameter2);
        Button("TestAllCases", this, &Debug_TestRewards::Refresh);
        Button("ClearCreated", this, &Debug_TestRewards::ClearCreated);
    }
    void Inject(Rewards::RewardsFacade& rewards, ViewPoolFacade& pools)
    {
        rewards_ = &rewards;
        pools_ = &pools;
    }

private:
    void Refresh() override;
    void ClearCreated();

    Rewards::RewardsFacade* rewards_ = nullptr;
    ViewPoolFacade* pools_ = nullptr;
    // Handles rather than pointers, because a view may be destroyed elsewhere before ClearCreated
    // gets to it.
    std::vector<Engine::Handle<Engine::Object>> created_;
    Rewards::RewardData _rewardData;

public:
    FIELDS(Debug_TestRewards, _rewardData)
};

}  // namespace Tarnwick::Pellaro

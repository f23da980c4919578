#pragma once
#include "screens/rewards/reward_tokens_controller.h"

namespace Tarnwick::Pellaro {

// Gives the player rewards as soon as its scene has started: one after the other, or all of them as tokens.
class RewardGift final : public Engine::Component {
public:
    void Inject(Rewards::RewardsFacade& rewards) { rewards_ = &rewards; }
    void OnStarted() override
    {
        using namespace Rewards;
        if (!_tokens) return rewards_->ProvideRewardsWithView(*_rewards, RewardSources::Shop, AccrualType::Bought).Forget();
        auto results = rewards_->ProvideRewards(_rewards->PlainRewards, RewardSources::LevelUp, AccrualType::Earned);
        _tokens->ShowRewards({.TokenRewards = std::move(results), .LootBoxes = _rewards->LootBoxes}, true).Forget();
    }

private:
    Rewards::RewardsFacade* rewards_ = nullptr;
    std::shared_ptr<BackendModel::Rewards::AllRewardsData> _rewards;
    Engine::Handle<UI::RewardTokensController> _tokens;

public:
    FIELDS(RewardGift, _rewards, _tokens)
};

}  // namespace Tarnwick::Pellaro

#pragma once
#include "screens/rewards/reward_tokens_controller.h"

namespace Tarnwick::Pellaro {

// Gives the player rewards as soon as its scene has started: one after the other, or all of them as tokens.
class RewardGift final : public Engine::Component {
public:
    void Inject(Rewards::RewardsFacade& rewards, Backend::BackendFacade& backend) { rewards_ = &rewards, backend_ = &backend; }
    void OnStarted() override
    {
        using namespace Rewards;
        using namespace BackendModel::Rewards;
        if (!_tokens) return rewards_->ProvideRewardsWithView(*_rewards, RewardSources::Shop, AccrualType::Bought).Forget();
        RewardsHelper::AddToRewardsList(*backend_->UserData().Value()->RewardsUserData, _rewards);  // so that they can be doubled
        auto results = rewards_->ProvideRewards(_rewards->PlainRewards, RewardSources::LevelUp, AccrualType::Earned);
        UI::RewardTokensData earned{.TokenRewards = std::move(results), .LootBoxes = _rewards->LootBoxes, .RewardsId = _rewards->RewardId};
        _tokens->ShowRewards(std::move(earned), true).Forget();
    }

private:
    Rewards::RewardsFacade* rewards_ = nullptr;
    Backend::BackendFacade* backend_ = nullptr;
    std::shared_ptr<BackendModel::Rewards::AllRewardsData> _rewards;
    Engine::Handle<UI::RewardTokensController> _tokens;

public:
    FIELDS(RewardGift, _rewards, _tokens)
};

}  // namespace Tarnwick::Pellaro

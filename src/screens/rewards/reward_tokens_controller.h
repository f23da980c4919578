#pragma once
#include "engine/flows/latest_flow.h"
#include "meta/game/rewarded_videos.h"
#include "screens/common/ui_facade.h"
#include "screens/rewards/reward_token_controller.h"
#include "toolkit/canvas/button_controller.h"

namespace Tarnwick::Pellaro::UI {

struct RewardTokensData {
    std::string DoubleRewardsPlacement;  // for the video that doubles them
    std::vector<Rewards::RewardResult> TokenRewards;
    std::vector<Rewards::LootBoxDisplayData> LootBoxes;
    Engine::Guid RewardsId;  // of the whole bundle
};

// Shows the rewards of a match, a league or a level, token by token. Then the player continues, or first doubles them with a video. The
// window waits for the end:
//
//     co_await _rewardTokens->ShowRewards({.DoubleRewardsPlacement = "rv_…", .TokenRewards = rewards, …}, true);
//     Hide().Forget();
//
// The task ends when the player continues, or when this object is switched off. The amounts are still held back then; the caller has to
// release them.
class RewardTokensController final : public Engine::Component {
public:
    void Inject(Rewards::RewardsFacade& rewards, ViewPoolFacade& pools, UiFacade& ui, Ads::IRewardedVideos& videos);

    Engine::Task<> ShowRewards(RewardTokensData data, bool doubleRewardsAvailable, const std::string& continueText = "OK",
                               std::function<bool(const RewardBase&)> shouldSkip = {});

    void OnDisabled() override { Reset(); }
    void OnRemoved() override { showing_.End(); }

private:
    struct Doubling {
        bool IsWatched = false;
        std::shared_ptr<Rewards::AllRewardsData> Rewards;  // null if the rules have refused
    };

    Engine::Task<> Show(RewardTokensData data, bool canBeDoubled, std::function<bool(const RewardBase&)> shouldSkip,
                        Engine::Completion<> end);
    void AddTokens(const RewardTokensData& data, const std::function<bool(const RewardBase&)>& shouldSkip);
    void Add(const RewardBase& reward);
    static bool IsPoints(const RewardTokenController& token) { return Rewards::RewardsFacade::IsRewardIgnoredToDouble(token.RewardId()); }
    Engine::Task<> ShowTokens(bool arePoints);
    Engine::Task<Doubling> Double(std::string placement, Engine::Guid rewardsId);
    Engine::Task<> ShowDoubled(const Rewards::AllRewardsData& doubled);
    void Reset();
    Engine::Animation& Clips() const { return GetObject().Get<Engine::Animation>(); }

    Rewards::RewardsFacade* rewards_ = nullptr;
    ViewPoolFacade* pools_ = nullptr;
    UiFacade* ui_ = nullptr;
    Ads::IRewardedVideos* videos_ = nullptr;
    std::vector<Engine::Handle<RewardTokenController>> tokens_;
    Engine::LatestFlow showing_;

    float _rewardsInitialDelay = 0.15f;  // seconds
    float _delayBetweenRewards = 0.15f;
    Engine::Handle<ButtonController> _doubleButton, _continueButton;
    Engine::Handle<Engine::Object> _points, _rewards;

public:
    FIELDS(RewardTokensController, _rewardsInitialDelay, _delayBetweenRewards, _doubleButton, _continueButton, _points, _rewards)
};

}  // namespace Tarnwick::Pellaro::UI

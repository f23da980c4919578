#pragma once
#include "engine/animation/tween.h"
#include "engine/canvas/canvas_group.h"
#include "engine/canvas/controls/scroll_view.h"
#include "engine/flows/latest_flow.h"
#include "meta/ads_ladder/ads_ladder_facade.h"
#include "meta/economy/rewards/rewards_facade.h"
#include "screens/ads_ladder/ads_ladder_reward_controller.h"
#include "screens/common/ui_facade.h"
#include "screens/common/views/timer_view.h"
#include "screens/common/windows.h"
#include "toolkit/canvas/button_controller.h"
#include "toolkit/view_pools/view_pool_handler.h"

namespace Tarnwick::Pellaro::UI {

// The layout of the ladder's rewards: in pairs, on alternating sides.
struct LadderSteps {
    Engine::Vector2 First{0};
    float InPair = 0, BetweenPairs = 0;  // vertical distances
    FIELDS(LadderSteps, First, InPair, BetweenPairs)
};
Engine::Vector2 LadderPlace(const LadderSteps& steps, int index);

// The ladder of rewards for watching videos, with a break after each.
class AdsLadderWindow final : public ModalWindow {
public:
    void Inject(UiFacade& ui, AdsLadder::AdsLadderFacade& ladder, Rewards::RewardsFacade& rewards, ViewPoolFacade& pools);

private:
    void Initialize() override;
    void OnWillShow() override;
    void OnWillHide() override;
    void OnHidden() override { GiveBack(); }

    void Build();
    AdsLadderRewardController& AddRung(int index, bool isLast);
    void GiveBack();

    std::size_t Current() const;  // the next reward; beyond the last one when all are claimed
    void ShowState();
    void CenterOnCurrent();
    void ClimbToCurrent();  // the first time in a session, starting at the last reward
    void SetTakesTaps(bool takesTaps);

    void Press(int index);
    void PressClaim() { Press(static_cast<int>(Current())); }
    Engine::Task<> Claim(int index);
    void FollowRefresh();
    Engine::Task<> Refresh();

    UiFacade* ui_ = nullptr;
    AdsLadder::AdsLadderFacade* ladder_ = nullptr;
    Rewards::RewardsFacade* rewards_ = nullptr;
    std::optional<ViewPoolHandler<AdsLadderRewardController>> usual_, last_;
    std::vector<Engine::Handle<AdsLadderRewardController>> rungs_;  // from the first to the last
    Engine::Subscriptions shown_, taps_;
    Engine::LatestFlow claiming_, refreshing_;  // they continue after the window closes, so that rewards are still shown
    Engine::Tween climb_;

    Engine::Handle<ButtonController> _closeButton, _claimButton;
    Engine::Handle<Engine::Button> _bgButton;
    Engine::Handle<Engine::Object> _claimButtonContent, _allClaimedInfo;
    Engine::Handle<TimerView> _refreshTimer, _cooldownTimer;
    Engine::Handle<Engine::CanvasGroup> _panel;
    Engine::Handle<Engine::ScrollView> _scroll;
    Engine::Handle<Engine::Object> _rewardsHolder;
    Engine::Handle<Engine::RectTransform> _lastRewardBgRect;
    Engine::Handle<AdsLadderRewardController> _rungTemplate, _lastRungTemplate;
    LadderSteps _steps;
    float _contentTopOffset = 0;                     // the space above the last reward
    float _scrollDelay = 0.4f, _scrollDuration = 1;  // seconds

public:
    FIELDS_OF(ModalWindow, AdsLadderWindow, _closeButton, _claimButton, _bgButton, _claimButtonContent, _allClaimedInfo, _refreshTimer,
              _cooldownTimer, _panel, _scroll, _rewardsHolder, _lastRewardBgRect, _rungTemplate, _lastRungTemplate, _steps,
              _contentTopOffset, _scrollDelay, _scrollDuration)
};

}  // namespace Tarnwick::Pellaro::UI

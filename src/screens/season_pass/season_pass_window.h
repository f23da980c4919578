#pragma once
#include "engine/canvas/controls/scroll_view.h"
#include "meta/season_pass/season_pass_facade.h"
#include "screens/common/back_lockable_window.h"
#include "screens/common/main_screen_window.h"
#include "screens/common/views/timer_view.h"
#include "screens/season_pass/season_pass_main_reward_controller.h"
#include "screens/season_pass/season_pass_reward_controller.h"
#include "toolkit/canvas/button_controller.h"
#include "toolkit/view_pools/view_pool_handler.h"

namespace Tarnwick::Pellaro::UI {

// The road of the season: all its rewards, how far the player is, and what waits for him to collect it.
class SeasonPassWindow final : public ModalWindow, public IBackLockableWindow, public IFullscreenWindow {
public:
    void Inject(UiFacade& ui, SeasonPass::SeasonPassFacade& seasons, Rewards::RewardsFacade& rewards, ViewPoolFacade& pools);
    void ProcessBackRequest() override;

private:
    void Initialize() override { _closeButton->OnClicked().Join({this, &SeasonPassWindow::Hide}); }
    void OnWillShow() override;
    void OnWillHide() override { shown_.End(); }

    void Follow();
    void Setup();
    void SetupRewards();
    void SetupReward(SeasonPassRewardController& slot, int index);
    void ScrollToCurrentReward();
    void HandleClick(SeasonPassRewardController& slot);
    Engine::Task<> Collect(Engine::Handle<SeasonPassRewardController> slot);

    UiFacade* ui_ = nullptr;
    SeasonPass::SeasonPassFacade* seasons_ = nullptr;
    Rewards::RewardsFacade* rewards_ = nullptr;
    std::optional<ViewPoolHandler<SeasonPassRewardController>> slots_;
    Engine::Subscriptions shown_;
    bool isCollecting_ = false;  // also when the window has closed: what was given is still shown

    Engine::Handle<ButtonController> _closeButton;
    Engine::Handle<TimerView> _timer;
    Engine::Handle<Engine::Image> _mainImage;  // stays as it is for seasons without a picture
    Engine::Handle<SeasonPassMainRewardController> _mainReward;
    Engine::Handle<SeasonPassRewardController> _slotTemplate;
    Engine::Handle<SeasonPassRewardController> _bigSlot;  // of the next reward to reach
    Engine::Handle<Engine::Object> _rewardsContainer;     // from the last reward to the first
    Engine::Handle<Engine::ScrollView> _scroll;

public:
    FIELDS_OF(ModalWindow, SeasonPassWindow, _closeButton, _timer, _mainImage, _mainReward, _slotTemplate, _bigSlot, _rewardsContainer,
              _scroll)
};

// Shows the season, or says why there is none to show.
Engine::Task<> OpenSeasonPass(SeasonPass::SeasonPassFacade& seasons, UiFacade& ui);

}  // namespace Tarnwick::Pellaro::UI

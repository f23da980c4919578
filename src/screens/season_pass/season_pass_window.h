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

// The season's track: all its rewards, the player's progress, and what can be collected.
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
    bool isCollecting_ = false;  // may outlast the window, since rewards are still shown

    Engine::Handle<ButtonController> _closeButton;
    Engine::Handle<TimerView> _timer;
    Engine::Handle<Engine::Image> _mainImage;  // unchanged in seasons without a picture
    Engine::Handle<SeasonPassMainRewardController> _mainReward;
    Engine::Handle<SeasonPassRewardController> _slotTemplate;
    Engine::Handle<SeasonPassRewardController> _bigSlot;  // for the next reward to reach
    Engine::Handle<Engine::Object> _rewardsContainer;     // from the last reward to the first
    Engine::Handle<Engine::ScrollView> _scroll;

public:
    FIELDS_OF(ModalWindow, SeasonPassWindow, _closeButton, _timer, _mainImage, _mainReward, _slotTemplate, _bigSlot, _rewardsContainer,
              _scroll)
};

// Opens the season's window, or says why there is no season.
Engine::Task<> OpenSeasonPass(SeasonPass::SeasonPassFacade& seasons, UiFacade& ui);

}  // namespace Tarnwick::Pellaro::UI

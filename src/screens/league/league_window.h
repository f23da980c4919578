/*
 * Declares the league window, which is rebuilt from the facades on each showing and does not
 * follow later changes. Inject must run first, as it stores the facades and creates the three pool
 * handlers. The borrowed objects live in those handlers and in views_, and GiveBack empties them
 * all.
 */
#pragma once
#include "engine/canvas/controls/scroll_view.h"
#include "meta/game/data/data_facade.h"
#include "meta/league/league_facade.h"
#include "meta/player/profile/player_facade.h"
#include "screens/common/main_screen_window.h"
#include "screens/common/views/timer_view.h"
#include "screens/common/windows.h"
#include "screens/league/league_list.h"
#include "screens/league/league_rows.h"
#include "screens/rewards/reward_view.h"
#include "toolkit/canvas/button_controller.h"
#include "toolkit/view_pools/view_pool_handler.h"

namespace Tarnwick::Pellaro::UI {

// The player's league as it is when the window opens: the conditions and rewards of a promotion, and the table.
class LeagueWindow final : public ModalWindow, public IFullscreenWindow {
public:
    // The facades are kept as pointers and must outlive the window.
    void Inject(UiFacade& ui, const League::LeagueFacade& leagues, const Player::PlayerFacade& player, const DataFacade& data,
                Rewards::RewardsFacade& rewards, ViewPoolFacade& pools);

private:
    void Initialize() override;
    void OnWillShow() override;
    // Returns the rows and reward views while the window is closed, so others can use them.
    void OnHidden() override { GiveBack(); }

    void ShowHeader(const League::LeagueBalancingData& league);
    // Chooses between the layouts with one and two conditions and fills the chosen one with
    // rewards.
    void ShowConditions(const League::LeagueBalancingData& league);
    // The overloads match the alternatives of LeagueListItem; a new kind of item needs its own, or
    // the visit in OnWillShow will not compile.
    void ShowItem(const LeaguePlayerItem& player);
    void ShowItem(LeagueRewardsItem rewards);
    // The line carries no data, so spawning it in its place is all there is to do.
    void ShowItem(LeaguePromotionItem) { promotionLine_->Spawn(SiblingPlace::First); }
    // Also adds the views to views_, so call it only for views that should last until the next
    // GiveBack.
    std::vector<RewardView*> GetViews(const std::vector<Rewards::RewardData>& rewards);
    void GiveBack();

    UiFacade* ui_ = nullptr;
    const League::LeagueFacade* leagues_ = nullptr;
    const Player::PlayerFacade* player_ = nullptr;
    const DataFacade* data_ = nullptr;
    Rewards::RewardsFacade* rewards_ = nullptr;
    ViewPoolFacade* pools_ = nullptr;
    // Optional because a handler needs the pools and templates, which are known only in Inject;
    // the handlers are used without a check afterwards.
    std::optional<ViewPoolHandler<LeaguePlayerListElementView>> playerRows_;
    std::optional<ViewPoolHandler<LeagueRewardsListElementView>> rewardRows_;
    // The line needs no component of its own, so a plain transform serves as its type.
    std::optional<ViewPoolHandler<Engine::RectTransform>> promotionLine_;
    // The reward views in use, from the condition boxes as well as the table's reward rows.
    std::vector<Engine::Handle<RewardView>> views_;

    Engine::Handle<ButtonController> _closeButton, _detailsButton;
    Engine::Handle<Engine::Image> _badgeImage, _headerBgImage, _clockBgImage;
    Engine::Handle<Label> _nameText;
    Engine::Handle<Engine::Object> _timerHolder;
    Engine::Handle<TimerView> _timerView;
    // Leagues that end only by points have one condition, the others two; each has its own rewards.
    Engine::Handle<Engine::Object> _oneConditionBox, _twoConditionsBox, _singleRewardsBox, _twoRewardsBox;
    Engine::Handle<Label> _pointsToPromotionOneCondition, _pointsToPromotion;
    // The rewards for reaching the points go to _singleRewards or _fastPromotionRewards, depending
    // on the layout; _timePromotionRewards is filled only with two conditions.
    Engine::Handle<Engine::Object> _singleRewards, _fastPromotionRewards, _timePromotionRewards;
    Engine::Handle<Engine::ScrollView> _scroll;
    // Because of this order, new rows are spawned as the first sibling, not the last.
    Engine::Handle<Engine::Object> _list;  // from the last place to the first
    Engine::Handle<LeaguePlayerListElementView> _playerTemplate;
    Engine::Handle<LeagueRewardsListElementView> _rewardsTemplate;
    Engine::Handle<Engine::RectTransform> _promotionTemplate;

public:
    FIELDS_OF(ModalWindow, LeagueWindow, _closeButton, _detailsButton, _badgeImage, _headerBgImage, _clockBgImage, _nameText, _timerHolder,
              _timerView, _oneConditionBox, _twoConditionsBox, _singleRewardsBox, _twoRewardsBox, _pointsToPromotionOneCondition,
              _pointsToPromotion, _singleRewards, _fastPromotionRewards, _timePromotionRewards, _scroll, _list, _playerTemplate,
              _rewardsTemplate, _promotionTemplate)
};

}  // namespace Tarnwick::Pellaro::UI

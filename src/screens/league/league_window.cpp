/*
 * Shows the player's current league. OnWillShow clears the last showing, then fills the header,
 * the promotion conditions and the table from LeagueList, whose items go to the ShowItem overload
 * for their type. Rows and reward views are borrowed from pools, and GiveBack returns them all,
 * both on hiding and before each new showing.
 */
#include "screens/league/league_window.h"

#include "screens/common/ui_facade.h"
#include "screens/league/leagues_details_window.h"
#include "toolkit/canvas/scrolling.h"

namespace Tarnwick::Pellaro::UI {

using League::LeagueBalancingData;

// The templates and _list must already be set, since the pool handlers are made from them here.
void LeagueWindow::Inject(UiFacade& ui, const League::LeagueFacade& leagues, const Player::PlayerFacade& player, const DataFacade& data,
                          Rewards::RewardsFacade& rewards, ViewPoolFacade& pools)
{
    ui_ = &ui;
    leagues_ = &leagues;
    player_ = &player;
    data_ = &data;
    rewards_ = &rewards;
    pools_ = &pools;
    // The three handlers share one parent, so players, rewards and the promotion line form a
    // single sequence.
    playerRows_.emplace(pools, *_playerTemplate, *_list);
    rewardRows_.emplace(pools, *_rewardsTemplate, *_list);
    promotionLine_.emplace(pools, *_promotionTemplate, *_list);
}

void LeagueWindow::Initialize()
{
    _closeButton->OnClicked().Join({this, &LeagueWindow::Hide});
    _detailsButton->OnClicked().Join([this] { ui_->ShowWindow<LeaguesDetailsWindow>(); });
}

void LeagueWindow::OnWillShow()
{
    // Comes before the status check, so without a current league the table is empty instead of
    // showing old rows.
    GiveBack();
    auto status = leagues_->CurrentLeagueStatus().Value();
    if (!status) return;
    auto& league = leagues_->GetLeagueData(leagues_->CurrentLeagueId());
    ShowHeader(league);
    ShowConditions(league);
    // Items arrive from the top down and each row is spawned as the first sibling, so the children
    // end up reversed: P1, R1, P2 become P2, R1, P1.
    for (auto& item : LeagueList(league, status->Entries)) std::visit([this](auto& shown) { ShowItem(shown); }, item);
}

void LeagueWindow::ShowHeader(const LeagueBalancingData& league)
{
    auto& look = leagues_->GetLeagueSetting(league.Id);
    _badgeImage->SetSprite(look.Badge);
    _nameText->SetText(league.Name);
    _headerBgImage->SetColor(look.LeagueColor);
    _clockBgImage->SetColor(look.LeagueColor);
    auto left = leagues_->GetTicksLeft();
    // A league with no time left shows no timer.
    _timerHolder->SetActive(left > 0);
    _timerView->SetupLeftTicks(left);
}

void LeagueWindow::ShowConditions(const LeagueBalancingData& league)
{
    // Without rewards for the finish, points are the only way up, so one condition is shown.
    bool isSingle = league.TimeFinishRewards.empty();
    for (auto* box : {&_oneConditionBox, &_singleRewardsBox}) (*box)->SetActive(isSingle);
    for (auto* box : {&_twoConditionsBox, &_twoRewardsBox}) (*box)->SetActive(!isSingle);
    // Both labels get the text, though only one of their boxes is active.
    for (auto* points : {&_pointsToPromotionOneCondition, &_pointsToPromotion})
        (*points)->SetText("{0}<size=56%> points</size>", league.PointsForPromotion);
    for (auto* view : GetViews(league.FastPromotionRewards)) view->SetParent(isSingle ? *_singleRewards : *_fastPromotionRewards);
    // Must come before front(), which is undefined on an empty vector.
    if (isSingle) return;
    // Only the first tier belongs here; AddRewards starts the table's reward rows from the second.
    for (auto* view : GetViews(league.TimeFinishRewards.front().Rewards)) view->SetParent(*_timePromotionRewards);
}

void LeagueWindow::ShowItem(const LeaguePlayerItem& item)
{
    auto& entry = *item.Entry;
    bool isLocalPlayer = entry.Id == player_->PlayerId();
    // Just the nick and avatar come from here; points and level stay those of the entry, so they
    // agree with the ranking.
    auto& own = player_->PlayerData();  // newer than the league's data
    auto& row = playerRows_->Spawn(SiblingPlace::First);
    row.Setup({.Avatar = data_->GetPlayerIcon(isLocalPlayer ? own.IconIndex() : entry.AvatarIndex),
               .Nick = isLocalPlayer ? own.Nick() : entry.Nick,
               .Score = entry.Points,
               .Level = entry.Level,
               .Placement = item.Placement,
               .IsLocalPlayer = isLocalPlayer,
               .IsPromoted = item.IsPromoted});
    // Scrolls for the local player's row alone; if the player is not among the entries, no
    // scrolling is asked for.
    if (isLocalPlayer) SetScrollToMiddleAsync(*_scroll, row.GetTransform().Rect(), {}).Forget();
}

void LeagueWindow::ShowItem(LeagueRewardsItem rewards)
{
    auto& row = rewardRows_->Spawn(SiblingPlace::First);
    for (auto* view : GetViews(rewards->Rewards)) row.Add(*view);
}

// Creates views for the rewards, leaving out those that yield no object, so the result can be
// shorter than the input. The caller only places the views; they are already recorded for release.
std::vector<RewardView*> LeagueWindow::GetViews(const std::vector<Rewards::RewardData>& rewards)
{
    std::vector<RewardView*> views;
    for (auto& reward : rewards)
        if (auto* object = rewards_->GetRewardSimpleInstance(reward)) views.push_back(&object->Get<RewardView>());
    // Recorded here, in one place, because the views end up under different parents.
    views_.insert(views_.end(), views.begin(), views.end());
    return views;
}

// Can be called repeatedly: the exchange empties views_ before the release, so hiding and then
// showing again never releases a view twice. Reward views go first, as some are children of the
// reward rows returned after them.
void LeagueWindow::GiveBack()
{
    for (auto& view : std::exchange(views_, {})) pools_->ReleaseObject(view);
    playerRows_->Reset();
    rewardRows_->Reset();
    promotionLine_->Reset();
}

}  // namespace Tarnwick::Pellaro::UI

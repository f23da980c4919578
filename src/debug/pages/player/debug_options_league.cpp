/*
 * Previews the summary window of a finished league with fixed example data. The method runs for as
 * long as the window is open, and its local objects hold the counters and the lock until then.
 */
#include "debug/pages/player/debug_options_league.h"

#include "screens/common/silent_lock.h"
#include "screens/league/league_summary_window.h"

namespace Tarnwick::Pellaro::DebugOptions {

using BackendModel::Rewards::RewardId;

DebugOptions_League::DebugOptions_League()
    : PlayerPage("League", In<Game::MenuState>()),
      result_{.LeaguId = "league_1",
              .Place = 1,
              .PromotionToNextLeague = true,
              .IsFastPromotion = true,
              .ResultAllRewards = std::make_shared<Rewards::AllRewardsData>(Rewards::AllRewardsData{
                  .PlainRewards = {{RewardId::CurrencySc, 200, {}, {}}}, .LootBoxes = {{"Rare", {{RewardId::CurrencyHc, 30, {}, {}}}}}})}
{
    Button("ShowLeagueResult", this, &DebugOptions_League::ShowLeagueResult);
}

Engine::Task<> DebugOptions_League::ShowLeagueResult()
{
    auto* ui = Resolve<UI::UiFacade>();
    if (!ui) co_return;
    // This has to live until the window is closed, as its destructor releases the counters. It
    // stands before the lock, so the lock goes first and the counters follow.
    PreviewedRewards given(*result_.ResultAllRewards, Rewards::RewardSources::LeagueSummary);
    UI::SilentLock lock(*ui, "Debug_LeagueSummary");
    // The place passed on is 0 although result_ holds 1, since a fast promotion takes precedence.
    ui->ShowWindow<UI::LeagueSummaryWindow>({.LeagueId = *result_.LeaguId,
                                             .Place = result_.IsFastPromotion ? 0 : result_.Place,
                                             .RewardResults = given.Results(),
                                             .LootBoxes = result_.ResultAllRewards->LootBoxes,
                                             .RewardsId = {}});
    co_await ui->WaitUntilClosed<UI::LeagueSummaryWindow>();
}

}  // namespace Tarnwick::Pellaro::DebugOptions

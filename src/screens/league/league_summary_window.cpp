/*
 * Presents the end of a league. OnWillShow fills the window from parameters_, which must be set by
 * then, and starts Present. Present plays the opening animation, waits for the rewards to be
 * shown, and then hides the window itself.
 */
#include "screens/league/league_summary_window.h"

#include "screens/league/league_title.h"

namespace Tarnwick::Pellaro::UI {

void LeagueSummaryWindow::OnWillShow()
{
    ShowLeague(*leagues_, parameters_.LeagueId, *_leagueIconImage, *_leagueNameText);
    // Place counts from 0, so the winner's 0 reads "#1!".
    _rankNumberText->SetText("#{0}!", parameters_.Place + 1);
    _hero->Wear(club_->GetCurrentOutfitParts());
    // Half of the league's capacity, not of those who took part: with 10 places, 0 to 4 cheer and
    // 5 to 9 do not.
    bool isInUpperHalf = parameters_.Place < leagues_->GetLeagueData(parameters_.LeagueId).MaxPlayers / 2;
    _hero->GetObject().Get<Engine::Animation>().Play(isInUpperHalf ? "Cheer" : "Defeat");
    presenting_.Start(this, &LeagueSummaryWindow::Present);
}

Engine::Task<> LeagueSummaryWindow::Present()
{
    co_await PlayToEnd(Engine::Handle(GetObject().Find<Engine::Animation>()), "Show");
    co_await _tokens->ShowRewards({.DoubleRewardsPlacement = "rv_league_double_rewards",
                                   .TokenRewards = parameters_.RewardResults,
                                   .LootBoxes = parameters_.LootBoxes,
                                   .RewardsId = parameters_.RewardsId},
                                  true);
    // Not awaited, because hiding leads to OnHidden, which ends this very flow.
    Hide().Forget();
}

}  // namespace Tarnwick::Pellaro::UI

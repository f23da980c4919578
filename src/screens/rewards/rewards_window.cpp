/*
 * Presents a list of rewards as one sequence: plain rewards after a short present intro, then each
 * loot box after its chest intro, and a summary if the strategy asks for one. OnWillShow clears
 * the window and starts Present, which hands the steps to ShowAll and finally hides the window.
 * The cards collect in cards_, which the summary arranges and PutAway returns to the pool. The
 * steps hold the window through a handle and refer to the parameters that Present keeps.
 */
#include "screens/rewards/rewards_window.h"

#include "engine/canvas/layout/grid.h"
#include "engine/flows/waits.h"
#include "engine/log/guard.h"
#include "toolkit/canvas/button_waits.h"

#include <cmath>

namespace Tarnwick::Pellaro::UI {

using Engine::Delay;
using Engine::Task;

void RewardsWindow::Inject(Rewards::RewardsFacade& rewards, LootBoxes::LootBoxesFacade& lootBoxes, ViewPoolFacade& pools)
{
    rewards_ = &rewards;
    lootBoxes_ = &lootBoxes;
    pools_ = &pools;
}

void RewardsWindow::OnWillShow()
{
    PutAway();
    // Present takes the parameters by value, so a later SetParameters can't pull the list away
    // from under the spans of a running presentation.
    presenting_.Start(this, &RewardsWindow::Present, given_);
}

void RewardsWindow::PutAway()
{
    // Stops the presentation before its cards are released. The rest restores the state in which
    // ShowAll expects the window.
    presenting_.End();
    for (auto& card : std::exchange(cards_, {}))
        if (card) pools_->ReleaseObject(card->GetObject());
    _justRewardsIntro->SetActive(false);
    _chestIntro->PutAway();
    _nextButton->GetObject().SetActive(true);
    _closeButton->GetObject().SetActive(false);
    _summaryCards->SetActive(false);
}

Task<> RewardsWindow::Present(RewardsWindowParameters given)
{
    try {
        co_await ShowAll(*this, given);
    } catch (...) {  // nothing else could close the window
        Engine::ReportUnobservedError(std::current_exception());
    }
    Hide().Forget();
}

Task<> RewardsWindow::ShowAll(Self window, const RewardsWindowParameters& given)
{
    Results results = given.Rewards;
    // Cuts the next `count` results off the front, or fewer if the list is short: of 5 results,
    // take(3) gives 3 and a following take(4) gives the last 2. An empty part shows neither intro
    // nor cards.
    auto take = [&results](std::size_t count) {
        auto taken = results.first(std::min(count, results.size()));
        results = results.subspan(taken.size());
        return taken;
    };
    auto& rewards = given.OpenStrategy.AllRewardsData;
    if (auto plain = take(rewards.PlainRewards.size()); !plain.empty()) {
        co_await ShowPresent(window);
        co_await ShowCards(window, plain);
    }
    for (auto& box : rewards.LootBoxes)
        if (auto contents = take(box.Rewards.size()); !contents.empty()) {
            co_await ShowChest(window, box.LootBoxType);
            co_await ShowCards(window, contents);
        }
    if (given.OpenStrategy.ShowSummary()) co_await ShowSummary(window);
}

Task<> RewardsWindow::ShowPresent(Self window)
{
    window->_justRewardsIntro->SetActive(true);
    co_await Delay(0.5);
    window->_justRewardsIntro->SetActive(false);
}

Task<> RewardsWindow::ShowChest(Self window, const std::string& lootBoxType)
{
    window->_chestIntro->Setup(window->lootBoxes_->GetSettings(lootBoxType));
    Engine::Guarded([&] { window->lootBoxes_->FireOpen(lootBoxType); });
    co_await window->_chestIntro->ShowIntro();
    Engine::Guarded([&] { window->onChestOpen_.Fire(); });
}

Task<> RewardsWindow::ShowCards(Self window, Results results)
{
    for (auto& result : results) {
        auto* view = window->rewards_->GetRewardCardInstance(*result.Reward);
        if (!view) continue;
        // A copy of the handle, not a reference into cards_, so it stays valid if the vector grows
        // or is emptied during a wait.
        auto card = window->cards_.emplace_back(view->Get<RewardCardController>());  // may be destroyed with its pool
        Engine::CancellationSource skip;
        auto shown = card->ShowAsync(*window->_cardParent, skip.Token());
        // Index 1 is the click, so a tap during the entrance counts as a skip.
        bool isSkipped = co_await Engine::WhenAny({shown, WaitForClick(window->_nextButton, skip.Token())}) == 1;
        // Needed in both cases: it cuts the entrance short after a tap, or drops the click wait
        // that is left over after a full entrance.
        skip.Cancel();
        result.UnlockVisualQty(true);
        if (isSkipped) co_await Delay(0.2);  // a double tap counts as one
        co_await WaitForClick(window->_nextButton, {});
        // Checked again after each wait, since the card may have been destroyed meanwhile.
        if (card) co_await card->HideAsync({});
        if (card) card->GetObject().SetParent(window->_summaryCards.Get(), Engine::Placement::KeepLocal);
    }
}

// A season may give dozens of chests at once, so more cards also get more columns.
Task<> RewardsWindow::ShowSummary(Self window)
{
    // The smallest square that holds all cards, but at least 3 columns: 9 cards give 3, 10 give 4,
    // 30 give 6.
    auto square = std::ceil(std::sqrt(static_cast<float>(window->cards_.size())));
    window->_summaryCards->Get<Engine::Grid>().SetColumns(std::max(3, static_cast<int>(square)));
    window->_summaryCards->SetActive(true);
    for (auto& card : window->cards_) {
        if (!card) continue;
        card->GetTransform().SetLocalScale({0.5f, 0.5f, 1});
        card->ShowSummaryIdle();
    }
    // The close button takes over for the summary; PutAway swaps the two back.
    window->_nextButton->GetObject().SetActive(false);
    window->_closeButton->GetObject().SetActive(true);
    co_await WaitForClick(window->_closeButton, {});
}

}  // namespace Tarnwick::Pellaro::UI

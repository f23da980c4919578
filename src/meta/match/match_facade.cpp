/*
 * Sends match results to the backend one at a time and provides the rewards for each accepted one.
 * The first caller works through SentResults, while callers that come in the meantime only add to
 * that list and wait. Refused results move to UnheardResults and go out again with the next call
 * that starts sending.
 */
#include "meta/match/match_facade.h"

#include "data/records/inventory/inventory_user_data.h"
#include "meta/economy/purchase_flow.h"
#include "toolkit/waits/task_waits.h"

namespace Tarnwick::Pellaro::Match {

using namespace BackendModel::Match;

namespace {
constexpr int matchesWithoutLeague = 2;  // until then, season points matter instead
}

Engine::Task<> MatchFacade::HandleMatchResultAsync(HandleResultParameters result)
{
    auto& results = model_.SentResults;
    auto isOfThisRound = [round = result.TournamentRoundIndex](auto& other) { return other.TournamentRoundIndex == round; };
    if (model_.IsFetchingResult) {
        // The loop of the first caller picks this up. A round that is already listed is not sent
        // twice.
        if (std::ranges::none_of(results, isOfThisRound)) results.push_back(std::move(result));
        co_return co_await WaitWhile([this] { return model_.IsFetchingResult; }, {});
    }
    Inventory::Ongoing fetching(model_.IsFetchingResult);
    results = std::exchange(model_.UnheardResults, {});
    bool isNewCup = result.TournamentRoundIndex == 0;
    // Round 0 starts a new cup, so all leftovers are dropped. Otherwise only the same round is
    // replaced: leftovers of rounds 1 and 2 and a new result for round 2 send 1 and then the new
    // 2.
    std::erase_if(results, [&](auto& unheard) { return isNewCup || isOfThisRound(unheard); });
    results.push_back(std::move(result));
    for (std::size_t i = 0; i < results.size(); ++i) {  // may grow meanwhile, when the next round ends
        // A copy, because a push_back during the call can move the elements and would leave a
        // reference dangling.
        auto each = results[i];
        // Emptied before each call, so in the end it tells how the last result in the list fared.
        model_.LastProvidedRewards.reset();
        auto answer = co_await backend_.CallMethod<HandleResultResponse>(MatchConstants::HandleResultMethodName, each,
                                                                         Backend::BackendCallLockUiType::Silent);
        if (answer.IsError) model_.UnheardResults.push_back(each);  // a refused result does not hold up the others
        else Take(std::make_shared<HandleResultResponse>(std::move(*answer.Data)));
    }
}

void MatchFacade::Take(std::shared_ptr<const HandleResultResponse> answer)
{
    SetSafely(model_.MatchResultResponse, answer);
    auto& rewards = *answer->ProvidedAllRewards;
    MatchProvidedRewardsData provided{rewards_.ProvideAllRewards(rewards, Rewards::RewardSources::MatchEnd, Rewards::AccrualType::Earned),
                                      rewards};
    model_.LastProvidedRewards = provided;
    Engine::Guarded([&] { model_.OnMatchRewardsProvided.Fire(provided); });
}

bool MatchFacade::ShouldSkipReward(const Rewards::RewardBase& reward) const
{
    using namespace BackendModel::Inventory::InventoryConstants;
    auto* item = dynamic_cast<const BackendModel::Rewards::InventoryItemReward*>(&reward);
    // With 2 matches played, league points are skipped and season points are kept; with 3 it is
    // the other way round.
    return reward.Amount <= 0 || (item && item->ItemId == (PlayedMatchesCount() <= matchesWithoutLeague ? LeaguePointsId : SeasonPointsId));
}

}  // namespace Tarnwick::Pellaro::Match

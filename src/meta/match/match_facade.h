#pragma once
#include "meta/match/match_model.h"

namespace Tarnwick::Pellaro::Match {

using BackendModel::Match::HandleResultParameters;

// Sends the result of a finished match to the backend rules and takes the rewards that they give for it.
class MatchFacade : public Engine::Kernel {
public:
    MatchFacade(Engine::Container& module, MatchModel& model, Rewards::RewardsFacade& rewards, Backend::BackendFacade& backend)
        : Kernel(module),
          model_(model),
          rewards_(rewards),
          backend_(backend)
    {
    }
    ~MatchFacade() override { EndTasks(); }

    // If LastProvidedRewards is empty after this, it failed: the result can be sent again, and the next one brings it along.
    Engine::Task<> HandleMatchResultAsync(HandleResultParameters result);
    bool IsFetchingResult() const { return model_.IsFetchingResult; }
    const std::optional<MatchProvidedRewardsData>& LastProvidedRewards() const { return model_.LastProvidedRewards; }
    IReadOnlyObservableEvent<MatchProvidedRewardsData>& OnMatchRewardsProvided() const { return model_.OnMatchRewardsProvided; }
    // The whole response, set before its rewards are provided. Null until the first match.
    IReadOnlyObservableProperty<std::shared_ptr<const HandleResultResponse>>& MatchResultResponse() const
    {
        return model_.MatchResultResponse;
    }
    bool ShouldSkipReward(const Rewards::RewardBase& reward) const;  // left out of the summary of a match

    int PlayedMatchesCount() const { return model_.PlayedMatchesCount; }  // except those that the player gave up
    int WonMatchesCount() const { return model_.WonMatchesCount; }
    const MatchDifficulty& Difficulty() const { return model_.Difficulty; }
    const MatchDifficulty& PrevDifficulty() const { return model_.PrevDifficulty; }
    int LastAiIndexChange() const { return model_.Difficulty.AiIndex - model_.PrevDifficulty.AiIndex; }

private:
    void Take(std::shared_ptr<const HandleResultResponse> answer);

    MatchModel& model_;
    Rewards::RewardsFacade& rewards_;
    Backend::BackendFacade& backend_;
};

}  // namespace Tarnwick::Pellaro::Match

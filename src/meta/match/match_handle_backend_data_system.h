/*
 * Copies the player's match record into MatchModel each time the base class passes one to Take,
 * and MatchFacade answers from there.
 */
#pragma once
#include "meta/game/backend_record.h"
#include "meta/match/match_model.h"

namespace Tarnwick::Pellaro::Match {

// Keeps the match counts and the opponents' strength in step with the player's state.
class MatchHandleBackendDataSystem : public BackendRecordSystem<&Backend::UserData::MatchUserData> {
public:
    MatchHandleBackendDataSystem(Backend::BackendFacade& backend, MatchModel& model) : BackendRecordSystem(backend), model_(model) {}

private:
    void Take(const Data& match) override
    {
        model_.PlayedMatchesCount = match.PlayedMatchesCount;
        model_.WonMatchesCount = match.WonMatchesCount;
        // The exchange stores the new difficulty and returns the one before it: an AiIndex of 4
        // followed by 6 makes LastAiIndexChange 2. A further record with the same values makes it
        // 0.
        model_.PrevDifficulty =
            std::exchange(model_.Difficulty, {match.CurrentAiContainerName.value_or(""), match.CurrentAiIndex, match.CurrentLevelMul,
                                              match.CurrentStreakLevelMul, match.CurrentRarityBonus});
    }

    MatchModel& model_;
};

}  // namespace Tarnwick::Pellaro::Match

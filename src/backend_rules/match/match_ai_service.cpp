/*
 * Moves the player along an ordered list of AI opponents after each match. A result first updates
 * the run of equal results; the match difference and that run then give a step, which is added to
 * the current index. Separately, a weighted random variation and the streak set level and rarity
 * modifiers for the next opponent. Everything is kept in the player's MatchUserData, and the
 * balancing tables are only read.
 */
#include "backend_rules/match/match_ai_service.h"

#include "backend_rules/backend_rules.h"
#include "data/records/general/random_helper.h"
#include "framework/log/log.h"

#include <algorithm>

namespace Tarnwick::Pellaro::BackendLogic::Match {

using BackendModel::MatchResult;
using Halvene::Log;

namespace {
constexpr int firstMatchThatIsWeighed = 3;

// Both counters start at 0 with the first result of a kind, so three wins after a loss give 0, 1,
// 2. The streak is signed, and draws lower it just as losses do: three draws give 0, -1, -2.
void UpdateResultData(BackendModel::Match::MatchUserData& match, MatchResult result)
{
    if (result == match.LastResult) {
        ++match.SameResultContinuousCount;
        match.SameResultStreak += result == MatchResult::Win ? 1 : -1;
    } else {
        match.LastResult = result;
        match.SameResultContinuousCount = match.SameResultStreak = 0;
    }
}
}  // namespace

MatchAiService::MatchAiService(BackendRules& rules) : rules_(rules)
{
    rules.hooks.Add(Application::OnLogin::MatchAi, {this, &MatchAiService::OnUserLogged});
}

void MatchAiService::OnUserLogged(UserDataResource& userData)
{
    auto& match = *userData->MatchUserData;
    // A player who already has an opponent keeps it; others start at the bottom of the list.
    if (match.CurrentAiContainerName.value_or("").empty()) SetNewIndex(match, 0);
}

void MatchAiService::HandleMatchResult(UserDataResource& userData, const BackendModel::Match::HandleResultParameters& parameters)
{
    auto& match = *userData->MatchUserData;
    // This comes first because the extra step and the streak multiplier read the updated run.
    UpdateResultData(match, parameters.MatchResult);
    int step = 1;
    // The current match is already counted, so matches 1 and 2 move up one place whatever their
    // result, and the third is the first to be weighed.
    if (match.PlayedMatchesCount < firstMatchThatIsWeighed) {
        match.CurrentLevelMul = match.CurrentStreakLevelMul = 1;
        match.CurrentRarityBonus = 0;
    } else {
        int base = GetBaseChangeStep(parameters.MatchDiff), extra = GetExtraChangeStep(match);
        Log::InfoFormat("Base change step: {0}, extra change step: {1}", base, extra);
        auto& variation = GetBotVariation();
        Log::InfoFormat("Bot variation: {0}, streak = {1}", variation.Name, match.SameResultStreak);
        step = base + extra;
        match.CurrentLevelMul = variation.LevelMul;
        match.CurrentRarityBonus = variation.RarityBonus;
        match.CurrentStreakLevelMul = GetStreakMultiplier(match);
    }
    SetNewIndex(match, match.CurrentAiIndex + step);
}

int MatchAiService::GetBaseChangeStep(int matchDiff) const
{
    // The bands must be in ascending order. With upper bounds -2, 1 and 5, a difference of 1 takes
    // the second band, and 9 takes the last although it exceeds 5.
    auto& bands = rules_.tables.aiChanging.Value();
    if (bands.size() < 2) {
        Log::ErrorFormat("Couldn't define change step for match diff: {0}", matchDiff);
        return 0;
    }
    // A band includes its upper bound; the last one has no bound.
    return std::find_if(bands.begin(), bands.end() - 1, [&](auto& band) { return matchDiff <= band.UpperRange; })->ChangeStep;
}

int MatchAiService::GetExtraChangeStep(const MatchData& match) const
{
    const BackendModel::Match::AiExtraChangingBalancingData* longest = nullptr;
    // Of the rows whose count divides the run, the longest wins: with rows for 2 and 4, a run of 4
    // takes the row for 4, and a run of 6 the row for 2. A row's count is a divisor, so it must
    // not be 0.
    for (auto& row : rules_.tables.aiExtraChanging.Value())
        if (row.ResultType == match.LastResult && match.SameResultContinuousCount % row.ContinuousCount == 0 &&
            (!longest || row.ContinuousCount > longest->ContinuousCount))
            longest = &row;
    return longest ? longest->ExtraChangeStep : 0;
}

const BackendModel::Match::AiBotVariationBalancingData& MatchAiService::GetBotVariation() const
{
    auto& variations = rules_.tables.aiBotVariation.Value();
    float total = 0;
    for (auto& variation : variations) total += static_cast<float>(variation.Weight);
    // With weights 1 and 3, a drawn 2.5 passes the first row, leaves 1.5 and takes the second. If
    // drawn equals the total, no row matches and the first one is used.
    float drawn = BackendModel::RandomHelper::Range(0.0f, total);
    for (auto& variation : variations) {
        if (drawn < static_cast<float>(variation.Weight)) return variation;
        drawn -= static_cast<float>(variation.Weight);
    }
    return variations.at(0);
}

float MatchAiService::GetStreakMultiplier(const MatchData& match) const
{
    auto& rows = rules_.tables.aiBotStreak.Value();
    auto row = std::ranges::find(rows, match.SameResultStreak, &BackendModel::Match::AiBotStreakBalancingData::Streak);
    if (row != rows.end()) return row->LevelMul;
    // Streaks beyond the table take its nearest end, so the rows must run from the lowest streak
    // to the highest.
    return match.SameResultStreak < 1 ? rows.at(0).LevelMul : rows.back().LevelMul;
}

void MatchAiService::SetNewIndex(MatchData& match, int index) const
{
    auto& order = rules_.tables.aiDifficultyOrder.Value();
    // Steps past either end stop there: with 10 rows, index 8 and step 3 give 9. The table needs
    // at least one row.
    match.CurrentAiIndex = std::clamp(index, 0, static_cast<int>(order.size()) - 1);
    match.CurrentAiContainerName = order.at(static_cast<std::size_t>(match.CurrentAiIndex)).ContainerName;
}

}  // namespace Tarnwick::Pellaro::BackendLogic::Match

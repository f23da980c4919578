/*
 * Picks a quest for the player in two random steps and adds it to the list. The difficulty is
 * drawn first, from weights that drop to zero once the player holds enough quests of that kind;
 * then a row is drawn evenly from those still free, falling back to other difficulties if need be.
 * The functions keep no state: what is held and what the tables say decide the odds afresh on each
 * call.
 */
#include "backend_rules/daily_quests/quest_draw.h"

#include "backend_rules/tables/rule_tables.h"
#include "data/records/daily_quests/daily_quests_helper.h"
#include "data/records/general/random_helper.h"
#include "framework/log/log.h"

#include <algorithm>
#include <array>

namespace Tarnwick::Pellaro::BackendLogic::DailyQuests {

using namespace BackendModel::DailyQuests;
using enum DailyQuestDifficulty;

namespace {
// A held quest whose row is gone counts towards no difficulty.
int CountHeld(const DailyQuestsUserData& held, const RuleTables& tables, DailyQuestDifficulty difficulty)
{
    return static_cast<int>(std::ranges::count_if(held.Quests, [&](const DailyQuestUserData& quest) {
        auto* row = DailyQuestHelper::GetQuestBalancing(quest.QuestId, tables.dailyQuests.Value());
        return row && row->Difficulty == difficulty;
    }));
}

// The draw runs over the sum of the remaining weights, not over 1, so a full difficulty passes its
// share to the others in proportion. With weights 0.5, 0.3, 0.15 and 0.05 and Easy full, the sum
// is 0.5, and a draw of 0.2 gives Medium, since 0.2 is below 0 + 0.3.
DailyQuestDifficulty GetDifficultyToUse(const DailyQuestsUserData& held, const RuleTables& tables)
{
    struct Chance {
        DailyQuestDifficulty difficulty;
        int maxAmount;
        float probability;
    };
    auto& settings = tables.dailyQuestsSettings.Value();
    std::array chances{Chance{Easy, settings.EasyMaxAmount, settings.EasyProbability},
                       Chance{Medium, settings.MediumMaxAmount, settings.MediumProbability},
                       Chance{Hard, settings.HardMaxAmount, settings.HardProbability},
                       Chance{Ultra, settings.UltraMaxAmount, settings.UltraProbability}};
    auto sum = 0.0f;
    for (auto& [difficulty, maxAmount, probability] : chances) {
        // The binding is a reference, so this zero is written into the array and the second loop
        // sees it.
        if (CountHeld(held, tables, difficulty) >= maxAmount) probability = 0;
        sum += probability;
    }
    auto drawn = BackendModel::RandomHelper::Range(0.0f, sum);
    auto passed = 0.0f;
    for (auto& [difficulty, maxAmount, probability] : chances)
        if (drawn < (passed += probability)) return difficulty;
    // Reached when all weights are zero, or when the draw equals the sum, because the comparison
    // is strict. That strictness also keeps a zero weight from being picked on a draw of 0.
    Halvene::Log::Error("Difficulty was not defined by random draw");
    return Easy;
}

// Of that difficulty or, if it has none left, of the easiest one that has any.
const DailyQuestBalancingData* DrawFrom(const std::vector<const DailyQuestBalancingData*>& free, DailyQuestDifficulty difficulty)
{
    // The drawn difficulty comes up a second time in the list; by then it is known to be empty, so
    // the repeat changes nothing.
    for (auto wanted : {difficulty, Easy, Medium, Hard, Ultra}) {
        std::vector<const DailyQuestBalancingData*> candidates;
        std::ranges::copy_if(free, std::back_inserter(candidates), [=](auto* row) { return row->Difficulty == wanted; });
        if (!candidates.empty())
            return candidates[static_cast<std::size_t>(BackendModel::RandomHelper::Range(0, static_cast<int>(candidates.size())))];
    }
    return nullptr;
}
}  // namespace

void DefineNewQuestForUser(DailyQuestsUserData& held, const RuleTables& tables, Engine::Ticks unlockTicks,
                           std::optional<int> claimedQuestId)
{
    std::vector<const DailyQuestBalancingData*> free;
    for (auto& row : tables.dailyQuests.Value()) {
        // Negative ids mark quests that only the starting list hands out.
        auto isStartingQuest = row.Id < 0;
        auto isHeld = std::ranges::find(held.Quests, row.Id, &DailyQuestUserData::QuestId) != held.Quests.end();
        // Without a claimed id the optional is empty and unequal to any number, so it excludes no
        // row.
        if (!isStartingQuest && !isHeld && row.Id != claimedQuestId) free.push_back(&row);
    }
    if (auto* drawn = DrawFrom(free, GetDifficultyToUse(held, tables))) held.Quests.push_back({drawn->Id, 0, unlockTicks});
    else Halvene::Log::Error("There is no daily quest left to give");
    // This and the addition above can move entries, so pointers into the player's quests must be
    // fetched again after the call.
    RemoveQuestsWithUnexistingId(held, tables);
}

void RemoveQuestsWithUnexistingId(DailyQuestsUserData& held, const RuleTables& tables)
{
    std::erase_if(held.Quests, [&](const DailyQuestUserData& quest) {
        return !DailyQuestHelper::GetQuestBalancing(quest.QuestId, tables.dailyQuests.Value());
    });
}

}  // namespace Tarnwick::Pellaro::BackendLogic::DailyQuests

/*
 * Pins down how a player's saved state behaves as data: the JSON it becomes, what comes back from
 * that text, how deep a copy goes and what a diff between two states holds. Most tests build a
 * state, change it and compare whole JSON texts, so a field that is added, renamed or moved shows
 * up as a changed string. The diff tests run one body over a table of changes, with an untouched
 * state against its altered copy. The last test leaves the records aside and checks the arithmetic
 * that restores energy while time passes.
 */
#include "data/records/player_state/user_data_helper.h"
#include "engine/json/json.h"
#include "framework/json/json.h"
#include "tests/support/player_states.h"

#include <gtest/gtest.h>

#include <functional>

using namespace Tarnwick;
using namespace Tarnwick::Pellaro::BackendLogic;
using Engine::FromJson;
using Engine::ToJson;

namespace {

using BackendModel::UserData::UserData;

TEST(UserData, ANewPlayerHasTheDefaultsOfEveryRecord)
{
    // The whole text is compared, so the order of the fields and the difference between null, an
    // empty list and 0 count as well. The two talent indexes start at -1, which keeps "nothing
    // unlocked" apart from index 0.
    EXPECT_EQ(
        ToJson(UserData{}),
        R"({"PlayerUserData":{"Level":0,"PendingLevelsToReward":[],"Nick":"Guest","IconIndex":0,"LoginTicks":0,)"
        R"("IsTutorialDisabled":false,"IsAdsLadderAlternativeRewards":false},)"
        R"("EnergyUserData":{"EnergyData":{"MaxEnergy":0,"LastEnergyRestoreInTimeUpdateTick":0,"LastEnergyRestoreAmount":0,)"
        R"("TicksLeftForNextRestore":0,"LastRvRefillTimeSpans":[]}},)"
        R"("InventoryUserData":{"ItemsData":[]},"TalentsUserData":{"LastUnlockedPerkIndex":-1,"LastUnlockedSkillIndex":-1},)"
        R"("CharacterItemsUserData":{"Data":[]},"LootBoxesUserData":{"OpenBoxesCount":0,"HadPurchaseLootboxForHc":false},)"
        R"("LeagueUserData":{"CurrentLeagueIndex":0,"CurrentLeagueId":null,"CurrentLeagueInstanceId":null,"IsInFakedLeague":false,)"
        R"("FakedLeagueData":null,"LastFinishedLeaguePlace":0,"LastFinishedLeagueId":null,"LastFinishedLeaguePoints":0},)"
        R"("MatchUserData":{"PlayedMatchesCount":0,"WonMatchesCount":0,"LastResult":0,"SameResultStreak":0,"CurrentAiIndex":0,)"
        R"("CurrentLevelMul":0,"CurrentRarityBonus":0,"CurrentAiContainerName":null,"CurrentStreakLevelMul":0,"ProvidedRewards":null,)"
        R"("SameResultContinuousCount":0,"ConsumedFreeExtraTime":false},"ShopUserData":{"SpecialOfferPurchasesData":[]},)"
        R"("VanityItemsUserData":{"ItemsData":[]},"DailyQuestsUserData":{"Quests":[],"LastUserRefillTicks":0},)"
        R"("SeasonPassUserData":{"CurrentSeasonId":null,"SeasonStartTicks":0,"JoinTicks":0,"CollectedRewardsIndexes":[],)"
        R"("IsPremiumUser":false},"RewardsUserData":{"LastRewards":[]},)"
        R"("AdsLadderUserData":{"LastClaimedIndex":0,"NextRefreshTicks":0,"ClaimCooldownEndTicks":0},)"
        R"("TournamentUserData":{"PlayedTournamentsCount":0,"CurrentTournamentId":null}})");
}

TEST(UserData, ComesBackFromJsonAsItWas)
{
    // Comparing the texts before and after covers each field that is written. The three checks
    // below name values that are easily damaged on the way.
    auto text = ToJson(PlayerStates::Rich(3, 3));
    auto read = FromJson<UserData>(text);
    EXPECT_EQ(ToJson(read), text);
    // This number lies far above 2^53, where a double can no longer hold every integer. Reading it
    // through a double would change its last digits.
    EXPECT_EQ(read.PlayerUserData->LoginTicks, 638'712'345'678'901'234);
    // 1.1 has no exact binary form, so this exact comparison passes only if the text brings back
    // the very same float.
    EXPECT_EQ(read.MatchUserData->CurrentLevelMul, 1.1f);
    // An empty name must stay an empty string and not turn into null, which is the default and a
    // different value in the diff.
    EXPECT_EQ(read.MatchUserData->CurrentAiContainerName, "");
}

TEST(UserData, ComesBackFromTheFrameworksJsonAsItWas)
{
    namespace Json = Halvene::Serialization::Json;
    // The engine's ToJson serves as the measure on both sides, so the two JSON writers may format
    // their text differently as long as no value is lost between them.
    auto user = PlayerStates::Rich(3, 3);
    EXPECT_EQ(ToJson(*Json::DeserializeFromString<UserData>(Json::SerializeToString(user))), ToJson(user));
}

TEST(UserData, ReadsAnOlderTextAndRefusesABrokenOneWhole)
{
    // Three kinds of difference are tolerated here: the unknown key "Gone" is skipped together
    // with its list, fields missing from a record keep their defaults, and a record missing
    // altogether, such as the shop, still exists.
    auto user = FromJson<UserData>(R"({"PlayerUserData":{"Level":3,"Gone":[1]},"TalentsUserData":{}})");
    EXPECT_EQ(user.PlayerUserData->Level, 3);
    EXPECT_EQ(user.PlayerUserData->Nick, "Guest");
    EXPECT_EQ(user.TalentsUserData->LastUnlockedPerkIndex, -1);
    EXPECT_TRUE(user.ShopUserData);
    try {
        // Level 9 stands before the broken value and is read first. The exception leaves FromJson
        // before the assignment happens, so user still has level 3 afterwards.
        user = FromJson<UserData>(R"({"PlayerUserData":{"Level":9},"MatchUserData":{"LastResult":"Win"}})");
        ADD_FAILURE();
    } catch (const Engine::JsonError& error) {
        // The message gives the path to the field and a position counted from zero: 60 characters
        // stand before the opening quote of "Win".
        EXPECT_STREQ(error.what(), "JSON: MatchUserData.LastResult: expected a number, found a string at character 60");
    }
    EXPECT_EQ(user.PlayerUserData->Level, 3);
}

TEST(UserData, ACopySharesNoRewards)
{
    auto user = PlayerStates::Rich(3, 3);
    // The text is taken before the original is altered. The clears below reach through nested
    // objects, so a copy that shared them would lose its rewards too and no longer match this
    // text.
    auto text = ToJson(user);
    auto copy = UserDataHelper::CreateCopy(user);
    user.MatchUserData->ProvidedRewards->PlainRewards.clear();
    user.RewardsUserData->LastRewards[0]->LootBoxes.clear();
    EXPECT_EQ(ToJson(copy), text);
}

// What the diff contains after a change to the rich state. Every record that the text leaves out is null.
struct DiffCase {
    // Becomes the last part of the test's name, so it has to be unique and may hold only letters
    // and digits.
    std::string_view name;
    // Receives the copy of the rich state and alters it in place.
    std::function<void(UserData&)> change;
    // The expected records as one string: the field's name directly followed by its JSON, without
    // separators. An empty string means that the change is not reported.
    std::string_view diff;
};

class UserDataDiffTest : public testing::TestWithParam<DiffCase> {};

TEST_P(UserDataDiffTest, ContainsOnlyTheChanges)
{
    auto previous = PlayerStates::Rich(3, 2);
    // The copy has to be deep, or the change below would reach previous as well and every diff
    // would be empty.
    auto current = UserDataHelper::CreateCopy(previous);
    GetParam().change(current);
    auto diff = UserDataHelper::CreateDiff(previous, current);
    // The rewards record is present with an empty list even when nothing has changed. It is
    // checked once here and then removed, so that the expected texts need not repeat it.
    EXPECT_EQ(ToJson(diff.RewardsUserData), R"({"LastRewards":[]})");
    diff.RewardsUserData.reset();

    std::string present;
    // Visits the records in their declared order and skips the null ones, so present shows both
    // which records were reported and what they contain.
    Engine::ForEachField(diff, [&](auto& field, auto& record) {
        if (record) present += std::string(field.name) + ToJson(*record);
    });
    EXPECT_EQ(present, GetParam().diff);
}

// A reported record carries its plain values along, while its lists hold just the new or changed
// entries: pending levels 40, 41, 41, 42 are reported as 41, 42. Tick fields of the quests, season
// pass and ads ladder come out as -1 in cases that leave them alone. Cases with an empty text show
// changes that do not count, such as a level multiplier that moves by 0.005.
INSTANTIATE_TEST_SUITE_P(
    AllRecords, UserDataDiffTest,
    testing::Values(
        DiffCase{"Nothing", [](UserData&) {}, ""},
        DiffCase{"Nick", [](UserData& user) { user.PlayerUserData->Nick = "Ola"; },
                 R"(PlayerUserData{"Level":40,"PendingLevelsToReward":null,"Nick":"Ola","IconIndex":7,"LoginTicks":638712345678901234,)"
                 R"("IsTutorialDisabled":false,"IsAdsLadderAlternativeRewards":false})"},
        DiffCase{"NewLevels", [](UserData& user) { *user.PlayerUserData->PendingLevelsToReward = {40, 41, 41, 42}; },
                 R"(PlayerUserData{"Level":40,"PendingLevelsToReward":[41,42],"Nick":"Żółty \"Bęben\"","IconIndex":7,)"
                 R"("LoginTicks":638712345678901234,"IsTutorialDisabled":false,"IsAdsLadderAlternativeRewards":false})"},
        DiffCase{"ClientSwitches", [](UserData& user) { user.PlayerUserData->IsTutorialDisabled = true; }, ""},
        DiffCase{"Energy", [](UserData& user) { user.EnergyUserData->EnergyData.SetLastRvRefillTimespan(7, 2); },
                 R"(EnergyUserData{"EnergyData":{"MaxEnergy":10,"LastEnergyRestoreInTimeUpdateTick":638712345678901234,)"
                 R"("LastEnergyRestoreAmount":2,"TicksLeftForNextRestore":1,"LastRvRefillTimeSpans":[638712345678901233,7]}})"},
        DiffCase{"LastEnergyAmount", [](UserData& user) { user.EnergyUserData->EnergyData.LastEnergyRestoreAmount = 9; }, ""},
        DiffCase{"Inventory",
                 [](UserData& user) {
                     auto& items = user.InventoryUserData->ItemsData;
                     // Erasing comes first, so items[1] below is the entry that was third before.
                     // The diff does not mention the erased item; an item that is used up has to
                     // stay in the list with amount 0 to be reported.
                     items.erase(items.begin());
                     items[1].Amount = 0;
                     items.push_back({"LeaguePoints", 4});
                 },
                 R"(InventoryUserData{"ItemsData":[{"Id":"SkillTokens","Amount":0},{"Id":"LeaguePoints","Amount":4}]})"},
        DiffCase{"Talents", [](UserData& user) { user.TalentsUserData->LastUnlockedSkillIndex = 13; },
                 R"(TalentsUserData{"LastUnlockedPerkIndex":32767,"LastUnlockedSkillIndex":13})"},
        DiffCase{"Characters",
                 [](UserData& user) {
                     auto& characters = user.CharacterItemsUserData->Data;
                     // A new CharacterId alone is not reported: the expected text has no ch_99.
                     characters[0].CharacterId = "ch_99";
                     characters[2].Level = 8;
                     // Erasing shifts the later entries down, so the level of characters[2] has to
                     // be set before this. Like an erased item, the erased character leaves no
                     // trace in the diff.
                     characters.erase(characters.begin() + 1);
                     characters.push_back({7, "ch_01", Pellaro::RarityType::Rare});
                 },
                 R"(CharacterItemsUserData{"Data":[{"ItemIndex":2,"CharacterId":"ch_2","Rarity":9890,"Level":8},)"
                 R"({"ItemIndex":7,"CharacterId":"ch_01","Rarity":12397,"Level":0}]})"},
        DiffCase{"LootBoxesAndLeague",
                 [](UserData& user) {
                     // Neither the count of opened boxes nor the league index makes its record
                     // appear in the diff.
                     user.LootBoxesUserData->OpenBoxesCount = 301;
                     user.LeagueUserData->CurrentLeagueIndex = 9;
                 },
                 ""},
        DiffCase{"MatchNearlyTheSame", [](UserData& user) { user.MatchUserData->CurrentLevelMul += 0.005f; }, ""},
        DiffCase{"Match",
                 [](UserData& user) {
                     // Losing a value counts as a change: both fields appear as null, next to the
                     // unchanged rest of the record.
                     user.MatchUserData->ProvidedRewards.reset();
                     user.MatchUserData->CurrentAiContainerName.reset();
                 },
                 R"(MatchUserData{"PlayedMatchesCount":0,"WonMatchesCount":0,"LastResult":54252,"SameResultStreak":0,"CurrentAiIndex":0,)"
                 R"("CurrentLevelMul":1.1,"CurrentRarityBonus":0,"CurrentAiContainerName":null,"CurrentStreakLevelMul":0,)"
                 R"("ProvidedRewards":null,"SameResultContinuousCount":0,"ConsumedFreeExtraTime":false})"},
        DiffCase{"Shop",
                 [](UserData& user) {
                     user.ShopUserData->SpecialOfferPurchasesData.push_back({"starter", {{5}}});
                     // A purchase without a date is left out of the diff, so "starter" is reported
                     // alone.
                     user.ShopUserData->SpecialOfferPurchasesData.push_back({"old", std::nullopt});
                 },
                 R"(ShopUserData{"SpecialOfferPurchasesData":[{"Id":"starter","PurchaseDateTimeTicks":{"Ticks":5}}]})"},
        DiffCase{"Outfits", [](UserData& user) { user.VanityItemsUserData->ItemsData[1].Equipped = true; },
                 R"(VanityItemsUserData{"ItemsData":[{"Id":"outfit_item_1","Equipped":true}]})"},
        DiffCase{"QuestProgress", [](UserData& user) { user.DailyQuestsUserData->Quests[1].QuestProgress = 1; },
                 R"(DailyQuestsUserData{"Quests":[{"QuestId":2,"QuestProgress":1,"QuestUnlockTicks":638712345678901235}],)"
                 R"("LastUserRefillTicks":-1})"},
        DiffCase{"QuestRefill", [](UserData& user) { user.DailyQuestsUserData->LastUserRefillTicks = 8; },
                 R"(DailyQuestsUserData{"Quests":[],"LastUserRefillTicks":8})"},
        DiffCase{"SeasonReward", [](UserData& user) { user.SeasonPassUserData->CollectedRewardsIndexes.push_back(3); },
                 R"(SeasonPassUserData{"CurrentSeasonId":null,"SeasonStartTicks":-1,"JoinTicks":-1,"CollectedRewardsIndexes":[3],)"
                 R"("IsPremiumUser":false})"},
        DiffCase{"AdsLadderCooldown", [](UserData& user) { user.AdsLadderUserData->ClaimCooldownEndTicks = 0; }, ""},
        DiffCase{"AdsLadderClaim", [](UserData& user) { user.AdsLadderUserData = {4, user.AdsLadderUserData->NextRefreshTicks, 6}; },
                 R"(AdsLadderUserData{"LastClaimedIndex":4,"NextRefreshTicks":-1,"ClaimCooldownEndTicks":6})"},
        DiffCase{"Tournament", [](UserData& user) { user.TournamentUserData->CurrentTournamentId.reset(); },
                 R"(TournamentUserData{"PlayedTournamentsCount":12,"CurrentTournamentId":null})"}),
    [](auto& info) { return std::string(info.param.name); });

TEST(UserData, ADoubledKeyInTheEarlierStateDoesNotStopTheDiff)
{
    UserData previous, current;
    // The same id twice would break a lookup that insists on unique keys. The current amount 1
    // equals the first of the two entries, and no inventory change is reported.
    previous.InventoryUserData->ItemsData = {{"Energy", 1}, {"Energy", 2}};
    current.InventoryUserData->ItemsData = {{"Energy", 1}};
    EXPECT_FALSE(UserDataHelper::CreateDiff(previous, current).InventoryUserData);
}

TEST(EnergyRestoredInTime, CountsWholePeriodsUpToTheMaximum)
{
    constexpr auto second = Engine::ticksPerSecond;
    // One row of the table: the energy and timer before, the time that passes, and the amount,
    // restored count and timer expected afterwards. The maximum is 10 in all rows.
    struct Case {
        std::string_view name;
        int amount;
        // left is the time until the next unit at the last update; elapsed is counted from that
        // update and may be negative.
        Engine::Ticks left, elapsed;
        int period;
        // restored counts the periods that ended, even those whose energy no longer fits under the
        // maximum.
        int newAmount, restored;
        Engine::Ticks newLeft;
    };
    // In "two due", units arrive after 60 and 120 of the 150 seconds, which leaves 30 for the
    // next. In "reaches the maximum", one arrives after 1 second and two more by second 121, so 3
    // are counted, but 9 rises only to 10 and the timer returns to a full period. A huge gap stops
    // at the largest int, a negative one changes neither amount nor timer, and a timer of 3600
    // seconds is first cut to the period: 60 - 10 = 50.
    for (auto& [name, amount, left, elapsed, period, newAmount, restored, newLeft] : std::initializer_list<Case>{
             {"not due", 3, 60 * second, 59 * second, 60, 3, 0, second},
             {"two due", 3, 60 * second, 150 * second, 60, 5, 2, 30 * second},
             {"just due", 3, 60 * second, 60 * second, 60, 4, 1, 60 * second},
             {"reaches the maximum", 9, second, 150 * second, 60, 10, 3, 60 * second},
             {"already full", 10, 60 * second, 150 * second, 60, 10, 0, 60 * second},
             {"above the maximum", 12, 60 * second, 150 * second, 60, 12, 0, 60 * second},
             {"since the year 1", 0, 0, 638'000'000'000'000'000, 1, 10, 2'147'483'647, second},
             {"the clock was ahead before", 3, 40 * second, -3600 * second, 60, 3, 0, 40 * second},
             {"longer left than a period", 3, 3600 * second, 10 * second, 60, 3, 0, 50 * second},
             {"no period", 3, 60 * second, 150 * second, 0, 3, 4, 60 * second},
         }) {
        // The values are the maximum, the tick of the last update, the amount restored then and
        // the ticks left. The 4 differs from the counts that are calculated, so "no period" can
        // show that it was kept.
        BackendModel::Energy::EnergyData before{10, 1000, 4, left};
        auto update =
            BackendModel::Energy::EnergyUserData::CreateEnergyDataWithAmountRestoredInTime(before, amount, 1000 + elapsed, period);
        EXPECT_EQ(update.Amount, newAmount) << name;
        EXPECT_EQ(update.EnergyData.LastEnergyRestoreAmount, restored) << name;
        EXPECT_EQ(update.EnergyData.TicksLeftForNextRestore, newLeft) << name;
        // The update tick moves to the new time even when the clock went backwards. Only a period
        // of 0 leaves the data as it was, which also avoids a division by zero.
        EXPECT_EQ(update.EnergyData.LastEnergyRestoreInTimeUpdateTick, period ? 1000 + elapsed : 1000) << name;
    }
}

}  // namespace

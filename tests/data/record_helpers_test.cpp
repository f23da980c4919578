/*
 * Pins down the edge cases of small helpers and records: bounds of random ranges, ambiguous
 * searches, slots and day borders in ticks, the order of rarities, and what happens to absent or
 * null JSON fields. Records are either built in place or read with FromJson, then asked for
 * derived values. The tests share no fixture; the random one seeds its generator itself, so its
 * draws do not depend on which tests ran before.
 */
#include "data/records/characters/characters_balancing.h"
#include "data/records/characters/rarity_extensions.h"
#include "data/records/daily_quests/daily_quests_helper.h"
#include "data/records/general/collection_extensions.h"
#include "data/records/general/random_helper.h"
#include "data/records/loot_boxes/loot_boxes_balancing.h"
#include "data/records/match/match_messages.h"
#include "data/records/shop/shop_balancing.h"
#include "engine/json/json.h"

#include <gtest/gtest.h>

using namespace Tarnwick::BackendModel;
using Engine::FromJson;
using Engine::ToJson;

TEST(RandomHelper, NeverDrawsTheMaximum)
{
    RandomHelper::Seed(1);
    bool drawn[2] = {};
    for (int i = 0; i < 100; ++i) drawn[LootBoxes::IntRange{1, 3}.GetRandom() - 1] = true;  // the sanitizer would report a 3
    EXPECT_TRUE(drawn[0] && drawn[1]);
    // Equal bounds are allowed and give that bound, although the maximum is otherwise excluded;
    // only reversed bounds throw.
    EXPECT_EQ(RandomHelper::Range(5, 5), 5);
    EXPECT_THROW(RandomHelper::Range(6, 5), std::invalid_argument);
}

TEST(SafeSingleOrDefault, IsNullWhenSeveralMatch)
{
    std::vector<int> numbers{1, 2, 2};
    // The result points into the vector itself, so it is valid only as long as the vector is
    // neither changed nor gone.
    EXPECT_EQ(SequenceExtensions::SafeSingleOrDefault(numbers, [](int number) { return number == 1; }), &numbers[0]);
    EXPECT_EQ(SequenceExtensions::SafeSingleOrDefault(numbers, [](int number) { return number == 2; }), nullptr);
}

TEST(DailyQuests, NewOnesComeAtTheNextSlotOfTheDay)
{
    constexpr auto second = Engine::ticksPerSecond, hour = 3600 * second, day = 24 * hour;
    constexpr auto today = 738'000 * day, fraction = second / 4;
    using DailyQuests::DailyQuestHelper::CalculateQuestUnlockTicks;
    // 9:15:30 and a quarter second becomes 12:00:00 and a quarter: minutes and seconds are cut
    // off, but the part below a second is kept.
    EXPECT_EQ(CalculateQuestUnlockTicks(4, 0, today + 9 * hour + 930 * second + fraction), today + 12 * hour + fraction);
    // Hour 28 is 4:00 on the next day, so the search runs past midnight.
    EXPECT_EQ(CalculateQuestUnlockTicks(4, 4, today + 23 * hour), today + 28 * hour);
    EXPECT_EQ(CalculateQuestUnlockTicks(0, 0, today + 9 * hour), today + 10 * hour);

    using DailyQuests::DailyQuestsHelper::WasRefillToday;
    EXPECT_TRUE(WasRefillToday(today, today + day - 1));
    EXPECT_FALSE(WasRefillToday(today - 1, today));
    // Both ticks lie on the same day, yet a first argument of 0 gives false.
    EXPECT_FALSE(WasRefillToday(0, 5));
}

TEST(Rarities, AreOrderedByRankNotByNumber)
{
    using namespace Tarnwick::Pellaro::RarityExtensions;
    EXPECT_TRUE(IsBetterThan(Epic, Rare) && IsBetterThan(Common, None) && IsBetterOrEqual(Rare, Rare) && !IsBetterThan(Rare, Rare));
    EXPECT_EQ(GetNextRarity(Titanium4), Ultra);
    EXPECT_EQ(GetNextRarity(None), Common);
    EXPECT_EQ(GetNextRarity(Ultra5), Ultra5);
    // The lower end stops at Common and does not fall back to None, though None leads up to
    // Common.
    EXPECT_EQ(GetPrevRarity(Common), Common);
    EXPECT_EQ(GetPrevRarity(Platinum), Legendary2);
}

TEST(LootBoxes, KnowTheirPossibleRarities)
{
    using Tarnwick::Pellaro::RarityType;
    LootBoxes::LootBoxBalancingData box{.CommonProbability = 0.7f, .EpicProbability = 0.3f};
    EXPECT_EQ(LootBoxes::LootBoxesHelper::GetLootBoxRarities(box), (std::vector{RarityType::Common, RarityType::Epic}));
    EXPECT_EQ(box.GetBestPossibleRarity(), RarityType::Epic);
    EXPECT_EQ(LootBoxes::LootBoxBalancingData{}.GetBestPossibleRarity(), RarityType::Common);
}

TEST(Balancing, StatisticsComeFromTheTableAndLeaveItAlone)
{
    auto character = FromJson<Characters::CharacterBalancingData>(
        R"({"Id":"ch_06","Type":9812,"Sprint":12,"Stamina":11,"Shot":10,"Pass":9,"Tackles":8,"Stats":{"Shot":{"Value":99}}})");
    auto stats = character.Stats();
    // The five numbers sum to 50, and 50 / 7 cut to a whole number is 7, which fits two further
    // stats counting as zero. The 99 under "Stats" has no effect.
    EXPECT_EQ(stats.GetAllStatsAverage(), 7);
    stats.FindStat("Shot")->Value = 20;
    // The empty argument is not neutral: Shot goes from 20 to 30.
    stats.AddStats({});
    EXPECT_EQ(stats.Shot.Value, 30);
    EXPECT_EQ(character.Stats().Shot.Value, 10);
}

TEST(Balancing, ShopOffersShareTheirCommonPart)
{
    auto event = FromJson<Shop::ShopEventOfferBalancingData>(
        R"({"Id":"cup","Group":72110,"StartConditionId":41256,"PlayerSegments":[1,2],"StartDateTime":{"Ticks":638000000000000001},)"
        R"("Rewards":[{"RewardId":87123,"Amount":5,"Parameter1":null}]})");
    const Shop::IShopOfferBalancingData& offer = event;
    EXPECT_EQ(offer.Id, "cup");
    EXPECT_EQ(offer.Rewards.at(0).Amount, 5);
    // A double is too coarse for this number and would lose the final 1, so it has to be read as
    // an integer.
    EXPECT_EQ(event.StartDateTime->Ticks, 638000000000000001);
    EXPECT_EQ(FromJson<Shop::ShopDailyOfferBalancingData>(R"({"Group":72110})").Group, Shop::ShopGroup::DailyDeals);
}

TEST(Messages, AnAbsentLeagueStatusStaysAbsent)
{
    EXPECT_EQ(ToJson(Match::HandleResultResponse{nullptr, std::nullopt, std::nullopt}),
              R"({"ProvidedAllRewards":null,"StatusData":null,"ResultData":null})");
    // A default response does have StatusData; leaving it out takes an explicit nullopt.
    EXPECT_TRUE(Match::HandleResultResponse{}.StatusData);
}

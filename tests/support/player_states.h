// Player states for tests and benchmarks.
#pragma once
#include "data/records/player_state/user_data.h"

#include <string>

namespace PlayerStates {

using Tarnwick::BackendModel::UserData::UserData;

// Builds player data in memory from fixed values, so equal arguments give equal contents in each
// run. SomeRewards makes one set of rewards, and Rich fills a whole user, using such sets for the
// recent rewards. The two counts of Rich set only how long the lists of characters and outfits
// become, which lets a caller choose the size of the data.
inline std::shared_ptr<Tarnwick::BackendModel::Rewards::AllRewardsData> SomeRewards(int amount)
{
    using namespace Tarnwick::BackendModel::Rewards;
    auto rewards = std::make_shared<AllRewardsData>();
    // The amount applies to the two currencies; the character always counts one. Both an empty
    // text and a missing one occur, so code that mixes them up can be noticed.
    rewards->PlainRewards = {{RewardId::CurrencySc, amount, "", ""}, {RewardId::Character, 1, "ch_06", std::nullopt}};
    rewards->LootBoxes = {{"Rare", {{RewardId::CurrencyHc, amount, "", ""}}}};
    return rewards;
}

// Fills every record, some members with the limits of their types.
inline UserData Rich(int characters = 500, int outfits = 150)
{
    using namespace Tarnwick;
    // Other times are this one or a few ticks away, so nothing depends on the clock.
    constexpr Engine::Ticks now = 638'712'345'678'901'234;
    UserData user;
    *user.PlayerUserData = {.Level = 40, .PendingLevelsToReward = {{39, 40}}, .Nick = "Żółty \"Bęben\"", .IconIndex = 7, .LoginTicks = now};
    user.EnergyUserData->EnergyData = {10, now, 2, 1, {now - 2, now - 1}};
    // The quantity is the largest signed 32-bit number; adding even one more would not fit that
    // type.
    for (auto* id : {"SoftCurrency", "HardCurrency", "SkillTokens", "KeyCommon", "KeyRare", "Energy", "SeasonPoints"})
        user.InventoryUserData->ItemsData.push_back({id, 2'147'483'647});
    user.InventoryUserData->ItemsData.push_back({"PlayerExp", 100});  // never enough for the next level
    *user.TalentsUserData = {32'767, 12};
    // Ids and the last number repeat: character 45 has the id "ch_5" and the number 15. With 500
    // characters, each of the 40 ids occurs 12 or 13 times.
    for (int i = 0; i < characters; ++i)
        user.CharacterItemsUserData->Data.push_back({i, "ch_" + std::to_string(i % 40), Pellaro::RarityType::Epic, i % 30});
    *user.LootBoxesUserData = {300, true};
    user.LeagueUserData->CurrentLeagueId = "league_3";
    user.LeagueUserData->FakedLeagueData = {now, "league_3", {{"me", "Guest", 1, 40}}, {{5, "Bot", 2, 39}, {6, "Bot 2", 3, 38}}};
    user.MatchUserData->LastResult = BackendModel::MatchResult::Walkover;
    // A float cannot hold 1.1 exactly, so this shows whether digits are lost when the state is
    // written and read.
    user.MatchUserData->CurrentLevelMul = 1.1f;
    user.MatchUserData->CurrentAiContainerName = "";
    user.ShopUserData->SpecialOfferPurchasesData = {{"starter", {{now}}}, {"old", std::nullopt}};
    // Every tenth item has the flag set, beginning with the first: 15 of 150.
    for (int i = 0; i < outfits; ++i) user.VanityItemsUserData->ItemsData.push_back({"outfit_item_" + std::to_string(i), i % 10 == 0});
    user.DailyQuestsUserData->Quests = {{1, 2, now}, {2, 0, now + 1}};
    user.SeasonPassUserData->CurrentSeasonId = "seasonPass_4";
    user.SeasonPassUserData->CollectedRewardsIndexes = {1, 2};
    for (int i = 1; i <= 5; ++i) user.RewardsUserData->LastRewards.push_back(SomeRewards(i));
    // Needs the loop before it, since it takes the last of the five, with the amount 5.
    user.MatchUserData->ProvidedRewards = user.RewardsUserData->LastRewards.back();
    *user.AdsLadderUserData = {3, now, now + 5};
    *user.TournamentUserData = {12, "tournament_2"};
    return user;
}

}  // namespace PlayerStates

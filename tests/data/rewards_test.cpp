/*
 * Checks how stored reward data becomes typed rewards and back, and how the list of recent bundles
 * is kept. The first test sends a table of data through the factory and compares both the text and
 * the data that each reward gives. The second fills one list step by step, so its later checks
 * depend on the bundles added before.
 */
#include "data/records/rewards/rewards_factory_service.h"
#include "data/records/rewards/rewards_user_data.h"
#include "tests/support/player_states.h"

#include <gtest/gtest.h>

using namespace Tarnwick;
using namespace Tarnwick::BackendModel::Rewards;

TEST(RewardsFactory, MakesTypedRewardsThatTurnBackIntoData)
{
    struct Case {
        RewardData data;
        std::string_view text;
        // Not always equal to data, since the trip normalizes it. Omitted parameters return as "",
        // the position "Coach" becomes Defender, and the number "12397" becomes Rare. Rarity names
        // are case-sensitive: "rare" ends as None, while the number "7" is kept.
        RewardData back;
    };
    for (auto& [data, text, back] : std::initializer_list<Case>{
             {{RewardId::CurrencySc, 100}, "InventoryItem: id: SoftCurrency amount: 100", {RewardId::CurrencySc, 100, "", ""}},
             {{RewardId::TrainingBookGoalie, 2}, "InventoryItem: id: TrainingBookGk amount: 2", {RewardId::TrainingBookGoalie, 2, "", ""}},
             {{RewardId::Character, 1, "ch_06", "Rare"},
              "Character: id: ch_06 rarity: Rare amount: 1",
              {RewardId::Character, 1, "ch_06", "Rare"}},
             {{RewardId::Character, 1, {}, "rare"}, "Character: id:  rarity: None amount: 1", {RewardId::Character, 1, "", "None"}},
             {{RewardId::Character, 1, "a", "7"}, "Character: id: a rarity: 7 amount: 1", {RewardId::Character, 1, "a", "7"}},
             {{RewardId::CharacterAtPosition, 1, "Coach", ""},
              "Character: type: Defender rarity: Common amount: 1",
              {RewardId::CharacterAtPosition, 1, "Defender", "Common"}},
             {{RewardId::CharacterRandom, 2, "12397"}, "Character: rarity: Rare amount: 2", {RewardId::CharacterRandom, 2, "Rare", ""}},
             {{RewardId::TrainingBookRandom, 3},
              "Tarnwick.BackendModel.Rewards.TrainingBookRandomReward",
              {RewardId::TrainingBookRandom, 3, "", ""}},
             {{RewardId::ArenaStage, 1, "arena_0"}, "Arena stage: arena id: arena_0", {RewardId::ArenaStage, 1, "arena_0", ""}},
             {{RewardId::LootBoxEpic, 2}, "LootBox: type: Epic amount: 2", {RewardId::LootBoxEpic, 2, "", ""}},
             {{RewardId::VanityItem, 1, "hat"}, "Tarnwick.BackendModel.Rewards.VanityItemReward", {RewardId::VanityItem, 1, "hat", ""}},
         }) {
        auto reward = RewardsFactoryService().GetReward(data);
        ASSERT_TRUE(reward) << text;
        EXPECT_EQ(reward->ToString(), text);
        EXPECT_EQ(reward->ToRewardData(), back) << text;
    }
    EXPECT_EQ(RewardsFactoryService().GetReward({RewardId::None, 1}), nullptr);
    EXPECT_EQ(RewardsFactoryService().GetReward({RewardId{5}, 1}), nullptr);
    // An unknown item still converts, but to the id for which GetReward returns null above.
    EXPECT_EQ(InventoryItemReward("Unknown", 1).ToRewardData().RewardId, RewardId::None);
}

TEST(RewardsHelper, KeepsTheLastFiveBundles)
{
    // The null and six bundles make seven entries, of which the newest five stay: 2 to 6. Adding
    // has to cope with the null on the way.
    RewardsUserData rewards{{nullptr}};  // as a damaged save may have it
    for (int i = 1; i <= 6; ++i) RewardsHelper::AddToRewardsList(rewards, PlayerStates::SomeRewards(i));
    ASSERT_EQ(rewards.LastRewards.size(), 5u);
    EXPECT_EQ(*rewards.LastRewards.front(), *PlayerStates::SomeRewards(2)) << "the comparison ignores the identifiers";
    EXPECT_NE(rewards.LastRewards.front()->RewardId, PlayerStates::SomeRewards(2)->RewardId);

    // Index 3 holds bundle 5. The copy keeps its RewardId, so adding it replaces the old entry in
    // place and pushes nothing out. The last check compares pointers: the list holds this very
    // object.
    auto grown = std::make_shared<AllRewardsData>(*rewards.LastRewards[3]);
    grown->PlainRewards.push_back({RewardId::Exp, 1, "", ""});
    RewardsHelper::AddToRewardsList(rewards, grown);
    ASSERT_EQ(rewards.LastRewards.size(), 5u) << "a bundle is listed once";
    EXPECT_EQ(rewards.LastRewards[3], grown);
}

/*
 * Hands lists of rewards to the debug rule and compares the bundle in the answer, the player's
 * amounts and items, and the complaints. Provide() wraps the call and returns the bundle, which
 * can differ from the request: unsupported kinds drop out and random ones become concrete. Each
 * test starts a new player, whose 50 SoftCurrency are the base of the expected sums.
 */
#include "tests/backend_rules/rules_test.h"

using namespace Tarnwick::BackendModel::Rewards;
using testing::ElementsAre;
using testing::HasSubstr;

namespace {

struct RewardsRulesTest : RulesTest {
    AllRewardsData Provide(std::vector<RewardData> rewards)
    {
        auto answer = Call<AllRewardsData>("Debug_ProvideReward", Debug_ProvideRewardsParameters(std::move(rewards)));
        // EXPECT and not ASSERT, because ASSERT can only leave a void function. Without data,
        // value() then throws and ends the test.
        EXPECT_FALSE(answer.IsError);
        return answer.Data.value();
    }
};

TEST_F(RewardsRulesTest, AreAddedToThePlayersStateAndReturned)
{
    StartNewPlayer();
    auto given = Provide({{RewardId::CurrencySc, 7, "", ""},
                          {RewardId::ChestKeyRare, 0, "", ""},
                          {RewardId::VanityItem, 2, "face_c_02", ""},
                          {RewardId::VanityItem, 1, "unknown", ""}});
    EXPECT_THAT(given.PlainRewards,
                ElementsAre(RewardData{RewardId::CurrencySc, 7, "", ""}, RewardData{RewardId::ChestKeyRare, 0, "", ""},
                            RewardData{RewardId::VanityItem, 2, "face_c_02", ""}, RewardData{RewardId::VanityItem, 1, "unknown", ""}));
    EXPECT_EQ(Amount("SoftCurrency"), 57);
    // An amount of 0 still creates the inventory entry.
    EXPECT_TRUE(rules.inventory.HasItem(Document(), "KeyRare"));
    // The unknown id is repeated in the answer but does not become an item, so face_c_02 is the
    // last one.
    EXPECT_EQ(State().VanityItemsUserData->ItemsData.back().Id, "face_c_02");
    EXPECT_EQ(State().RewardsUserData->LastRewards.back()->RewardId, given.RewardId);
}

TEST_F(RewardsRulesTest, UnknownKindsAreLeftOut)
{
    StartNewPlayer();
    auto given = Provide({{RewardId::ArenaStage, 1, "arena_1", ""}, {RewardId::None, 1}, {RewardId::CurrencySc, 7}});
    EXPECT_EQ(given.PlainRewards.size(), 1);
    EXPECT_EQ(Amount("SoftCurrency"), 57);
    EXPECT_THAT(complaints,
                ElementsAre(HasSubstr("Not supported reward! Arena stage: arena id: arena_1"), HasSubstr("Not supported reward! ")));
}

TEST_F(RewardsRulesTest, ManyRandomBooksAreOfTwoKinds)
{
    StartNewPlayer();
    auto books = [this] {
        int sum = 0;
        for (auto* id : {"TrainingBookDef", "TrainingBookGk", "TrainingBookWingerL", "TrainingBookWingerR"}) sum += Amount(id);
        return sum;
    };
    for (int i = 0; i < 40; ++i) {
        int before = books();
        auto few = Provide({{RewardId::TrainingBookRandom, 10}}).PlainRewards;
        ASSERT_EQ(few.size(), 1);
        EXPECT_EQ(few[0].Amount, 10);
        // 10 books stay one kind, 11 are split over two, and the odd one goes to the first: 6 + 5.
        auto many = Provide({{RewardId::TrainingBookRandom, 11}}).PlainRewards;
        ASSERT_EQ(many.size(), 2);
        EXPECT_EQ(many[0].Amount, 6);
        EXPECT_EQ(many[1].Amount, 5);
        EXPECT_NE(many[0].RewardId, many[1].RewardId);
        EXPECT_EQ(books(), before + 21);
    }
}

}  // namespace

/*
 * Opens loot boxes in three ways: through the debug call, through a granted reward, and straight
 * through the rules where many draws are needed. The player's document decides part of the
 * outcome, since the count of opened boxes and of played tournaments change what a box can hold,
 * so tests set these before drawing. The last test draws rewards without opening boxes.
 */
#include "tests/backend_rules/rules_test.h"

#include <map>
#include <set>

using namespace Tarnwick::BackendModel::LootBoxes;
using namespace Tarnwick::BackendModel::Rewards;
using Tarnwick::BackendModel::Characters::CharacterType;
using Tarnwick::Pellaro::RarityType;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

struct LootBoxesRulesTest : RulesTest {
    std::vector<RewardData> Open(const std::string& type)
    {
        auto answer = Call<LootBoxOpenResponse>("OpenLootboxDebug", OpenLootBoxParameters(type));
        EXPECT_FALSE(answer.IsError);
        return answer.Data->AllRewards->LootBoxes.at(0).Rewards;
    }
};

TEST_F(LootBoxesRulesTest, TheFirstBoxIsAlwaysTheSame)
{
    StartNewPlayer();
    auto cards = State().CharacterItemsUserData->Data.size();
    // The box is "Epic" but the card is "Rare": the fixed first reward ignores the type that was
    // asked for.
    EXPECT_THAT(Open("Epic"), ElementsAre(RewardData{RewardId::Character, 1, "ch_01", "Rare"}));
    EXPECT_EQ(State().CharacterItemsUserData->Data.size(), cards + 1);
    EXPECT_EQ(State().LootBoxesUserData->OpenBoxesCount, 1);

    EXPECT_THAT(Open("Epic").at(0).Parameter2, testing::AnyOf("Epic", "Legendary"));
    EXPECT_THAT(Open("Wooden"), IsEmpty());
    EXPECT_THAT(complaints, ElementsAre(HasSubstr("Not supported reward! ")));
    // The unknown type gave nothing, yet its box is counted like the others.
    EXPECT_EQ(State().LootBoxesUserData->OpenBoxesCount, 3);
}

TEST_F(LootBoxesRulesTest, GrantedBoxesAreOpenedAtOnce)
{
    StartNewPlayer();
    auto given = Call<AllRewardsData>("Debug_ProvideReward", Debug_ProvideRewardsParameters({{RewardId::LootBoxRare, 2}})).Data.value();
    // The box rewards do not stay in the plain list; they appear as opened boxes with their
    // contents.
    EXPECT_THAT(given.PlainRewards, IsEmpty());
    ASSERT_EQ(given.LootBoxes.size(), 2);
    for (auto& box : given.LootBoxes) {
        EXPECT_EQ(box.LootBoxType, "Rare");
        EXPECT_EQ(box.Rewards.size(), 1);
    }
}

TEST_F(LootBoxesRulesTest, BeginnersGetNoDefenders)
{
    StartNewPlayer();
    auto draw = [this](int playedTournaments) {
        State().TournamentUserData->PlayedTournamentsCount = playedTournaments;
        std::set<std::string> drawn;
        auto player = Document();
        for (int i = 0; i < 200; ++i) drawn.insert(*rules.lootBoxes.OpenLootBox(player, "Common", false).Rewards.at(0).Parameter1);
        return drawn;
    };
    // With a count of 0 the first draw would be the fixed card and not a random one.
    State().LootBoxesUserData->OpenBoxesCount = 1;
    // The bound lies between these two: after 3 tournaments defenders are left out, after 4 they
    // can be drawn.
    auto few = draw(3), all = draw(4);
    for (auto& character : rules.tables.characters.Value()) {
        // Checks both directions: no defender was drawn, and each other character turned up within
        // the 200 draws.
        EXPECT_EQ(few.contains(character.Id), character.Type != CharacterType::Defender) << character.Id;
        EXPECT_TRUE(all.contains(character.Id)) << character.Id;
    }
}

TEST_F(LootBoxesRulesTest, RaritiesFollowTheirProbabilities)
{
    struct {
        std::string type;
        RarityType usual, better;
        int betterPercent;
    } const cases[]{
        {"Common", RarityType::Common, RarityType::Rare, 25},
        {"Rare", RarityType::Rare, RarityType::Epic, 35},
        {"Epic", RarityType::Epic, RarityType::Legendary, 35},
    };
    constexpr int draws = 20'000;
    for (auto& test : cases) {
        std::map<RarityType, int> drawn;
        for (int i = 0; i < draws; ++i) ++drawn[rules.lootBoxes.GetRewardFromLootBox(test.type, false, CharacterType::None)->Rarity];
        EXPECT_EQ(drawn[test.usual] + drawn[test.better], draws) << test.type << " gives other rarities too";
        // With 20,000 draws the standard deviation is about 0.34 points at 35 percent, so a margin
        // of 2 hardly ever fails by chance.
        EXPECT_NEAR(drawn[test.better] * 100.0 / draws, test.betterPercent, 2) << test.type;
        // The flag set to true gives the better rarity without leaving it to chance.
        EXPECT_EQ(rules.lootBoxes.GetRewardFromLootBox(test.type, true, CharacterType::None)->Rarity, test.better);
    }
}

}  // namespace

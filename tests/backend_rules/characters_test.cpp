/*
 * Tests how cards get their indexes, are upgraded for coins and books, are merged into a higher
 * rarity and are drawn by chance. Upgrades and merges are sent as requests through Call, while
 * most additions go straight to rules.characters with the document fetched in the constructor.
 * Where a test needs certain cards or stock it puts them in with SetCards and Give, so the
 * expected sums follow from its own setup.
 */
#include "tests/backend_rules/rules_test.h"

using namespace Tarnwick;
using namespace Tarnwick::BackendModel::Characters;
using namespace Tarnwick::BackendModel::Rewards;
using testing::ElementsAre;
using testing::Pair;

namespace {

struct CharactersTest : RulesTest {
    using enum Tarnwick::Pellaro::RarityType;

    CharactersTest()
    {
        StartNewPlayer();
        userData = Document();
        State().PlayerUserData->IsTutorialDisabled = true;  // so that quests count
        State().DailyQuestsUserData->Quests = {{upgradeQuest}, {mergeQuest}};
    }
    // A quest that is not held gives -1, so it cannot be mistaken for one without progress.
    int Progress(int quest)
    {
        for (auto& held : State().DailyQuestsUserData->Quests)
            if (held.QuestId == quest) return held.QuestProgress;
        return -1;
    }
    // Sets the amounts rather than adding to them, which lets Give(0) empty the stock before a
    // refund is measured.
    void Give(int amount)
    {
        for (auto* id : {"SoftCurrency", "TrainingBookGk", "TrainingBookDef", "TrainingBookWingerL", "TrainingBookWingerR"})
            rules.inventory.SetAmount(userData, id, amount);
    }
    // Replaces the player's cards.
    void SetCards(std::vector<CharacterItemUserData> cards) { State().CharacterItemsUserData->Data = std::move(cards); }
    // Takes the ItemIndex, not the position in the list, and dereferences the result unchecked, so
    // the card must exist.
    const CharacterItemUserData& Card(int index) { return *State().CharacterItemsUserData->TryGetCharacterByIndex(index); }
    BackendResponse<CharacterUpgradeResponseData> Upgrade(int index, int levels)
    {
        return Call<CharacterUpgradeResponseData>("CharacterItemUpgrade", CharacterItemUpgradeParameters(index, levels));
    }
    BackendResponse<CharacterItemMergeResponseData> Merge(int first, std::vector<int> others)
    {
        return Call<CharacterItemMergeResponseData>("CharacterItemsMerge", CharacterItemMergeParameters(first, std::move(others)));
    }
    static constexpr int upgradeQuest = 40, mergeQuest = 36;
    Pellaro::BackendLogic::UserDataResource userData;
};

TEST_F(CharactersTest, ANewPlayerHasTwoCards)
{
    auto& cards = State().CharacterItemsUserData->Data;
    ASSERT_EQ(cards.size(), 2);
    EXPECT_EQ(cards[0].CharacterId, "ch_06");
    EXPECT_EQ(cards[1].CharacterId, "ch_02");
    EXPECT_EQ(cards[1].ItemIndex, 1);
}

TEST_F(CharactersTest, EveryCardHasAnIndexOfItsOwn)
{
    // New indexes follow the highest one held, whatever the order of the list: after 7 and 2 come
    // 8 and 9, and the gap at 3 stays open.
    SetCards({{7, "ch_04", Common, 0}, {2, "ch_04", Common, 0}});
    rules.characters.AddNewCharacterItems(userData, CharacterItemReward("ch_01", Rare, 2));
    EXPECT_EQ(Card(8).CharacterId, "ch_01");
    EXPECT_EQ(Card(9).CharacterId, "ch_01");

    constexpr int damaged = std::numeric_limits<int>::max();
    // Nothing can follow the largest int without overflow, so here the gaps are filled from below:
    // with 0 and 2 taken, the new cards get 1 and 3.
    SetCards({{0, "ch_04", Common, 0}, {damaged, "ch_04", Common, 0}, {2, "ch_04", Common, 0}});
    rules.characters.AddNewCharacterItems(userData, CharacterItemReward("ch_01", Rare, 2));
    EXPECT_EQ(Card(1).CharacterId, "ch_01");
    EXPECT_EQ(Card(3).CharacterId, "ch_01");
}

TEST_F(CharactersTest, UpgradesArePaid)
{
    SetCards({{7, "ch_04", Common, 0}});
    Give(1000);
    // Five levels cost 501 coins and one book each, and only the kind of book that belongs to
    // ch_04 is used. Level 5 is also as far as a Common card goes.
    ASSERT_FALSE(Upgrade(7, 5).IsError);
    EXPECT_EQ(Card(7).Level, 5);
    EXPECT_EQ(Amount("SoftCurrency"), 1000 - 501);
    EXPECT_EQ(Amount("TrainingBookDef"), 1000 - 5);
    EXPECT_EQ(Amount("TrainingBookGk"), 1000);
    EXPECT_EQ(Progress(upgradeQuest), 1);  // once for each request
    // A request for zero levels is accepted, costs nothing to check here, and still counts for the
    // quest.
    EXPECT_FALSE(Upgrade(7, 0).IsError);
    EXPECT_EQ(Progress(upgradeQuest), 2);
}

TEST_F(CharactersTest, RefusedUpgradesChangeNothing)
{
    // The second and third cards come with no coins or books, yet the answer is about their level,
    // so that is checked before payment. In the last two cases three levels are asked for while
    // the coins or the books cover two; the request is refused as a whole instead of granting two.
    struct {
        CharacterItemUserData card;
        int levels, coins, books;
        const char* message;
    } cases[] = {
        {{8, "ch_04", Common, 0}, 1, 9, 9, "UserData does not contain an character item with index 7"},
        {{7, "ch_04", Common, 5}, 1, 0, 0, "Can't level up ch_04 with Id 7 & rarity Common, rarity to low (Rare"},
        {{7, "ch_04", Ultra5, 105}, 1, 0, 0, "Balancing contains no fitting element for level 105 & rarity Ultra5."},
        {{7, "ch_04", Common, 0}, 3, 51, 9, "Not enough currency."},  // enough for two levels
        {{7, "ch_04", Common, 0}, 3, 999, 2, "Not enough books."},
    };
    for (auto& [card, levels, coins, books, message] : cases) {
        SetCards({card});
        rules.inventory.SetAmount(userData, "SoftCurrency", coins);
        rules.inventory.SetAmount(userData, "TrainingBookDef", books);
        // Taken after the setup and compared as a whole, so a partial payment or a counted quest
        // would be noticed too.
        auto before = Engine::ToJson(State());
        auto answer = Upgrade(7, levels);
        EXPECT_EQ(answer.Message, message);
        EXPECT_EQ(answer.ErrorCode, 1);
        EXPECT_EQ(Engine::ToJson(State()), before) << message;
    }
}

TEST_F(CharactersTest, AMergeRefundsUpgrades)
{
    // Card 1 is kept and takes in 5 and 0, which are of another character but also use goalkeeper
    // books. Only the levels of the cards used up are refunded: two levels of card 0 give 51 coins
    // and 2 books, while card 1 keeps its level 3.
    SetCards({{0, "ch_02", Common, 2}, {1, "ch_01", Common, 3}, {2, "ch_04", Common, 0}, {5, "ch_02", Common, 0}});
    Give(0);
    auto answer = Merge(1, {5, 0});
    ASSERT_FALSE(answer.IsError);
    EXPECT_THAT(answer.Data->ItemsToRemove, ElementsAre(5, 0));
    EXPECT_EQ(State().CharacterItemsUserData->Data.size(), 2);
    EXPECT_EQ(Card(1).Rarity, Rare);
    EXPECT_EQ(Card(1).Level, 3);
    EXPECT_EQ(Amount("SoftCurrency"), 51);
    EXPECT_EQ(Amount("TrainingBookGk"), 2);
    EXPECT_EQ(Progress(mergeQuest), 1);
}

TEST_F(CharactersTest, OnlyEqualCardsAreMerged)
{
    SetCards({{0, "ch_01", Common, 0},
              {1, "ch_02", Common, 0},
              {2, "ch_02", Common, 0},
              {3, "ch_04", Common, 0},
              {4, "ch_01", Rare, 0},
              {5, "ch_01", Ultra5, 0},
              {6, "ch_01", Ultra5, 0}});
    // Card 0 with 1 and 2 would be a proper merge, and the cases stray from it: a kept card that
    // does not exist, too few others, ch_04 among goalkeepers, a Rare one, a missing one, the same
    // card twice, the kept card as its own material. The last tries two Ultra5 cards. All seven
    // cards must remain each time, as the cases share them.
    struct {
        int first;
        std::vector<int> others;
    } cases[] = {{9, {1, 2}}, {0, {1}}, {0, {1, 3}}, {0, {1, 4}}, {0, {1, 9}}, {0, {1, 1}}, {0, {0, 1}}, {5, {6}}};
    for (auto& [first, others] : cases) {
        EXPECT_EQ(Merge(first, others).ErrorCode, 201) << first << " with " << testing::PrintToString(others);
        EXPECT_EQ(State().CharacterItemsUserData->Data.size(), 7);
    }
}

TEST_F(CharactersTest, CardsByChanceAreOfDifferentCharacters)
{
    SetCards({{41, "ch_04", Common, 0}});
    auto added = rules.characters.AddNewCharacterItems(userData, CharacterRandomReward({RewardId::CharacterRandom, 5, "Epic", {}}));
    ASSERT_EQ(added.size(), 5);
    EXPECT_EQ(added[0], (RewardData{RewardId::Character, 1, Card(42).CharacterId, "Epic"}));
    // The five new cards have the indexes 42 to 46. The first and the fourth share a character and
    // the fifth has another, which fits drawing in groups of four.
    EXPECT_EQ(Card(42).CharacterId, Card(45).CharacterId);
    EXPECT_NE(Card(45).CharacterId, Card(46).CharacterId);

    CharacterItemAtPositionReward goalkeepers(CharacterType::Goalkeeper, Rare, 12);  // there are only two, so one comes up again
    std::map<std::string, int> drawn;
    for (auto& reward : rules.characters.AddNewCharacterItems(userData, goalkeepers)) ++drawn[*reward.Parameter1];
    EXPECT_EQ(drawn["ch_01"] + drawn["ch_02"], 12);
    // Twelve cards shared by two goalkeepers with a difference of 4 means 8 and 4: one of them was
    // drawn for two groups, the other for one.
    EXPECT_EQ(std::abs(drawn["ch_01"] - drawn["ch_02"]), 4);
}

TEST_F(CharactersTest, DevelopersAddAnyCardThatCanBeRaised)
{
    auto add = [&](CharacterItemUserData card) {
        return Call<CharacterItemUserData>("Debug_AddNewCharacterItem", NewCharacterItemParameters(std::move(card)));
    };
    // The new player holds the indexes 0 and 1, so 2 is free. Level 8 is the last that is accepted
    // for a Rare card here, and 9 is refused.
    EXPECT_EQ(add({2, "ch_04", Rare, 8}).Data->ItemIndex, 2);
    EXPECT_EQ(Card(2).Level, 8);
    EXPECT_EQ(add({3, "ch_04", Rare, 9}).Message, "Balancing contains no fitting element.");
}

}  // namespace

/*
 * Opens the details window on a card, presses its buttons and compares the texts on screen with
 * the player's cards, coins and books. The fixture first fills the player with two cards, 1000
 * coins and 10 books, so a test that needs other amounts sets them before it opens the window.
 * Taps start an upgrade or an assignment, frames are then stepped until it has played out, and the
 * checks read the card, the inventory and the window.
 */
#include "screens/characters/character_details_window.h"
#include "tests/screens/characters/card_screens_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;

namespace {

struct CharacterDetailsTest : CardScreensTest {
    CharacterDetailsTest()
    {
        HaveCards(
            {{.CharacterId = "ch_01", .Rarity = RarityType::Rare, .Level = 2}, {.CharacterId = "ch_02", .Rarity = RarityType::Common}});
        Have("SoftCurrency", 1000);
        Have("TrainingBookGk", 10);
    }
    CharacterDetailsWindow& Open(int index = 0)
    {
        auto& window = *ui.ShowWindow<CharacterDetailsWindow>({.Card = Card(index)});
        Settle();
        return window;
    }
    Engine::Component& Button(std::string_view name)
    {
        return Part<CharacterDetailsWindow>(("Panel/Content/Buttons/" + std::string(name)).c_str());
    }
    std::string Shown(std::string_view text) { return TextOf<CharacterDetailsWindow>(("Panel/Content/" + std::string(text)).c_str()); }
    int Amount(const char* item) { return Get<Inventory::InventoryFacade>().TryGetInventoryItem(item)->Amount(); }
};

TEST_F(CharacterDetailsTest, TrainsForCoinsAndBooks)
{
    int done = 0;
    Open().OnUpgradeAnimationDone().Subscribe([&] { ++done; });
    // The stored level counts from zero and the text from one: level 2 reads "3", and the 3
    // reached below reads "4".
    EXPECT_EQ(Shown("Level/LevelText") + Shown("Level/MaxLevelText"), "3/10");
    // Bonus and costs must be read before the taps, because the card answers for its new level
    // afterwards. The counter below relies on this: it sets the 10 - books that are left against
    // the cost of the following level.
    auto before = Card(0)->GetCurrentLevelData();
    int coins = Card(0)->LevelUpScCost(), books = Card(0)->LevelUpTrainingBookCost();
    // If every tap counted, the level would be 5 and the costs would be taken three times.
    for (int taps = 0; taps < 3; ++taps) Tap(Button("UpgradeButton"));  // only one counts
    Step(200);
    EXPECT_EQ(Card(0)->Level().QtyValue(), 3);
    EXPECT_EQ(Amount("SoftCurrency"), 1000 - coins);
    EXPECT_EQ(Amount("TrainingBookGk"), 10 - books);
    EXPECT_EQ(Shown("Level/LevelText"), "4");
    EXPECT_EQ(Shown("Books/CounterText"), fmt::format("{}/{}", 10 - books, Card(0)->LevelUpTrainingBookCost()));
    auto now = Card(0)->GetCurrentLevelData();
    EXPECT_EQ(Shown("Hp/HpBonusText"), fmt::format("+{}", now.HpBonus.Value));
    EXPECT_EQ(Shown("Hp/DiffHpBonusText"), fmt::format("+{}", now.HpBonus.Value - before.HpBonus.Value));
    EXPECT_EQ(done, 1);
    EXPECT_TRUE(ui.LockUiSilentKeys().empty());
}

TEST_F(CharacterDetailsTest, TrainsACardOfTheTeamAsFarAsPossible)
{
    team.AssignItemToSlot(Card(0));
    Open();
    EXPECT_FALSE(IsSeen<CharacterDetailsWindow>("Panel/Content/Buttons/EquipButton"));
    Tap(Button("UpgradeMaxButton"));
    Step(200);
    int level = Card(0)->Level().QtyValue();
    // More than two levels above the starting 2, so a single tap has bought several. That it went
    // on to the limit follows from CanUpgrade being false.
    EXPECT_GT(level, 4);
    EXPECT_FALSE(characters.CanUpgrade(*Card(0)));
    EXPECT_EQ(Shown("Level/LevelText"), std::to_string(level + 1));
    EXPECT_EQ(Shown("Level/PrevLevelText"), std::to_string(level + 1));
}

TEST_F(CharacterDetailsTest, SaysWhetherCoinsOrBooksAreMissing)
{
    // With both at zero the coins are named, so the third case fixes which shortage comes first.
    struct {
        int coins, books;
        const char* notice;
    } cases[] = {{0, 10, "Not enough coins!"}, {1000, 0, "Not enough training books!"}, {0, 0, "Not enough coins!"}};
    team.AssignItemToSlot(Card(0));
    for (auto& [coins, books, notice] : cases)
        for (auto* button : {"UpgradeButton", "UpgradeMaxButton"}) {
            SCOPED_TRACE(notice);
            Have("SoftCurrency", coins);
            Have("TrainingBookGk", books);
            Open();
            Tap(Button(button));
            EXPECT_EQ(Notice(), notice);
            ui.HideWindow<CharacterDetailsWindow>();
            // Another text replaces the notice; otherwise the next pass could read the one left by
            // this pass and succeed without a new notice.
            ui.ShowTooltipText("another one");
            Settle();
        }
    EXPECT_EQ(Card(0)->Level().QtyValue(), 2);
}

TEST_F(CharacterDetailsTest, OffersNoUpgradeAtTheTopLevel)
{
    // Both cards are at the limit of their rarity, but Common can still be merged into a higher
    // one and Ultra5 gets no such hint. The 10 books come from the fixture.
    HaveCards({{.CharacterId = "ch_01", .Rarity = RarityType::Common, .Level = 4},
               {.CharacterId = "ch_01", .Rarity = RarityType::Ultra5, .Level = 104}});
    for (auto [index, text] : {std::pair(0, "Top level! Merge to go on."), std::pair(1, "Top level!")}) {
        Open(index);
        EXPECT_TRUE(IsSeen<CharacterDetailsWindow>("Panel/Content/Buttons/MaxLevelObject"));
        EXPECT_FALSE(IsSeen<CharacterDetailsWindow>("Panel/Content/Buttons/UpgradeButton"));
        EXPECT_EQ(Shown("Buttons/MaxLevelObject/Text"), text);
        EXPECT_EQ(Shown("Books/CounterText"), "10") << "books are left, and there is no next level";
    }
}

TEST_F(CharacterDetailsTest, LeadsIntoTheTeam)
{
    // The order matters: card 0 is in the team by the time card 1 is opened, and the caption is
    // then "Swap".
    for (auto [index, caption] : {std::pair(0, "Add"), std::pair(1, "Swap")}) {
        Open(index);
        EXPECT_EQ(Shown("Buttons/EquipButton/Label"), caption);
        Tap(Button("EquipButton"));
        Settle();
        EXPECT_TRUE(team.IsCharacterItemAssignedInTeam(*Card(index)));
        EXPECT_FALSE(ui.IsWindowVisible<CharacterDetailsWindow>());
    }
}

TEST_F(CharacterDetailsTest, IgnoresTheBackKeyWhileItIsLocked)
{
    auto& window = Open();
    // The locked pass has to come first, since it leaves the window open for the second pass, in
    // which the same request closes it.
    for (bool isLocked : {true, false}) {
        window.IsBackLocked = isLocked;
        Halvene::Core::RequestBack();
        Settle();
        EXPECT_EQ(window.IsVisible(), isLocked);
    }
    // The lock concerns the back key; the close button has to work in spite of it.
    window.IsBackLocked = true;
    Open();
    Tap(Part<CharacterDetailsWindow>("Panel/CloseButton"));
    Settle();
    EXPECT_FALSE(window.IsVisible());
}

TEST_F(CharacterDetailsTest, ClosesWhenItsCardHasGone)
{
    auto& window = Open();
    // HaveCards moves on to new indices, so the card on show, 100, is gone although the player now
    // owns card 200.
    HaveCards({{.CharacterId = "ch_02", .Rarity = RarityType::Common}});
    Settle();
    EXPECT_FALSE(window.IsVisible());
}

}  // namespace

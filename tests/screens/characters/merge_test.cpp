/*
 * Plays the merging of cards from picking them to the result window. The fixture deals six cards
 * and opens the merge window; tests tap tiles, read the state of all six as a short string, and
 * press the merge button. A successful merge opens the result window, raises the rarity of the
 * first card picked and uses up the others, while a refused one leaves picks and cards as they
 * were. Cards are addressed by their place in the dealt list, not by where the window puts them.
 */
#include "screens/characters/merge/character_merge_result_window.h"
#include "screens/characters/merge/characters_merge_window.h"
#include "tests/screens/characters/card_screens_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;
using testing::ElementsAre;

namespace {

struct MergeTest : CardScreensTest {
    MergeTest()
    {
        // Places 1 to 4 can be merged with each other. Places 0 and 5 hold the same character in
        // different rarities and find no partner, so they start out locked.
        HaveCards({{.CharacterId = "ch_01", .Rarity = RarityType::Legendary},
                   {.CharacterId = "ch_04", .Rarity = RarityType::Common, .Level = 1},
                   {.CharacterId = "ch_08", .Rarity = RarityType::Common},
                   {.CharacterId = "ch_04", .Rarity = RarityType::Common, .Level = 2},
                   {.CharacterId = "ch_08", .Rarity = RarityType::Common, .Level = 3},
                   {.CharacterId = "ch_01", .Rarity = RarityType::Common}});
        ui.ShowWindow<CharactersMergeWindow>();
        Settle();
    }
    // Looks the tile up by its card, so it works in whatever order the grid sorts them. A card
    // without a tile throws instead of returning a wrong one.
    CharacterItemController& Tile(int place)
    {
        for (auto* tile :
             Part<CharactersMergeWindow>("Cards/Sheet/Grid/Viewport/Content").GetObject().FindAllBelow<CharacterItemController>())
            if (tile->ItemFacade().Value() == Card(place)) return *tile;
        throw std::out_of_range("no such tile");
    }
    // Of each card: o free, * picked, - locked.
    std::string States()
    {
        std::string states;
        for (int place = 0; place < 6; ++place) states += Tile(place).IsSetInUse() ? '*' : Tile(place).IsSetLocked() ? '-' : 'o';
        return states;
    }
    // Taps in the given order, which is also the order in which the cards fill the slots.
    std::string States(std::initializer_list<int> taps)
    {
        for (int place : taps) Tap(Tile(place));
        return States();
    }
    std::vector<int> Slots()  // the places of the cards in the slots
    {
        std::vector<int> places;
        for (auto* tile : Part<CharactersMergeWindow>("SlotsRoot/Slots").GetObject().FindAllBelow<CharacterItemController>())
            places.push_back(PlaceOf(tile->ItemFacade().Value()));
        return places;
    }
    bool IsReady() { return Part<CharactersMergeWindow>("Cards/Sheet/MergeButton").GetObject().Find<ButtonController>()->IsInteractable(); }
    void Merge()
    {
        Tap(Part<CharactersMergeWindow>("Cards/Sheet/MergeButton"));
        Settle();
    }
};

TEST_F(MergeTest, TakesCardsOfOnePositionAndRarity)
{
    EXPECT_THAT(TextOf<CharactersMergeWindow>("NoSlotsInfo/Hint"), testing::StartsWith("Pick 2–3 cards")) << "two legendary ones do";
    EXPECT_EQ(States(), "-oooo-");
    // Taps on locked tiles change nothing.
    EXPECT_EQ(States({0, 5}), "-oooo-");
    EXPECT_EQ(States({1}), "-*ooo-");
    EXPECT_FALSE(IsReady());
    EXPECT_EQ(States({4, 2}), "-**o*-");
    EXPECT_TRUE(IsReady());
    // With all three slots taken the remaining card stays free, not locked, but a tap on it has no
    // effect.
    EXPECT_EQ(States({3}), "-**o*-") << "there is no more room";
    EXPECT_EQ(TextOf<CharactersMergeWindow>("SlotsRoot/MaxLevelStat/BaseText"), "Max level: 5");
    EXPECT_THAT(Slots(), ElementsAre(1, 4, 2));

    auto slot = [&](const char* path) -> Engine::Component& { return Part<CharactersMergeWindow>(path); };
    // A tap on a card in its slot puts it back. Card 1 was picked first, so 4 and 2 remain, and
    // two Common cards aren't enough for a merge.
    Tap(slot("SlotsRoot/Slots/Slot1/CardParent/Card"));
    EXPECT_EQ(States(), "-o*o*-");
    EXPECT_THAT(Slots(), ElementsAre(4, 2));
    EXPECT_FALSE(IsReady());
    // Tapping a picked tile in the grid gives it back as well; with the last one gone, the hint
    // returns.
    EXPECT_EQ(States({2, 4}), "-oooo-");
    EXPECT_TRUE(IsSeen<CharactersMergeWindow>("NoSlotsInfo"));
}

TEST_F(MergeTest, MakesABetterCard)
{
    States({1, 2, 3});
    auto main = Card(1);
    // Must be read before the merge: afterwards the card has the new rarity, and the same call
    // would no longer describe the result.
    auto next = main->GetNextRarityLevelData();
    Merge();
    Step(20);
    EXPECT_FALSE(IsSeen<CharacterMergeResultWindow>("Alive"));
    EXPECT_GT(Part<CharacterMergeResultWindow>("Title").GetTransform().LocalScale().x, 0) << "the result is announced first";
    EXPECT_EQ(TextOf<CharacterMergeResultWindow>("Title/RarityText"), "Rare");
    // Going back in the middle of the presentation must not lose the result: the window still
    // arrives at its "continue" text.
    Back();
    Step(300);
    EXPECT_TRUE(IsSeen<CharacterMergeResultWindow>("ContinueText"));
    EXPECT_EQ(TextOf<CharacterMergeResultWindow>("Cards/Main/Bonuses/HpAmountText"), std::to_string(next.HpBonus.Value));
    Tap(Part<CharacterMergeResultWindow>("ContinueButton"));
    Settle();
    EXPECT_FALSE(ui.IsWindowVisible<CharacterMergeResultWindow>());
    EXPECT_EQ(main->Rarity(), RarityType::Rare);
    EXPECT_FALSE(Card(2) || Card(3));
    EXPECT_TRUE(Slots().empty());
    EXPECT_FALSE(IsReady());
    EXPECT_TRUE(Tile(1).IsSetLocked()) << "there is no other rare one";
}

TEST_F(MergeTest, MarksOnlyImprovedStats)
{
    // The fixture has already opened the window on its own six cards, so it is closed before the
    // cards are replaced and then opened on the new ones.
    Back();
    HaveCards({{.CharacterId = "ch_04", .Rarity = RarityType::Legendary1}, {.CharacterId = "ch_04", .Rarity = RarityType::Legendary1}});
    ui.ShowWindow<CharactersMergeWindow>();
    Settle();
    Tap(Tile(0));
    Tap(Tile(1));
    Merge();
    // A stat counts as marked when its old and new values differ in colour. For "Hp" it compares
    // "Stats/Hp/LeftValueText" with "Stats/Hp/RightValueText".
    auto isMarked = [&](const std::string& stat) {
        auto color = [&](const char* side) {
            return Part<CharacterMergeResultWindow>(("Stats/" + stat + side).c_str()).GetObject().Find<Engine::Text>()->GetColor();
        };
        return color("/LeftValueText") != color("/RightValueText");
    };
    EXPECT_TRUE(isMarked("MaxLevel"));
    EXPECT_FALSE(isMarked("Hp"));
}

TEST_F(MergeTest, LeavesAllAsItWasWhenItIsRefused)
{
    States({1, 2, 3});
    game.Resolve<Backend::BackendModel>().HasConnection.SetValue(false);
    Merge();
    Step(120);
    // The expected complaint is taken out of the list while it is checked, which leaves the list
    // empty.
    EXPECT_THAT(std::exchange(complaints, {}), ElementsAre("no internet connection"));
    EXPECT_FALSE(ui.IsWindowVisible<CharacterMergeResultWindow>());
    // Places 1, 2 and 3 are still picked, so the player can try again without choosing anew.
    EXPECT_EQ(States(), "-***o-");
    EXPECT_EQ(Card(1)->Rarity(), RarityType::Common);
}

}  // namespace

/*
 * Checks the team window with a small set of cards: their order in the list, moving them into the
 * slots by taps, and the power, stats and figures that follow. The tests name cards by their place
 * in the list given to HaveCards, and read the order shown through the tiles. Some change the team
 * or the data directly, while the window is open, covered or closed, to see that it catches up.
 * The last test checks the filling of the power stars alone.
 */
#include "engine/canvas/controls/scroll_view.h"
#include "screens/characters/character_details_window.h"
#include "screens/menu/navigation_bar_window.h"
#include "screens/team/team_window.h"
#include "tests/screens/characters/card_screens_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;
using testing::ElementsAre;

namespace {

struct TeamWindowTest : CardScreensTest {
    TeamWindowTest()
    {
        // Three cards are the same common character, two of them at the same level, so the sorting
        // has a tie to keep in order and a merge has its material. Card 3 is the only goalkeeper.
        HaveCards({{.CharacterId = "ch_04", .Rarity = RarityType::Common, .Level = 2},
                   {.CharacterId = "ch_08", .Rarity = RarityType::Epic},
                   {.CharacterId = "ch_04", .Rarity = RarityType::Common, .Level = 3},
                   {.CharacterId = "ch_01", .Rarity = RarityType::Legendary},
                   {.CharacterId = "ch_04", .Rarity = RarityType::Common, .Level = 3}});
        Tap(Part<NavigationBarWindow>("Bar/Buttons/Team"));
        Settle();
    }
    // Holds only the tiles that exist at the moment, and a long list has fewer tiles than cards.
    // Ask again after each change.
    std::vector<CharacterItemController*> Tiles()
    {
        return Part<TeamWindow>("Cards/Inventory/Viewport/Content").GetObject().FindAllBelow<CharacterItemController>();
    }
    std::vector<int> Inventory()  // the places of the cards in the list
    {
        std::vector<int> places;
        for (auto* tile : Tiles()) places.push_back(PlaceOf(tile->ItemFacade().Value()));
        return places;
    }
    void Look(const CharacterItemController& card)
    {
        Tap(card);
        Settle();
    }
    // Needs the details of a card to be open, so Look comes first.
    void PutIntoTeam()
    {
        Tap(Part<CharacterDetailsWindow>("Panel/Content/Buttons/EquipButton"));
        Settle();
    }
};

TEST_F(TeamWindowTest, IsLinedUpWithTaps)
{
    EXPECT_THAT(Inventory(), ElementsAre(3, 1, 2, 4, 0)) << "the best first, equal ones in their order";
    EXPECT_FALSE(IsSeen<TeamWindow>("Slots/Defender/ItemHolder/Plate"));
    EXPECT_FALSE(IsSeen<TeamWindow>("Pitch/Stage/Defender"));

    // The third tile shows card 2, as the expected order above tells.
    Look(*Tiles()[2]);
    PutIntoTeam();
    EXPECT_THAT(Inventory(), ElementsAre(3, 1, 4, 0));
    EXPECT_TRUE(IsSeen<TeamWindow>("Pitch/Stage/Defender"));
    // With a single card in the team, the power of the team is the power of that card.
    EXPECT_EQ(TextOf<TeamWindow>("Power/Value/PowerValueText"), std::to_string(Card(2)->GetPower()));

    Look(*Tiles()[1]);  // another defender
    PutIntoTeam();
    Step(60);
    // Card 1 has taken the slot, so card 2 is back in the list, at its sorted place and not at the
    // end.
    EXPECT_THAT(Inventory(), ElementsAre(3, 2, 4, 0));
    EXPECT_EQ(TextOf<TeamWindow>("Power/Value/PowerValueText"), std::to_string(Card(1)->GetPower()));
    EXPECT_EQ(TextOf<TeamWindow>("Stats/HpStatView/CurrentAmountText"), std::to_string(team.GetTeamHp()));
    auto& plate = Part<TeamWindow>("Slots/Defender/ItemHolder/Plate");
    EXPECT_EQ(plate.GetObject().Find<CharacterItemController>()->ItemFacade().Value(), Card(1));
    // Both the plate and the figure on it have to open the details of the card.
    for (auto* touched : {&plate, &Part<TeamWindow>("Slots/Defender/ItemHolder/Plate/Figure")}) {
        Tap(*touched);
        Settle();
        EXPECT_TRUE(ui.IsWindowVisible<CharacterDetailsWindow>());
        EXPECT_EQ(TextOf<CharacterDetailsWindow>("Panel/Title/NameText"), Card(1)->DisplayName());
        Back();
    }
}

TEST_F(TeamWindowTest, ShowsTwoCardsAssignedAtOnce)
{
    // No frame passes between the two. After 60 frames both slots must have their full scale and
    // both figures must stand on the ground, so neither animation may stop the other halfway.
    team.AssignItemToSlot(Card(0));
    team.AssignItemToSlot(Card(3));
    Step(60);
    for (auto* path : {"Slots/Defender", "Slots/Goalkeeper"})
        EXPECT_EQ(Part<TeamWindow>(path).GetTransform().LocalScale(), Engine::Vector3(1)) << path;
    for (auto* path : {"Pitch/Stage/Defender", "Pitch/Stage/Goalkeeper"})
        EXPECT_EQ(ui.FindWindow<TeamWindow>()->GetObject().FindChild(path)->GetTransform().LocalPosition().y, 0) << path;
}

TEST_F(TeamWindowTest, DistinguishesTapsFromDrags)
{
    auto& window = *ui.GetWindow<CharacterDetailsWindow>();
    auto middle = [](const Engine::Component& touched) {
        auto corners = touched.GetTransform().Rect()->WorldCorners();
        return Engine::Vector2((corners[0] + corners[2]) * 0.5f);
    };
    auto start = middle(*Tiles()[0]);
    // Drags upwards, to a point outside the screen, and upwards again. The start is measured once,
    // before the list can move.
    for (auto target : {start + Engine::Vector2(0, 300), Engine::Vector2(-50, -50), start + Engine::Vector2(0, 300)}) {
        // Eleven reports, from the start itself to the target, each with its own frame, so that
        // the finger moves rather than jumps.
        for (int step = 0; step <= 10; ++step) {
            world.input.Report(0, glm::mix(start, target, static_cast<float>(step) / 10), true);
            Step();
        }
        // After the rest the finger no longer moves when it is lifted, and this must still not
        // count as a tap.
        Step(30);  // the finger rests
        world.input.Report(0, target, false);
        Settle();
        EXPECT_TRUE(window.IsHidden());
    }
    // Two fingers at once open only one card, and the one that is shown is put into the team.
    auto *first = Tiles()[0], *second = Tiles()[1];
    // Both fingers go down before the same frame and are lifted before the same later one, so
    // neither card has a head start.
    world.input.Report(0, middle(*first), true);
    world.input.Report(1, middle(*second), true);
    Step();
    world.input.Report(0, middle(*first), false);
    world.input.Report(1, middle(*second), false);
    Settle();
    ASSERT_TRUE(window.IsVisible());
    PutIntoTeam();
    auto shown = TextOf<CharacterDetailsWindow>("Panel/Title/NameText");
    // Cards 3 and 1 are those of the first two tiles. Exactly the one whose name was shown may be
    // in the team.
    for (int place : {3, 1}) EXPECT_EQ(team.IsCharacterItemAssignedInTeam(*Card(place)), Card(place)->DisplayName() == shown);
}

TEST_F(TeamWindowTest, CreatesTilesOnlyForVisibleCards)
{
    std::vector<Row> cards;
    // Levels fall from 299 to 0, so the sorted order equals the order of the places, and the tiles
    // must show rising places.
    for (int level = 299; level >= 0; --level) cards.push_back({.CharacterId = "ch_04", .Rarity = RarityType::Common, .Level = level});
    HaveCards(std::move(cards));
    ui.HideWindow<TeamWindow>();
    Settle();
    ui.ShowWindow<TeamWindow>();
    Settle();
    auto& list = *Part<TeamWindow>("Cards/Inventory").GetObject().Find<Engine::ScrollView>();
    // Goes from the top over the middle to the bottom: 1, 0.5 and 0 must bring up places 0, 150
    // and 299.
    float scrolled = 1;
    for (auto place : {0, 150, 299}) {
        SCOPED_TRACE(place);
        list.SetNormalizedPosition({0, scrolled});
        Step(2);
        scrolled -= 0.5f;
        auto tiles = Tiles();
        // A tile for each card would make 300.
        EXPECT_LT(tiles.size(), 50u);
        auto shown = Inventory();
        EXPECT_TRUE(std::ranges::is_sorted(shown));
        auto found = std::ranges::find(shown, place);
        ASSERT_NE(found, shown.end());
        // Both lists come from the same tiles with no frame between them, so a position in one is
        // valid in the other.
        auto& tile = *tiles[static_cast<std::size_t>(found - shown.begin())];
        Look(tile);
        EXPECT_TRUE(ui.IsWindowVisible<CharacterDetailsWindow>()) << "the tile is not where it is shown";
        ui.HideWindow<CharacterDetailsWindow>();
        Settle();
    }
}

TEST_F(TeamWindowTest, ShowsTheCurrentTeamEachTimeItOpens)
{
    auto& home = Part<NavigationBarWindow>("Bar/Buttons/MainMenu");
    for (int round = 0; round < 3; ++round) {
        Tap(home);
        Settle();
        // Cards 1 and 2 are both defenders, so the second replaces the first; card 3 then adds a
        // goalkeeper. The list therefore has 4, 4 and 3 tiles, and the sum stays 5.
        team.AssignItemToSlot(Card(round + 1));
        Tap(Part<NavigationBarWindow>("Bar/Buttons/Team"));
        Settle();
        EXPECT_EQ(Tiles().size() + (team.TryGetCharacterItemForTeamSlot(Characters::CharacterType::Goalkeeper) ? 2 : 1), 5u);
    }
    Change([&](UserData& player) {  // a card of the team is merged into another one
        auto& cards = player.CharacterItemsUserData->Data;
        // Removes the defender in the team from the data, without telling the team. One step later
        // both the slot and the pitch must be empty.
        std::erase_if(cards, [&](auto& row) { return row.ItemIndex == Card(2)->Index(); });
        cards.back().Rarity = RarityType::Rare;
    });
    Step();
    EXPECT_FALSE(IsSeen<TeamWindow>("Slots/Defender/ItemHolder/Plate"));
    EXPECT_FALSE(IsSeen<TeamWindow>("Pitch/Stage/Defender"));
}

// The season pass can be opened above this window, and gives cards.
TEST_F(TeamWindowTest, ShowsCardsThatComeMeanwhile)
{
    Change([&](UserData& player) {
        // New indices follow the highest one in use, so they clash with no other card.
        for (int index : {Card(4)->Index() + 1, Card(4)->Index() + 2})
            player.CharacterItemsUserData->Data.push_back({index, "ch_08", RarityType::Epic});
    });
    Step(2);
    // The new cards, 5 and 6, rank equal to card 1 and therefore come directly after it, in the
    // order of their arrival.
    EXPECT_THAT(Inventory(), ElementsAre(3, 1, 5, 6, 2, 4, 0));
    EXPECT_TRUE(Part<TeamWindow>("Cards/MergeButton/MergeIndicator").GetObject().Find<IndicatorView>()->IsShowing());
}

TEST_F(TeamWindowTest, UpdatesTheStatsAfterAMerge)
{
    team.AssignItemToSlot(Card(2));
    Step(60);
    int before = team.GetTeamHp();
    Tap(Part<TeamWindow>("Cards/MergeButton"));
    Settle();
    // Merges directly instead of through taps, while the screen opened by the button covers the
    // team. The card that grows is the one in the team, so its hit points must rise, and the text
    // must show this after going back.
    characters.TryMergeCharacters(Card(2), {Card(0), Card(4)}).Forget();
    Settle();
    Back();
    EXPECT_GT(team.GetTeamHp(), before);
    EXPECT_EQ(TextOf<TeamWindow>("Stats/HpStatView/CurrentAmountText"), std::to_string(team.GetTeamHp()));
}

TEST(TeamPowerStars, AreTwoLevelsEach)
{
    struct {
        int level;
        std::vector<float> fills;
    } cases[] = {{-1, {1, 0, 0}},   {0, {1, 0, 0}}, {1, {0.5f, 0, 0}}, {2, {1, 0, 0}},
                 {3, {1, 0.5f, 0}}, {4, {1, 1, 0}}, {5, {1, 1, 0.5f}}, {9, {1, 1, 1}}};
    // From level 1 on, star s is filled by (level - 2 * s) / 2, kept between 0 and 1: level 3
    // gives 1.5, so 1, for the first star and 0.5 for the second. Levels 0 and -1 are special and
    // show one full star.
    for (auto& [level, fills] : cases)
        for (int star = 0; star < std::ssize(fills); ++star) EXPECT_EQ(FillOfStar(star, level), fills[star]) << level << " " << star;
}

}  // namespace

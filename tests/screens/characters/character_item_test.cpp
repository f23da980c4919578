/*
 * Checks a single card tile and the displays of training books without the windows around them. A
 * tile is given a card by Setup, follows that card's level from then on, and carries an overlay
 * for "in use" or "locked" that the next Setup clears. The book displays read the inventory: one
 * counts several kinds of books, the other compares the owned books with what a card needs for its
 * next level. Tests change the card or the inventory directly and then read texts, sprites and
 * active objects.
 */
#include "screens/characters/character_item_controller.h"
#include "screens/characters/training_books.h"
#include "tests/screens/rewards/reward_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;
using testing::ElementsAre;

namespace {

struct CharacterItemTest : RewardTest {
    Characters::CharactersFacade& characters = Get<Characters::CharactersFacade>();
    CharacterItemController& tile = Add<CharacterItemController>("Cards/MergeWindowCharacterItem");

    bool IsSeen(const char* path) { return tile.GetObject().FindChild(path)->IsActive(); }
    std::string SpriteOf(const char* path) { return tile.GetObject().FindChild(path)->Find<Engine::Image>()->GetSprite().Name(); }
    std::string Health() { return TextOf(tile, "Bonuses/HpAmountText"); }
    // Expected health is taken from the card itself, so the tests don't depend on the balancing of
    // the bonuses.
    static std::string HealthOf(const Characters::CharacterItem& card) { return std::to_string(card->GetCurrentLevelData().HpBonus.Value); }
};

TEST_F(CharacterItemTest, ShowsTheCardThatItWasGivenLast)
{
    auto first = characters.CreateItem("ch_05", RarityType::Legendary2, 6), second = characters.CreateItem("ch_01", RarityType::Common);
    tile.Setup(first);
    EXPECT_EQ(TextOf(tile, "Level/LevelText"), "lvl<size=50>7</size>");
    EXPECT_EQ(SpriteOf("RarityBgImage"), "CardLegendary");
    EXPECT_TRUE(IsSeen("TierIcon"));
    // No Setup follows, so the tile has to notice the new level by itself.
    first->SetLevel(9);
    EXPECT_EQ(Health(), HealthOf(first));

    // The mark is set on purpose before the tile changes hands: it belongs to the first card and
    // must not show on the second.
    tile.SetInUse(true);
    int told = 0;
    tile.ItemFacade().Subscribe([&] { ++told; });
    tile.Setup(second);
    EXPECT_EQ(told, 1);
    EXPECT_FALSE(tile.IsSetInUse() || IsSeen("TierIcon") || IsSeen("OverlayRoot"));
    EXPECT_EQ(SpriteOf("Type/TypeIconImage"), "PositionKeeper");
    // The tile must have let go of the first card; if it still listened, this change could redraw
    // it with the wrong health.
    first->SetLevel(2);
    EXPECT_EQ(Health(), HealthOf(second));
}

// The window of the merge decides when the player sees its result.
TEST_F(CharacterItemTest, KeepsShowingACardThatWasMergedOrHasGone)
{
    auto card = characters.CreateItem("ch_05", RarityType::Common);
    tile.Setup(card);
    // Unlike a new level, a new rarity stays unseen until Setup is called again. That call passes
    // the same card, so Setup can't skip a card it already has.
    card->ChangeRarity(RarityType::Rare);
    EXPECT_EQ(SpriteOf("RarityBgImage"), "CardCommon");
    tile.Setup(card);
    EXPECT_EQ(SpriteOf("RarityBgImage"), "CardRare");
    auto health = Health();
    // The test gives up its own handle, then switches the tile off and on. The card must stay
    // readable through the tile, which needs a hold of its own for that.
    card = nullptr;
    tile.GetObject().SetActive(false);
    tile.GetObject().SetActive(true);
    EXPECT_EQ(Health(), health);
    EXPECT_EQ(tile.ItemFacade().Value()->CharacterId(), "ch_05");
}

TEST_F(CharacterItemTest, IsLockedOrInUse)
{
    tile.Setup(characters.CreateItem("ch_05", RarityType::Common));
    tile.SetInUse(true);
    EXPECT_TRUE(tile.IsSetInUse() && IsSeen("OverlayRoot/OverlayCheckmark"));
    // The two marks exclude each other: locking takes away the checkmark.
    tile.SetLocked(true);
    EXPECT_TRUE(tile.IsSetLocked() && !tile.IsSetInUse());
    EXPECT_TRUE(IsSeen("OverlayRoot/OverlayLock") && !IsSeen("OverlayRoot/OverlayCheckmark"));
    // A change of level refreshes the tile and must leave the overlay alone.
    tile.ItemFacade().Value()->SetLevel(3);
    EXPECT_TRUE(IsSeen("OverlayRoot/OverlayLock"));
    // Taking back "in use" also removes a lock, although the lock was set by the other method.
    tile.SetInUse(false);
    EXPECT_FALSE(tile.IsSetLocked() || IsSeen("OverlayRoot"));
}

TEST_F(CharacterItemTest, ReportsATapOnceAfterBeingReused)
{
    int taps = 0;
    for (auto* id : {"ch_01", "ch_02", "ch_03"}) {
        tile.Setup(characters.CreateItem(id, RarityType::Common));
        // Three handlers are joined to the same tile, one per card. The single tap counts 1 and
        // not 3, so those joined before the latest Setup are no longer called.
        tile.OnItemClicked().Join([&](CharacterItemController& tapped) { taps += &tapped == &tile; });
    }
    Step();
    Tap(tile);
    EXPECT_EQ(taps, 1);
}

TEST_F(CharacterItemTest, FitsItsPlace)
{
    auto& place = canvas.AddChild("place");
    Engine::RectTransform::Of(place).SetAnchors({0, 0}, {0, 0});
    place.GetTransform().Rect()->SetSize({200, 90});
    place.SetActive(false);  // as in a window that is about to show
    auto& card = Engine::Instantiate(world.templates.Get("Cards/CharacterItem"), &place, &scene->GetContainer());
    card.SetActive(true);
    auto& rect = *card.GetTransform().Rect();
    // The size before the first move is what the card must return to when it is later moved
    // without the second argument.
    auto ownSize = rect.Size();
    // With true the card takes on the 200 by 90 of its new parent and sits at its origin, even
    // while that parent is inactive.
    card.Find<CharacterItemController>()->SetParent(place, true);
    EXPECT_EQ(rect.Size(), Engine::Vector2(200, 90));
    EXPECT_EQ(card.GetTransform().LocalPosition(), Engine::Vector3(0));
    card.Find<CharacterItemController>()->SetParent(canvas);
    EXPECT_EQ(rect.Size(), ownSize);
}

struct TrainingBooksTest : RewardTest {
    IQuantity& Books(const char* id) { return Get<Inventory::InventoryFacade>().TryGetInventoryItem(id)->Quantity(); }
    void Own(const char* id, int amount) { Get<Inventory::InventoryFacade>().TryGetInventoryItem(id)->SetQuantity(amount); }
};

TEST_F(TrainingBooksTest, AreCountedWhileTheyAreSeen)
{
    Own("TrainingBookDef", 12);
    Own("TrainingBookWingerR", 0);
    auto& books = Add<CharacterTrainingBooksController>("Team/TrainingBooks");
    auto shown = [&] { return TextOf(books, "Defender/Amount") + " " + TextOf(books, "MidfielderRight/Amount"); };
    EXPECT_EQ(shown(), "12 0");
    Own("TrainingBookWingerR", 9);
    // The player owns 9, but 4 are held back under the key "flying", so 5 are shown until that
    // lock is removed.
    Books("TrainingBookWingerR").DecreaseVisualValue(4, "flying");
    EXPECT_EQ(shown(), "12 5");
    books.GetObject().SetActive(false);
    // While the display is inactive its text stays at 5; it catches up with the 9 when it is
    // activated again.
    Books("TrainingBookWingerR").RemoveLock("flying");
    EXPECT_EQ(shown(), "12 5");
    books.GetObject().SetActive(true);
    EXPECT_EQ(shown(), "12 9");
}

TEST_F(TrainingBooksTest, SayWhetherTheyAreEnoughForTheNextLevel)
{
    auto& window = Engine::Instantiate(world.templates.Get("Windows/CharacterDetailsWindow"), &canvas, &scene->GetContainer());
    // The window has not been activated, so the search has to include inactive objects.
    auto& line = *window.FindBelow<CharacterTrainingBookPartController>(Engine::Inactive::Include);
    auto card = Get<Characters::CharactersFacade>().CreateItem("ch_01", RarityType::Rare, 3);
    int needed = card->LevelUpTrainingBookCost();
    // With a cost of 0 the loop would start at -1 owned books, and the two amounts would no longer
    // mean "one short" and "just enough".
    ASSERT_GT(needed, 0);
    std::vector<Engine::Color> colors;
    for (int owned : {needed - 1, needed}) {
        Own("TrainingBookGk", owned);
        line.Setup(*card);
        EXPECT_EQ(TextOf(line, "CounterText"), fmt::format("{}/{}", owned, needed));
        colors.push_back(line.GetObject().FindChild("CounterText")->Find<Halvene::UI::Label>()->GetColor());
    }
    EXPECT_EQ(TextOf(line, "DescriptionText"), "Keeper upgrades:");
    EXPECT_NE(colors[0], colors[1]);
}

}  // namespace

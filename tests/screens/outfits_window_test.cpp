/*
 * Checks the hero's wardrobe from the main menu to the exit button, on a player who has just been
 * given one headwear item and one pair of feet. The fixture changes the player data while the menu
 * is open, brings the menu back and taps its way into the customization window. The test then
 * reads two sides of each tap: the tiles and dots in the window, and the outfit that the club
 * reports as worn.
 */
#include "screens/menu/main_menu_window.h"
#include "screens/outfits/character_customization_window.h"
#include "screens/outfits/outfits_controller.h"
#include "tests/screens/menu/menu_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;
using Outfits::OutfitType;

namespace {

struct CustomizationTest : MenuTest {
    CustomizationTest()
    {
        Win("headwear_e_07");
        Win("feet_r_01_1");
        Change([](UserData& player) { player.TournamentUserData->PlayedTournamentsCount = 4; });
        // The menu is hidden and shown again after the data has changed, so what it reads on
        // opening includes the new outfits and the four played tournaments.
        ui.HideWindow<MainMenuWindow>();
        Settle();
        ui.ShowWindow<MainMenuWindow>();
        Settle();
        Tap(Part<MainMenuWindow>("Content/Right/CustomizeHero/Root"));
        Settle();
    }
    void Win(const char* outfit)
    {
        Change([&](UserData& player) { player.VanityItemsUserData->ItemsData.push_back({.Id = outfit}); });
    }
    std::vector<OutfitController*> Tiles()
    {
        return ui.FindWindow<CharacterCustomizationWindow>()->GetObject().FindAllBelow<OutfitController>();
    }
    OutfitController& Tile(std::string_view id)
    {
        for (auto* tile : Tiles())
            if (tile->Outfit().Id() == id) return *tile;
        // A missing tile ends the test with this message instead of a null dereference further on.
        throw std::out_of_range("no such tile");
    }
    bool HasDot(const char* path)
    {
        // Two steps pass before the dot is read, which gives it time to follow a tap made just
        // before.
        Step(2);
        return Part<CharacterCustomizationWindow>(path).GetObject().Find<IndicatorView>()->IsShowing();
    }
    const std::string& Worn(OutfitType type) { return Get<Club::ClubFacade>().GetSelectedOutfitDataForType(type).Id(); }
};

TEST_F(CustomizationTest, DressesTheHero)
{
    auto& outfits = Get<Outfits::OutfitsFacade>();
    EXPECT_EQ(Tiles().size(), outfits.GetAllOutfits(OutfitType::Headwear).size());
    // Unlocked tiles must all stand before locked ones. The check of a locked outfit below relies
    // on this order when it takes the last tile.
    EXPECT_TRUE(std::ranges::is_partitioned(Tiles(), &OutfitController::IsUnlocked));
    EXPECT_TRUE(HasDot("Clothes/Tabs/Head/Indicator") && HasDot("Clothes/Tabs/Body/Indicator") &&
                HasDot("Clothes/Head/Tabs/Headwear/Indicator"));
    Tap(Tile("headwear_e_07"));
    EXPECT_EQ(Worn(OutfitType::Headwear), "headwear_e_07");
    // Wearing the new headwear clears the dot on its own tab and on the Head tab above it, while
    // Body keeps its dot for the unworn feet.
    EXPECT_FALSE(HasDot("Clothes/Tabs/Head/Indicator") || HasDot("Clothes/Head/Tabs/Headwear/Indicator"));
    EXPECT_TRUE(HasDot("Clothes/Tabs/Body/Indicator"));

    auto& locked = *Tiles().back();
    ASSERT_FALSE(locked.IsUnlocked());
    // Raises the click on the button itself, so it does not matter where the last tile lies on the
    // screen.
    locked.GetObject().Find<Engine::Button>()->clicked.Raise();
    EXPECT_EQ(Notice(), "Unlocks later");
    EXPECT_EQ(Worn(OutfitType::Headwear), "headwear_e_07");

    Tap(Part<CharacterCustomizationWindow>("Clothes/Tabs/Body"));
    Tap(Part<CharacterCustomizationWindow>("Clothes/Body/Tabs/Feet"));
    EXPECT_EQ(Tiles().size(), outfits.GetAllOutfits(OutfitType::Feet).size());
    Tap(Tile("feet_r_01_1"));
    EXPECT_EQ(Worn(OutfitType::Feet), "feet_r_01_1");
    Tap(Part<CharacterCustomizationWindow>("ExitButton"));
    Settle();
    EXPECT_FALSE(ui.IsWindowVisible<CharacterCustomizationWindow>());
}

}  // namespace

/*
 * Checks which outfits a player owns, wears and has not yet looked at. Each test first prepares
 * the player's data if it needs to and then calls Start, which installs the balancing and the
 * outfits and returns the facade. From there, won items and changes of the player's data reach the
 * facade while it runs. Outfit ids that the game does not know lead to complaints and a
 * replacement, not to a failure.
 */
#include "meta/outfits/outfits_installer.h"
#include "tests/meta/collection_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using Outfits::OutfitType;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

struct OutfitsTest : CollectionTest {
    Outfits::OutfitsFacade& Start()
    {
        Install<BalancingInstaller>();
        return Begin(Install<Outfits::OutfitsInstaller>());
    }
};

TEST_F(OutfitsTest, AreNewUntilThePlayerHasLookedAtThem)
{
    auto& outfits = Start();
    EXPECT_TRUE(outfits.IsEquipped("face_c_01"));
    EXPECT_FALSE(outfits.HasAnyUnseenOutfit()) << "a new player's outfits count as seen";
    EXPECT_FALSE(outfits.IsUnlocked("headwear_e_06"));
    auto hats = outfits.GetUnlockedOutfits(OutfitType::Headwear).size();

    std::vector<std::string> won;
    outfits.OnNewItem().Subscribe([&](const Outfits::VanityItemData& item) { won.push_back(item.Id); });
    Win(RewardId::VanityItem, 1, "headwear_e_06");
    // Winning a piece the player already owns neither announces it again nor adds a second one to
    // the list.
    Win(RewardId::VanityItem, 1, "headwear_e_06");
    EXPECT_THAT(won, ElementsAre("headwear_e_06"));
    EXPECT_EQ(outfits.GetUnlockedOutfits(OutfitType::Headwear).size(), hats + 1);
    EXPECT_TRUE(outfits.HasUnseenOutfitOfType(OutfitType::Headwear));
    EXPECT_FALSE(outfits.HasUnseenOutfitOfType(OutfitType::Feet));
    outfits.MarkAsSeen("headwear_e_06");
    EXPECT_FALSE(outfits.HasAnyUnseenOutfit());

    // The last item is the hat just won. Putting it on is a change of the data too, but must not
    // count as a new item.
    Change([](UserData& player) { player.VanityItemsUserData->ItemsData.back().Equipped = true; });
    EXPECT_TRUE(outfits.IsEquipped("headwear_e_06"));
    EXPECT_EQ(won.size(), 1);
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(OutfitsTest, GoOnWithoutPiecesThatThisVersionDoesNotKnow)
{
    // Set before Start, so that the facade meets these items while loading: one unknown piece and
    // one listed twice. The duplicate causes no complaint.
    Player().VanityItemsUserData->ItemsData = {{"cape_c_01", true}, {"feet_l_01", false}, {"feet_l_01", true}};
    auto& outfits = Start();
    EXPECT_TRUE(outfits.IsUnlocked("feet_l_01"));
    EXPECT_FALSE(outfits.IsUnlocked("cape_c_01"));
    // An unknown id gets the first outfit, so callers always receive one they can show.
    EXPECT_EQ(outfits.GetOutfit("cape_c_01").Id(), outfits.Outfits()[0].Id());
    EXPECT_THAT(complaints, ElementsAre(HasSubstr("no local outfit for item: cape_c_01"), HasSubstr("no outfit with id: cape_c_01")));
}

TEST_F(OutfitsTest, DressOpponentsFromHeadToToe)
{
    auto& outfits = Start();
    std::vector<OutfitType> worn;
    for (auto& piece : outfits.GetRandomHeroOutfit()) worn.push_back(outfits.GetOutfit(piece).OutfitType());
    using enum OutfitType;
    // Exactly one piece of each type, in this order.
    EXPECT_THAT(worn, ElementsAre(Skin, Face, Headwear, UpperBody, LowerBody, Feet));
}

}  // namespace

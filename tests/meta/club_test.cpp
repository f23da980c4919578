/*
 * Dresses the hero and checks that the choice survives into the next run. The club facade writes
 * the outfit to storage, and LookInNextRun restarts the game and reads it back through a new
 * facade.
 */
#include "tests/meta/player_test.h"

using namespace Tarnwick::Pellaro;
using Outfits::OutfitType;
using testing::Contains;
using testing::ElementsAre;

namespace {

struct ClubTest : PlayerTest {
    Outfits::OutfitPartsData LookInNextRun()
    {
        NextRun();
        Start();
        return Get<Club::ClubFacade>().GetCurrentOutfitParts();
    }
};

TEST_F(ClubTest, RemembersTheHerosOutfit)
{
    auto& club = Get<Club::ClubFacade>();
    EXPECT_THAT(club.GetCurrentOutfitParts(),
                ElementsAre("skin_c_01", "face_c_01", "headwear_c_01", "upperbody_c_01", "lowerbody_c_01", "feet_c_01_2"));
    for (auto& piece : club.GetCurrentOutfitParts()) EXPECT_TRUE(Get<Outfits::OutfitsFacade>().IsEquipped(piece)) << "by the rules, too";

    std::vector<OutfitType> changed;
    club.OnOutfitChanged().Subscribe([&](const OutfitType& type) { changed.push_back(type); });
    club.SetOutfit(OutfitType::Headwear, "headwear_r_03");
    // The hero has no slot for a kit. The call throws before any listener hears of it, so only the
    // headwear is recorded.
    EXPECT_THROW(club.SetOutfit(OutfitType::Kit, "kit_home"), std::out_of_range);
    EXPECT_THAT(changed, ElementsAre(OutfitType::Headwear));
    EXPECT_EQ(club.GetSelectedOutfitDataForType(OutfitType::Headwear).Id(), "headwear_r_03");
    EXPECT_THAT(LookInNextRun(), Contains("headwear_r_03"));
}

TEST_F(ClubTest, IgnoresWrongPiecesInAnOldSave)
{
    Club::HeroOutfitData saved;
    // A piece of another type, an unknown one and a type the hero lacks are dropped, and the
    // default pieces fill those places. The valid skin stays.
    saved.Pieces = {{OutfitType::Feet, "headwear_r_03"},
                    {OutfitType::Face, "face_x_99"},
                    {OutfitType::Kit, "kit_home"},
                    {OutfitType::Skin, "skin_c_04"}};
    storage.SaveData(Club::ClubFacade::SaveKey, saved);
    EXPECT_THAT(LookInNextRun(), ElementsAre("skin_c_04", "face_c_01", "headwear_c_01", "upperbody_c_01", "lowerbody_c_01", "feet_c_01_2"));
    EXPECT_THAT(complaints, testing::IsEmpty());
}

}  // namespace

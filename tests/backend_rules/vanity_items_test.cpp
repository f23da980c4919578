/*
 * Checks which outfits a new player gets and what a later start or an added id changes. The tests
 * hold a reference to the live list across calls, which works because the rules change that list
 * in place.
 */
#include "tests/backend_rules/rules_test.h"

using Tarnwick::BackendModel::VanityItems::VanityAddItemParameters;
using Tarnwick::BackendModel::VanityItems::VanityItemData;
using testing::ElementsAre;

namespace {

TEST_F(RulesTest, ANewPlayerIsDressed)
{
    StartNewPlayer();
    auto& items = State().VanityItemsUserData->ItemsData;
    std::vector<std::string> equipped;
    for (auto& item : items)
        if (item.Equipped) equipped.push_back(item.Id);
    EXPECT_EQ(items.size(), 24);
    EXPECT_THAT(equipped, ElementsAre("face_c_01", "feet_c_01_2", "headwear_c_01", "lowerbody_c_01", "skin_c_01", "upperbody_c_01"));

    items[0].Equipped = false;  // the next start does not change what the player has
    items.pop_back();
    StartNewPlayer();
    // The removed outfit is added again, 23 + 1, while the one taken off stays off.
    EXPECT_EQ(items.size(), 24);
    EXPECT_FALSE(items[0].Equipped);
}

TEST_F(RulesTest, OnlyKnownOutfitsAreAddedAndOnlyOnce)
{
    StartNewPlayer();
    for (auto* id : {"face_l_04", "face_l_04", "face_l_05"}) EXPECT_FALSE(Call("Debug_VanityAddItem", VanityAddItemParameters(id)).IsError);
    auto& items = State().VanityItemsUserData->ItemsData;
    // 24 from the start and one new: the repeated id and the unknown one raise no error but add
    // nothing.
    EXPECT_EQ(items.size(), 25);
    EXPECT_EQ(items.back().Id, "face_l_04");
    EXPECT_FALSE(items.back().Equipped);
}

}  // namespace

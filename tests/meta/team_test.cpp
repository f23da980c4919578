/*
 * Checks that the line-up follows the player's cards: which card may stand in which slot, what
 * power and HP result, and what is left after a restart. Cards are won through the rewards of the
 * player fixture or written straight into the save, then handed to the team facade, and the four
 * slots are compared by character id. The facades belong to one run of the game, so a restart has
 * to fetch them again before they are asked anything.
 */
#include "tests/meta/player_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using Characters::CharacterItem;
using Characters::CharacterType;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct TeamTest : PlayerTest {
    Team::TeamFacade* team = &Get<Team::TeamFacade>();
    Characters::CharactersFacade* cards = &Get<Characters::CharactersFacade>();

    // Takes the last entry of the collection as the new card, so it relies on a newly won card
    // sorting behind those already held.
    CharacterItem WinCard(const char* who, const char* rarity = "Common")
    {
        Win(RewardId::Character, 1, who, rarity);
        return std::prev(cards->AllCharacterItems().end())->second;
    }
    void Restart()
    {
        NextRun();
        Start();
        // Both pointers still lead to the facades of the former run at this point and must be
        // replaced before the next use.
        team = &Get<Team::TeamFacade>();
        cards = &Get<Characters::CharactersFacade>();
    }
    std::vector<std::string> LineUp()
    {
        std::vector<std::string> names;
        // An empty slot stays in the list as "", so the position still tells the slot: index 1 is
        // the defender's, index 2 that of the left midfielder.
        for (auto& slot : team->AllSlots()) names.push_back(slot.Card.Value() ? slot.Card.Value()->CharacterId() : "");
        return names;
    }
};

TEST_F(TeamTest, IsLinedUpAndFoundAgain)
{
    EXPECT_THAT(LineUp(), ElementsAre("", "", "", ""));
    EXPECT_EQ(team->TeamPower().Value(), 0);
    std::vector<std::string> heard;
    team->OnSlotsContentChanged().Subscribe([&] { heard.push_back("changed"); });
    team->OnCharacterAssignedToSlot().Subscribe([&](const CharacterItem& card) { heard.push_back(card->CharacterId()); });

    auto pochi = WinCard("ch_04"), stefano = WinCard("ch_08", "Rare"), left = WinCard("ch_05");
    EXPECT_TRUE(team->IsItemBestOptionToEquip(*pochi));
    team->AssignItemToSlot(pochi);
    EXPECT_EQ(team->TeamPower().Value(), pochi->GetPower());
    EXPECT_FALSE(team->IsItemBestOptionToEquip(*stefano));
    // ch_04 and ch_08 compete for the same slot, so this replaces the first card, while ch_05
    // below goes to a slot of its own and adds its power.
    team->AssignItemToSlot(stefano);
    EXPECT_FALSE(team->IsCharacterItemAssignedInTeam(*pochi));
    team->AssignItemToSlot(left);
    // Listeners hear of the changed slots before they hear which card came in, and a replacement
    // gives one such pair, not an extra one for the card that leaves.
    EXPECT_THAT(heard, ElementsAre("changed", "ch_04", "changed", "ch_08", "changed", "ch_05"));
    EXPECT_EQ(team->TeamPower().Value(), stefano->GetPower() + left->GetPower());
    EXPECT_EQ(team->GetTeamHp(), Get<Hero::HeroFacade>().GetHeroHp() + stefano->GetCurrentLevelData().HpBonus.Value +
                                     left->GetCurrentLevelData().HpBonus.Value);

    Restart();
    EXPECT_THAT(LineUp(), ElementsAre("", "ch_08", "ch_05", ""));
    EXPECT_GT(team->TeamPower().Value(), 0);
    // Clearing must be stored like an assignment, or ch_05 would be back after the restart.
    team->ClearSlot(CharacterType::MidfielderLeft);
    Restart();
    EXPECT_THAT(LineUp(), ElementsAre("", "ch_08", "", ""));
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(TeamTest, GoesByRarityAndThenByLevel)
{
    auto card = [&](RarityType rarity, int level) { return cards->CreateItem("ch_04", rarity, level); };
    auto rare = card(RarityType::Rare, 9);
    // The second argument is the candidate: Epic 1 beats Rare 9 by rarity, Rare 10 beats it by
    // level, an equal card is no improvement, and a Common card loses even at level 10.
    EXPECT_TRUE(team->IsItemBetterToEquip(rare, card(RarityType::Epic, 1)));
    EXPECT_TRUE(team->IsItemBetterToEquip(rare, card(RarityType::Rare, 10)));
    EXPECT_FALSE(team->IsItemBetterToEquip(rare, card(RarityType::Rare, 9)));
    EXPECT_FALSE(team->IsItemBetterToEquip(rare, card(RarityType::Common, 10)));
}

TEST_F(TeamTest, RestoresOnlyCardsThatThePlayerStillHas)
{
    using enum CharacterType;
    int defender = WinCard("ch_04")->Index(), left = WinCard("ch_05")->Index();
    Team::SavedLineup saved;
    // Only the first entry and the sixth may survive. The others have a card of the wrong type, an
    // index nobody holds or a bare number as slot type. The defender is first refused as
    // goalkeeper and must still be accepted in its own slot, and the last entry must not push it
    // out again.
    saved.TeamSlots = {{MidfielderLeft, left},
                       {Goalkeeper, defender},
                       {MidfielderRight, 1000},
                       {MidfielderRight, -1},
                       {static_cast<CharacterType>(5), left},
                       {Defender, defender},
                       {Defender, left}};
    storage.SaveData(Team::TeamLineup::SaveKey, saved);
    Restart();
    EXPECT_THAT(LineUp(), ElementsAre("", "ch_04", "ch_05", ""));
    // The refused entries must also leave the save, not just the slots on display.
    EXPECT_EQ(storage.GetData<Team::SavedLineup>(Team::TeamLineup::SaveKey)->TeamSlots.size(), 2u)
        << "a later card could get the index of a missing one";
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(TeamTest, HasALevelForItsPower)
{
    // The limits are inclusive: 59 is still level 1 and 60 already level 2.
    std::pair<int, int> levels[] = {{0, 1}, {59, 1}, {60, 2}, {1249, 9}, {1410, 10}};
    for (auto [power, level] : levels) EXPECT_EQ(team->GetTeamPowerLevel(power), level) << power;
}

TEST_F(TeamTest, OpensWithTheFirstCard)
{
    Change([](UserData& player) { player.CharacterItemsUserData->Data.clear(); });
    Restart();
    EXPECT_FALSE(team->IsTeamManagementUnlocked().Value());
    WinCard("ch_04");
    EXPECT_TRUE(team->IsTeamManagementUnlocked().Value());

    Change([](UserData& player) { player.CharacterItemsUserData->Data.clear(); });
    // With tutorials disabled, management is open even without a card.
    neighbours.areTutorialsDisabled = true;
    Restart();
    EXPECT_TRUE(team->IsTeamManagementUnlocked().Value());
}

TEST_F(TeamTest, GrowsWithItsCards)
{
    auto main = WinCard("ch_04");
    std::vector<CharacterItem> others{WinCard("ch_08"), WinCard("ch_12")};
    team->AssignItemToSlot(main);
    int power = team->TeamPower().Value();
    Win({{RewardId::TrainingBookDefender, 50}, {RewardId::CurrencySc, 100'000}});
    EXPECT_TRUE(Wait(cards->TryUpgradeAsync(main, 4)));
    EXPECT_GT(team->TeamPower().Value(), power);
    // The card stays in its slot during the upgrade, so the team must notice its new power without
    // another assignment.
    EXPECT_EQ(team->TeamPower().Value(), main->GetPower());
    power = team->TeamPower().Value();
    EXPECT_TRUE(Wait(cards->TryMergeCharacters(main, others)));
    EXPECT_GT(team->TeamPower().Value(), power);
    EXPECT_EQ(team->TeamPower().Value(), main->GetPower());

    auto used = WinCard("ch_08", "Rare"), also = WinCard("ch_12", "Rare"), best = WinCard("ch_08", "Rare");
    team->AssignItemToSlot(used);
    // The lined-up card is one of the two that are used up here. The slot becomes empty and does
    // not pass to the card that absorbed it.
    EXPECT_TRUE(Wait(cards->TryMergeCharacters(best, {used, also})));
    EXPECT_THAT(LineUp(), ElementsAre("", "", "", "")) << "cards that are merged away must leave the line-up";
    EXPECT_EQ(team->TeamPower().Value(), 0);
    team->AssignItemToSlot(used);  // as a screen that still shows it may do
    EXPECT_THAT(LineUp(), ElementsAre("", "", "", ""));
    Restart();
    EXPECT_THAT(LineUp(), ElementsAre("", "", "", ""));
}

}  // namespace

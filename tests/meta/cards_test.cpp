/*
 * Plays through the life of character cards: they are won, upgraded, merged and restored from the
 * player's data. Rewards and changes go through the backend rules, the cards facade follows them,
 * and ExpectWhatTheRulesSay compares the two. Start has to come first, since it installs the
 * tables, inventory and cards that the helpers use. The other tests deal with prices, computed
 * strength, overlapping requests, entries that this version cannot show and listeners that throw.
 */
#include "meta/characters/cards/characters_installer.h"
#include "meta/economy/inventory/inventory_installer.h"
#include "tests/meta/collection_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::BackendModel::Inventory::InventoryConstants;
using Characters::CharacterItem;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

struct CardsTest : CollectionTest {
    // The tables are in a scene of their own, below that of the player's things, as in the game.
    void Start(std::string tablePatch = "")
    {
        game.Resolve<Backend::BackendModel>().TitleData["ConfigDiff"] = std::move(tablePatch);
        Install<BalancingInstaller>();
        Begin();
        // From here on, Install works in the new scene, so the inventory and the cards land below
        // the balancing tables.
        scene = &world.scenes.Create("Meta");
        Install<Inventory::InventoryInstaller>();
        cards = &Begin(Install<Characters::CharactersInstaller>());
    }
    // Returns handles to the cards, not snapshots. A test can therefore keep one across an upgrade
    // and see the new level, or across a merge and hold a card that is gone.
    std::vector<CharacterItem> CardsOf(std::string_view characterId)
    {
        std::vector<CharacterItem> found;
        for (auto& [index, card] : cards->AllCharacterItems())
            if (card->CharacterId() == characterId) found.push_back(card);
        return found;
    }
    void ExpectWhatTheRulesSay()
    {
        auto& entries = Player().CharacterItemsUserData->Data;
        // The loop below only finds cards that are missing or different; comparing the sizes also
        // finds surplus ones.
        EXPECT_EQ(cards->AllCharacterItems().size(), entries.size());
        for (auto& entry : entries) {
            auto card = cards->TryGetCharacterItem(entry.ItemIndex);
            // A failed ASSERT leaves only this helper, and the calling test goes on.
            ASSERT_TRUE(card);
            EXPECT_EQ(std::tuple(card->CharacterId(), card->Rarity(), card->Level().QtyValue()),
                      std::tuple(entry.CharacterId, entry.Rarity, entry.Level));
        }
    }
    int Amount(const std::string& item) { return Get<Inventory::InventoryFacade>().TryGetInventoryItem(item)->Amount(); }

    Characters::CharactersFacade* cards = nullptr;
};

TEST_F(CardsTest, AreWonUpgradedAndMerged)
{
    Start();
    std::vector<std::string> heard;
    cards->OnNewItemCreated().Subscribe([&](const CharacterItem& card) { heard.push_back(Engine::TextOf(card->Rarity())); });
    cards->OnItemRemoved().Subscribe([&](const CharacterItem& card) { heard.push_back("without " + card->CharacterId()); });
    cards->OnItemsMerged().Subscribe([&](const std::vector<CharacterItem>& merged) { heard.push_back(merged[0]->DisplayName()); });
    cards->OnItemsMergedData().Subscribe([&](const Characters::CharacterMergeResultData& data) {
        heard.push_back(fmt::format("{} of {}", Engine::TextOf(data.NewRarity), data.CardUsed));
    });
    ExpectWhatTheRulesSay();  // a new player has two
    EXPECT_FALSE(cards->AnyToMerge());

    Win(RewardId::Character, 1, "ch_12", "Epic");
    Win(RewardId::Character, 1, "ch_04", "Common");
    Win(RewardId::Character, 2, "ch_08", "Common");  // also defenders
    // One event comes for each card, not for each reward: the two ch_08 cards account for the last
    // two entries.
    EXPECT_THAT(heard, ElementsAre("Epic", "Common", "Common", "Common"));
    heard.clear();
    ExpectWhatTheRulesSay();

    auto others = CardsOf("ch_08");
    Win(RewardId::TrainingBookDefender, 5);
    Win(RewardId::CurrencySc, 1000);
    // Taken before the upgrade, so that the refund after the merge can be compared with it.
    int coins = Amount(SoftCurrencyId);
    EXPECT_TRUE(Wait(cards->TryUpgradeAsync(others[0], 3)));
    EXPECT_EQ(others[0]->Level().QtyValue(), 3);
    EXPECT_LT(Amount(SoftCurrencyId), coins);
    ExpectWhatTheRulesSay();

    auto main = CardsOf("ch_04")[0];
    EXPECT_TRUE(cards->IsItemPossibleToMerge(*main));
    // The three include the main card, so the two ch_08 cards are just enough.
    EXPECT_EQ(cards->GetCardsRequiredToMergeForCharacter(*main), 3);
    EXPECT_TRUE(Wait(cards->TryMergeCharacters(main, others)));
    // The order matters to listeners: first each used card is removed, then the merge is
    // announced, then its result data.
    EXPECT_THAT(heard, ElementsAre("without ch_08", "without ch_08", "Pochi", "Rare of 3"));
    EXPECT_EQ(Amount(SoftCurrencyId), coins) << "the cost of the merged cards' upgrades must come back";
    EXPECT_EQ(others[0]->DisplayName(), "Stefano") << "a screen that still shows a merged card must be able to go on";
    EXPECT_FALSE(cards->AnyToMerge());
    ExpectWhatTheRulesSay();
    EXPECT_THAT(complaints, IsEmpty());

    // Old handles now carry an index that is in use again. An upgrade or merge through them must
    // be refused and must not touch the new card, which therefore stays at level 0.
    Win(RewardId::Character, 2, "ch_08", "Rare");
    ASSERT_EQ(CardsOf("ch_08")[0]->Index(), others[0]->Index()) << "a new card gets the index of a merged one";
    Win(RewardId::TrainingBookDefender, 5);
    EXPECT_FALSE(Wait(cards->TryUpgradeAsync(others[0], 1)));
    EXPECT_FALSE(Wait(cards->TryMergeCharacters(main, others)));
    ExpectWhatTheRulesSay();
    EXPECT_EQ(CardsOf("ch_08")[0]->Level().QtyValue(), 0);

    // A card cannot be its own material, nor be used twice. This is also the only refusal in the
    // test that leaves a complaint; the two through old handles were silent.
    EXPECT_FALSE(Wait(cards->TryMergeCharacters(main, {main, main})));
    EXPECT_THAT(complaints, ElementsAre(HasSubstr("Invalid parameters")));
    ExpectWhatTheRulesSay();
}

TEST_F(CardsTest, AreUpgradedAsFarAsThePlayerCanPay)
{
    Start();
    Win(RewardId::Character, 1, "ch_04", "Common");
    auto card = CardsOf("ch_04")[0];
    // Adds up the prices of the first rows: cost(3) is row 0 + row 1 + row 2, which takes a card
    // from level 0 to 3.
    auto cost = [&](int levels) {
        int coins = 0;
        for (int level = 0; level < levels; ++level)
            coins += cards->LevelsDataMap()[static_cast<std::size_t>(level)].LevelUpSoftCurrencyCost;
        return coins;
    };
    auto set = [&](int coins, int books) {
        // Replaces the whole inventory, so nothing from an earlier purse is left over.
        Change([&](UserData& player) { player.InventoryUserData->ItemsData = {{SoftCurrencyId, coins}, {TrainingBookDefId, books}}; });
    };
    // Each purse has a different limit. Coins for three levels with 2 books stop at 2, one coin
    // less than cost(2) stops at 1, and a million coins stop at 4, the highest level of a common
    // card.
    struct {
        int coins, books, levels;
    } purses[] = {{cost(3), 2, 2}, {cost(2), 9, 2}, {cost(2) - 1, 9, 1}, {0, 9, 0}, {cost(4), 9, 4}, {1'000'000, 9, 4}};
    for (auto& purse : purses) {
        set(purse.coins, purse.books);
        auto most = cards->GetMaxUpgradeData(*card);
        EXPECT_EQ(most.LevelsToUpgrade, purse.levels) << purse.coins << " coins, " << purse.books << " books";
        // The price covers just the levels that can be paid for, so an empty purse gives 0 and not
        // the price of the next level.
        EXPECT_EQ(most.BasePrice.Amount, cost(purse.levels));
        EXPECT_EQ(cards->CanUpgrade(*card), purse.levels > 0);
    }
    // The last purse is still in place, so neither coins nor books run short here. The second
    // attempt can fail only because of the maximum level.
    EXPECT_TRUE(Wait(cards->TryUpgradeAsync(card, 4)));
    EXPECT_TRUE(card->HasMaxLevel());
    EXPECT_FALSE(Wait(cards->TryUpgradeAsync(card, 1))) << "a common card goes no further";
    EXPECT_THAT(neighbours.tooltips, IsEmpty());
    EXPECT_GT(card->GetNextRarityMaxLevelNumber(), card->GetMaxLevelNumber());
    // At the maximum, the data of the next level is that of the current one, so a comparison on a
    // screen shows no gain.
    EXPECT_EQ(card->GetNextLevelData().Sprint.Value, card->GetCurrentLevelData().Sprint.Value);
    EXPECT_THAT(complaints, ElementsAre(HasSubstr("already on max level")));
}

TEST_F(CardsTest, RefuseAnUpgradeDuringAnother)
{
    Start();
    Win(RewardId::CurrencySc, 1000);
    Win(RewardId::TrainingBookLeftWinger, 9);
    auto card = CardsOf("ch_06")[0];
    // Starts as true, so the test also fails if the listener is never called.
    bool second = true;
    // Runs inside the first upgrade, when its change of the user data is announced, and asks for
    // the same card again.
    backend.OnNewUserDataDiff().Subscribe([&] { second = Wait(cards->TryUpgradeAsync(card, 1)); });  // the first one is still in progress
    EXPECT_TRUE(Wait(cards->TryUpgradeAsync(card, 1)));
    EXPECT_FALSE(second);
    EXPECT_EQ(card->Level().QtyValue(), 1);
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(CardsTest, GetTheirStrengthFromLevelRarityNatureAndBuild)
{
    Start(R"({"CharactersLevelsBalancing": {"_data": {"0": {"HpUpgrade": 3}, "1": {"HpUpgrade": 3}}},
              "CharactersRarityBalancing": {"_data": {"0": {"HpBonus": 100}, "1": {"HpBonus": 200, "PassBonus": 1}}},
              "CharactersNatureBalancing": {"_data": {"0": {"HpMultiplier": 1.5}}},
              "CharactersBodyTypesBalancing": {"_data": {"1": {"PassMul": 1.25, "TacklesMul": 1.25}}}})");
    auto tod = cards->CreateItem("ch_06", RarityType::Common, 1);  // aggressive and muscular: pass 12, tackles 10
    auto now = tod->GetCurrentLevelData(), next = tod->GetNextRarityLevelData();
    // Level 1 takes in rows 0 and 1. Each adds 3 * 1.5 = 4.5, rounded to 4, which makes 108;
    // rounding only the sum of 9 would give 109.
    EXPECT_EQ(now.HpBonus.Value, 100 + 4 + 4) << "each level is rounded, to the even neighbour";
    EXPECT_EQ(now.Pass.Value, 18);
    EXPECT_EQ(now.Tackles.Value, 12);
    // The next rarity replaces the bonus of 100 by 200 and leaves the gains from levels as they
    // were.
    EXPECT_EQ(next.HpBonus.Value, 200 + 4 + 4);
    EXPECT_EQ(next.Pass.Value, 19);
    EXPECT_EQ(tod->GetPower(), now.GetAllStatsAverage());
    EXPECT_EQ(tod->Index(), Characters::CharacterItemFacade::NotOwned);
    // The created card is only a preview: it has no index of its own and does not join the two
    // that the player owns.
    EXPECT_EQ(cards->AllCharacterItems().size(), 2);
}

TEST_F(CardsTest, AreSkippedWhenThisVersionDoesNotKnowThem)
{
    using enum RarityType;
    // Set before Start, so that the cards are built from these entries. They hold an unknown
    // character, a repeated index, an unknown rarity, levels far out of range and a character
    // whose row the patch takes away.
    Player().CharacterItemsUserData->Data = {{3, "ch_99", Common, 1},         {4, "ch_04", Ultra5, 5000}, {4, "ch_05", Common, 1},
                                             {5, "ch_05", RarityType{5}, -7}, {6, "ch_08", Ultra5, 0},    {7, "ch_12", Common, 0}};
    Start(R"({"CharactersBalancing": {"_data": {"11": {"Id": "ch_13"}}}})");  // in place of the twelfth
    EXPECT_THAT(complaints, ElementsAre(HasSubstr("no local settings provided for character with id ch_13"),
                                        HasSubstr("CharacterItem with id ch_99 is not present in the catalog."),
                                        HasSubstr("CharacterItem with id ch_12 is not present in the balancing.")));
    complaints.clear();
    // Of the six entries, ch_99, ch_12 and the second card with index 4 drop out.
    EXPECT_EQ(cards->AllCharacterItems().size(), 3);
    EXPECT_EQ(cards->TryGetCharacterItem(4)->CharacterId(), "ch_04")
        << "of two cards with the same index, the first counts, as for the rules";
    EXPECT_FALSE(cards->AnyToMerge()) << "neither the highest rarity nor an unknown one can be merged";
    // Levels of 5000 and -7 must neither break the calculation of power nor that of an upgrade.
    for (auto& [index, card] : cards->AllCharacterItems()) {
        EXPECT_GT(card->GetPower(), 0);
        cards->GetMaxUpgradeData(*card);
    }
    EXPECT_TRUE(cards->TryGetCharacterItem(4)->HasMaxLevel());
    // Several calls meet the unknown rarity, but it is reported once.
    EXPECT_THAT(complaints, ElementsAre(HasSubstr("There is no balancing for rarity: 5")));

    // The unknown card exists for the rules but not here, and it must not keep the known one won
    // after it from being added.
    Win(RewardId::Character, 1, "ch_99", "Common");
    Win(RewardId::Character, 1, "ch_01", "Rare");
    EXPECT_EQ(CardsOf("ch_01").size(), 1);
    // An unknown character gets a picture all the same, that of ch_01.
    EXPECT_EQ(cards->GetCharacterIcon("ch_99"), cards->GetCharacterIcon("ch_01"));
}

TEST_F(CardsTest, AreAllAddedWhenAListenerFails)
{
    Start();
    // The listener throws once for each card. Each error becomes a complaint, and the remaining
    // cards are still added.
    cards->OnNewItemCreated().Subscribe([](const CharacterItem&) { throw std::runtime_error("no room for a card"); });
    Win(RewardId::Character, 3, "ch_01", "Common");
    EXPECT_EQ(CardsOf("ch_01").size(), 3);
    EXPECT_THAT(complaints, testing::SizeIs(3));
}

}  // namespace

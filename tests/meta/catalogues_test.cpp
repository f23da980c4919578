// Checks that what designers have set up for the player's things fits the backend rules.
#include "data/records/rewards/rewards_factory_service.h"
#include "engine/templates/data_files.h"
#include "engine/templates/templates.h"
#include "engine/words.h"
#include "meta/arenas/arenas_installer.h"
#include "meta/characters/cards/characters_installer.h"
#include "meta/characters/rarity/rarity_installer.h"
#include "meta/economy/inventory/inventory_installer.h"
#include "meta/economy/loot_boxes/loot_boxes_installer.h"
#include "meta/game/balancing/balancing_installer.h"
#include "meta/game/data/data_installer.h"
#include "meta/outfits/dresser.h"
#include "meta/outfits/outfits_installer.h"
#include "meta/player/boosts/boosts_installer.h"
#include "meta/player/talents/talents_installer.h"
#include "meta/shop/shop_settings.h"
#include "meta/words.h"
#include "tests/support/game_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using testing::ElementsAre;

namespace {

// Compares the catalogs with rules.tables, which holds the rows the backend knows. Most checks
// walk through those rows, so an entry missing from a catalog shows up under the name of its row.
struct CataloguesTest : GameTest {
    CataloguesTest()
    {
        // The constructor registers the words before the test body loads a catalog.
        Engine::AddEngineWords();
        AddMetaWords();
    }
    // A picture names a view, which must be a child of the template with all views, and the pieces
    // it wears. EXPECT lets the loop run on, so one run lists all the names that are wrong.
    void ExpectPicture(const Outfits::FigurePicture& icon)
    {
        EXPECT_TRUE(world.templates.Get("Figures/Views").FindChild(icon.View)) << icon.View;
        for (auto& piece : icon.Pieces) EXPECT_TRUE(Outfits::FindPiece(piece)) << piece;
    }
};

TEST_F(CataloguesTest, KnowEveryRarity)
{
    auto& rarities = Begin(Install<Rarity::RarityInstaller>());
    for (auto type : RarityExtensions::RaritiesOrder) EXPECT_EQ(rarities.GetRarityData(type).RarityType, type);
    EXPECT_EQ(rarities.GetRarityData(RarityType::Titanium3).DisplayName, "Titanium 3");
    // 5 stands for a rarity that a newer backend might send; it falls back to Common instead of
    // failing.
    EXPECT_EQ(rarities.GetRarityData(RarityType{5}).RarityType, RarityType::Common);
}

TEST_F(CataloguesTest, KnowEveryCharacter)
{
    Install<BalancingInstaller>();
    Install<Inventory::InventoryInstaller>();
    auto& characters = Begin(Install<Characters::CharactersInstaller>());
    // Equal sizes make sure that the loop below leaves out no row of the rules.
    EXPECT_EQ(characters.CharacterDataCatalog().size(), rules.tables.characters.Value().size());
    for (auto& [row, settings, icon] : characters.CharacterDataCatalog()) {
        ExpectPicture(icon);
        EXPECT_TRUE(characters.GetTypeData(row.Type).Icon);
        // The description depends on both nature and type, so each pair that occurs among the
        // characters needs its own text.
        EXPECT_FALSE(characters.GetNatureData(row.Nature).NatureDescriptions.at(row.Type).empty());
        EXPECT_GT(characters.CreateItem(row.Id, RarityType::Common)->GetPower(), 0);
    }
    int level = 0;
    // Levels must run from 0 without gaps, because code such as the price sum in the cards test
    // uses the level as the position of the row.
    for (auto& row : characters.LevelsDataMap()) EXPECT_EQ(row.Level, level++);
    for (auto rarity : RarityExtensions::RaritiesOrder)
        EXPECT_EQ(characters.CreateItem("ch_01", rarity)->GetMaxLevelNumber(), 5 * RarityExtensions::PositionOf(rarity) + 4);
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(CataloguesTest, KnowEveryOutfit)
{
    Install<BalancingInstaller>();
    auto& outfits = Begin(Install<Outfits::OutfitsInstaller>());
    EXPECT_EQ(outfits.Outfits().size(), rules.tables.vanityItems.Value().size());
    for (auto& outfit : outfits.Outfits()) {
        ExpectPicture(outfit.Icon());
        EXPECT_TRUE(outfit.Background() && outfit.TokenRewardBackground());
    }
    // Passing the default away clothes as those of the other side asks for the set to wear in
    // their place.
    auto &away = outfits.DefaultAwayCloths(), &spare = outfits.GetAwayClothsAgainst(away);
    for (auto& piece : {outfits.DefaultHomeCloths(), away, spare, outfits.GetCoachOutfit().back()})
        EXPECT_TRUE(Outfits::FindPiece(piece)) << piece;
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(CataloguesTest, KnowEveryLootBox)
{
    Install<BalancingInstaller>();
    auto& boxes = Begin(Install<LootBoxes::LootBoxesInstaller>());
    // Goes through the rows of the rules, so a box that the settings lack is found here and not
    // when a player opens it.
    for (auto& row : rules.tables.lootBoxes.Value()) {
        EXPECT_TRUE(boxes.GetSettings(row.LootBoxType).LootBoxIcon);
        EXPECT_EQ(boxes.GetBalancing(row.LootBoxType).EpicProbability, row.EpicProbability);
    }
    std::string opened;
    boxes.OnLootBoxOpen().Subscribe([&](const std::string& type) { opened = type; });
    // Only announces the opening: listeners receive the type as it was passed in.
    boxes.FireOpen("Rare");
    EXPECT_EQ(opened, "Rare");
}

TEST_F(CataloguesTest, KnowTheArenaOfEveryCup)
{
    auto& arenas = Begin(Install<Arenas::ArenasInstaller>());
    for (auto& cup : rules.tables.tournament.Value()) {
        auto& arena = arenas.GetArena(cup.ArenaId);
        EXPECT_EQ(arena.Id, cup.ArenaId);
        // The arena gives paths without the extension. Looking for the files finds a wrong path
        // without loading the templates.
        for (auto& path : {arena.PitchTexturesName(), arena.MenuPreview(), arena.PitchDamageEffects()})
            EXPECT_TRUE(std::filesystem::exists(world.directories.assets / (path + ".yaml"))) << path;
    }
    EXPECT_EQ(arenas.GetArenaIndex("arena_7"), 7);
    EXPECT_EQ(arenas.GetArena("arena_10").Id, "arena_0") << "the first arena replaces one that this version does not know";
    // Expecting exactly this complaint also shows that the arenas of the real cups were found
    // without one.
    EXPECT_THAT(std::exchange(complaints, {}), testing::ElementsAre(testing::HasSubstr("arena_10")));
}

TEST_F(CataloguesTest, HaveThreeBoostsToChooseFromBeforeEveryMatch)
{
    auto& boosts = Begin(Install<Boosts::BoostsInstaller>());
    EXPECT_EQ(boosts.AllBoosts().size(), EnumeratorsOf(Boosts::BoostType{}).size() - 2)
        << "all, but healing only where health carries over";
    for (auto& boost : boosts.AllBoosts()) EXPECT_EQ(boosts.GetNatureData(boost.BoostType).Nature, boost.BoostNature);
    auto& cups = rules.tables.tournament.Value();
    std::size_t unlocked = 0;
    for (int cup = 0; cup < std::ssize(cups); ++cup) {
        // Boosts unlocked by earlier cups stay available, so the sum runs across the cups.
        unlocked += boosts.GetBoostsNewForTournament(cup).size();
        // One boost is taken before each match, so the last choice is the tightest: in a cup of 4
        // rounds, 3 are gone by then and at least 6 must be unlocked. Cups with a single round are
        // left out.
        if (auto rounds = cups[cup].MatchesBalances.size(); rounds > 1) EXPECT_GE(unlocked - (rounds - 1), 3) << cups[cup].TournamentName;
    }

    NextRun();
    // Set after NextRun and before the installer runs, since the list of boosts depends on the
    // switch.
    neighbours.switches[RemoteConfig::RemoteConfigKeys::OneLifeMode] = true;
    EXPECT_EQ(Begin(Install<Boosts::BoostsInstaller>()).GetBoost(Boosts::BoostType::Healing).DisplayName, "Second Wind");
}

TEST_F(CataloguesTest, KnowEveryTalent)
{
    Engine::ReadLook();
    auto talents = Engine::DataFiles::Current().Load<Talents::TalentsSettings>("Talents/Catalog");
    for (auto& row : rules.tables.perks.Value()) {
        auto& perk = EntryOf(talents->PerksCatalog, &Talents::PerkSettings::PerkType, row.PerkType);
        EXPECT_TRUE(perk.Icon && !perk.Name.empty());
        // The placeholder receives the bonus and the plus sign is part of the text, which is why
        // the bonus amounts must be positive.
        EXPECT_THAT(perk.DescriptionFormat, testing::HasSubstr("+{0}"));
        EXPECT_GT(row.BonusAmount, 0);
    }
    std::vector<std::string> ids, wanted;
    for (auto& row : rules.tables.skills.Value()) wanted.push_back(row.Id);
    for (auto& skill : talents->SkillsCatalog) {
        ids.push_back(skill->Id);
        EXPECT_TRUE(skill->Icon && !skill->Name.empty() && !skill->Description.empty()) << skill->Id;
        EXPECT_TRUE(std::filesystem::exists(world.directories.assets / (skill->Play + ".yaml"))) << skill->Play;
    }
    // Compares whole lists, so a skill that is missing, surplus or out of order fails; the perks
    // above are only looked up one by one.
    EXPECT_EQ(ids, wanted);
}

TEST_F(CataloguesTest, KnowEveryOffer)
{
    using namespace BackendModel::Shop;
    Engine::ReadLook();
    auto shop = Engine::DataFiles::Current().Load<Shop::ShopSettings>("Shop/Catalog");
    // Holds the rules common to all four kinds of offers. It takes their shared base, and the
    // trace adds the row's id to each failure inside.
    auto check = [](const IShopOfferBalancingData& row) {
        SCOPED_TRACE(row.Id);
        EXPECT_TRUE(row.Group != ShopGroup::None && row.RewardType != ShopRewardType::None && row.CostType != ShopCostType::None);
        // Works in both directions: a free offer must not carry a price, and any other must have
        // one.
        EXPECT_EQ(row.CostAmount > 0, row.CostType != ShopCostType::Free);
        EXPECT_FALSE(row.Rewards.empty());
        // The factory must be able to build the reward from its data; otherwise the offer could be
        // bought but not paid out.
        for (auto& reward : row.Rewards) EXPECT_TRUE(BackendModel::Rewards::RewardsFactoryService().GetReward(reward) && reward.Amount > 0);
    };
    for (auto& row : rules.tables.shopOffers.Value()) {
        check(row);
        auto& own = EntryOf(shop->OffersCatalog, &Shop::ShopOfferSettings::Id, row.Id);
        EXPECT_TRUE(own.Icon && own.Background && !row.Name.empty()) << row.Id;
    }
    for (auto& row : rules.tables.shopAdvancedOffers.Value()) {
        check(row);
        // An alternative price and its currency come together or not at all.
        EXPECT_EQ(row.AlternativeCostAmount > 0, row.AlternativeCostType != ShopCostType::Undefined) << row.Id;
    }
    // Collects the distinct groups for each currency. Two offers in the same group count once, so
    // many offers in few groups would not be enough to fill the places the shop shows.
    std::map<ShopCostType, std::set<std::string>> groups;
    for (auto& row : rules.tables.shopDailyOffers.Value()) {
        check(row);
        EXPECT_GT(row.PerDayMax, 0) << row.Id;
        groups[row.CostType].insert(row.PackGroupId);
    }
    EXPECT_GE(groups[ShopCostType::RewardVideo].size(), shop->VideoDailyRewardsToShow);
    EXPECT_GE(groups[ShopCostType::Sc].size(), shop->ScDailyRewardsToShow);
    EXPECT_GE(groups[ShopCostType::Hc].size(), shop->HcDailyRewardsToShow);

    auto& views = shop->SpecialOfferViewCatalog;
    auto expectTemplate = [&](auto& path) { EXPECT_TRUE(std::filesystem::exists(world.directories.assets / (path + ".yaml"))) << path; };
    auto checkSpecial = [&](const ShopSpecialOfferBalancingData& row, const std::vector<Shop::SpecialOfferBackgrounds>& all) {
        check(row);
        EXPECT_TRUE(!row.Name.empty() && row.DurationHours > 0 && !row.StartConditionParameter.empty()) << row.Id;
        // A view fits by layout and number of rewards. There must be exactly one: none would leave
        // the offer without a view, and with two the choice would be unclear.
        auto fits = [&](auto& view) { return view.OfferLayout == row.OfferLayout && view.RewardsCount == std::ssize(row.Rewards); };
        EXPECT_EQ(std::ranges::count_if(views.SpecialOffers, fits), 1) << row.Id;
        auto& backgrounds = EntryOf(all, &Shop::SpecialOfferBackgrounds::OfferLayout, row.OfferLayout);
        for (auto& path : {backgrounds.CharacterItemBackground, backgrounds.CurrencyBackgroundView}) expectTemplate(path);
    };
    for (auto& row : rules.tables.shopSpecialOffers.Value()) checkSpecial(row, views.SpecialBackgroundTemplates);
    // Event offers share the views with the special ones but take their backgrounds from a list of
    // their own.
    for (auto& row : rules.tables.shopEventOffers.Value()) checkSpecial(row, views.EventBackgroundTemplates);
    // Also covers views that no offer uses at present.
    for (auto& view : views.SpecialOffers) expectTemplate(view.Template);
}

TEST_F(CataloguesTest, HaveAFaceForEveryInventedPlayer)
{
    auto& faces = Begin(Install<DataInstaller>());
    EXPECT_GE(faces.GetIcons().size(), 25);
    EXPECT_EQ(faces.GetPlayerIcon(24), faces.GetIcons()[24]);
    // Both indexes lie outside the list, yet they give different faces, and only 1000 leaves a
    // complaint.
    EXPECT_NE(faces.GetPlayerIcon(-1), faces.GetPlayerIcon(1000));
    EXPECT_THAT(complaints, ElementsAre(testing::HasSubstr("index 1000")));
}

}  // namespace

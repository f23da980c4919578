// What designers have set up for the player's things fits the rules.
#include "data/records/loot_boxes/loot_box_types.h"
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
#include "meta/words.h"
#include "tests/support/game_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using testing::ElementsAre;

namespace {

struct CataloguesTest : GameTest {
    CataloguesTest()
    {
        Engine::AddEngineWords();
        AddMetaWords();
    }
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
    EXPECT_EQ(rarities.GetRarityData(RarityType{5}).RarityType, RarityType::Common);
}

TEST_F(CataloguesTest, KnowEveryCharacter)
{
    Install<BalancingInstaller>();
    Install<Inventory::InventoryInstaller>();
    auto& characters = Begin(Install<Characters::CharactersInstaller>());
    EXPECT_EQ(characters.CharacterDataCatalog().size(), rules.tables.characters.Value().size());
    for (auto& [row, settings, icon] : characters.CharacterDataCatalog()) {
        ExpectPicture(icon);
        EXPECT_TRUE(characters.GetTypeData(row.Type).Icon);
        EXPECT_FALSE(characters.GetNatureData(row.Nature).NatureDescriptions.at(row.Type).empty());
        EXPECT_GT(characters.CreateItem(row.Id, RarityType::Common)->GetPower(), 0);
    }
    int level = 0;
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
    for (auto& piece : {outfits.DefaultHomeCloths(), outfits.DefaultAwayCloths(), outfits.GetCoachOutfit().back()})
        EXPECT_TRUE(Outfits::FindPiece(piece)) << piece;
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(CataloguesTest, KnowEveryLootBox)
{
    Install<BalancingInstaller>();
    auto& boxes = Begin(Install<LootBoxes::LootBoxesInstaller>());
    for (auto& row : rules.tables.lootBoxes.Value()) {
        EXPECT_TRUE(boxes.GetSettings(row.LootBoxType).LootBoxIcon);
        EXPECT_EQ(boxes.GetBalancing(row.LootBoxType).EpicProbability, row.EpicProbability);
    }
    std::string opened;
    boxes.OnLootBoxOpen().Subscribe([&](const std::string& type) { opened = type; });
    boxes.FireOpen("Rare");
    EXPECT_EQ(opened, "Rare");
}

TEST_F(CataloguesTest, KnowTheArenaOfEveryCup)
{
    auto& arenas = Begin(Install<Arenas::ArenasInstaller>());
    for (auto& cup : rules.tables.tournament.Value()) {
        auto& arena = arenas.GetArena(cup.ArenaId);
        for (auto& path : {arena.PitchTexturesName(), arena.MenuPreview(), arena.PitchDamageEffects()})
            EXPECT_TRUE(std::filesystem::exists(world.directories.assets / (path + ".yaml"))) << path;
    }
    EXPECT_EQ(arenas.GetArenaIndex("arena_7"), 7);
    EXPECT_THROW(arenas.GetArena("arena_10"), std::out_of_range);
}

TEST_F(CataloguesTest, HaveThreeBoostsToChooseFromAfterEveryRound)
{
    auto& boosts = Begin(Install<Boosts::BoostsInstaller>());
    EXPECT_EQ(boosts.AllBoosts().size(), EnumeratorsOf(Boosts::BoostType{}).size() - 2)
        << "all, but healing only where health carries over";
    for (auto& boost : boosts.AllBoosts()) EXPECT_EQ(boosts.GetNatureData(boost.BoostType).Nature, boost.BoostNature);
    auto& cups = rules.tables.tournament.Value();
    std::size_t unlocked = 0;
    for (int cup = 0; cup < std::ssize(cups); ++cup) {
        unlocked += boosts.GetBoostsNewForTournament(cup).size();
        if (auto rounds = cups[cup].MatchesBalances.size(); rounds > 1) EXPECT_GE(unlocked - (rounds - 2), 3) << cups[cup].TournamentName;
    }

    NextRun();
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
    EXPECT_EQ(ids, wanted);
}

TEST_F(CataloguesTest, HaveAFaceForEveryInventedPlayer)
{
    auto& faces = Begin(Install<DataInstaller>());
    EXPECT_GE(faces.GetIcons().size(), 25);
    EXPECT_EQ(faces.GetPlayerIcon(24), faces.GetIcons()[24]);
    EXPECT_NE(faces.GetPlayerIcon(-1), faces.GetPlayerIcon(1000));
    EXPECT_THAT(complaints, ElementsAre(testing::HasSubstr("index 1000")));
}

}  // namespace

/*
 * Starts the balancing tables with a patch from the title data and checks which values the
 * providers then return. A patch waits for the backend to be ready and may change only rows of
 * known tables. Unreadable or unsuitable parts must leave the values of the rules in place, and
 * the game must go on.
 */
#include "data/records/characters/characters_balancing.h"
#include "data/records/loot_boxes/loot_boxes_balancing.h"
#include "meta/game/balancing/balancing_installer.h"
#include "tests/support/game_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using testing::ElementsAre;
using testing::HasSubstr;

namespace {

// Key is the name by which a patch addresses the table, so it must match the name used in the JSON
// below.
struct LootBoxesBalancingProvider : BalancingProviderBase<BackendModel::LootBoxes::LootBoxBalancingData> {
    static constexpr std::string_view Key = "LootBoxesBalancing";
};

struct RaritiesBalancingProvider : BalancingProviderBase<BackendModel::Characters::CharacterRarityBalancingData> {
    static constexpr std::string_view Key = "CharactersRarityBalancing";
};

struct BalancingTest : GameTest {
    // As after a login that has received this patch.
    BalancingFacade& Start(std::string patch)
    {
        // Must be set before Begin, because with a ready backend the patch is applied during the
        // start.
        game.Resolve<Backend::BackendModel>().TitleData["ConfigDiff"] = std::move(patch);
        return Begin(Install<BalancingInstaller>());
    }
    std::vector<float> ChancesOfRare(const BalancingFacade& balancing)
    {
        std::vector<float> chances;
        for (auto& box : balancing.GetBalancing<LootBoxesBalancingProvider>()) chances.push_back(box.RareProbability);
        return chances;
    }
};

TEST_F(BalancingTest, IsTheSameAsInTheRules)
{
    auto& balancing = Start("");
    EXPECT_TRUE(balancing.DidApplyConfigDiffPatch());
    EXPECT_EQ(balancing.GetBalancing<GeneralSettingsProvider>()->EnergyRecoverySeconds,
              rules.tables.generalSettings->EnergyRecoverySeconds);
    EXPECT_EQ(balancing.GetBalancing<LootBoxesBalancingProvider>().Data().size(), rules.tables.lootBoxes.Value().size());
}

TEST_F(BalancingTest, IsPatchedWhenTheBackendIsReady)
{
    auto& isReady = game.Resolve<Backend::BackendModel>().IsBackendReady;
    isReady.SetValue(false);
    auto& balancing = Start(
        R"({"LootBoxesBalancing": {"_data": {"1": {"RareProbability": 0.5}}}, "GeneralSettings": {"_data": {"EnergyRecoverySeconds": 7}}})");
    // Fetched before the patch and read again after it: the same handle goes from 360 to 7, so its
    // holders need not ask again.
    auto kept = balancing.GetBalancing<GeneralSettingsProvider>();
    EXPECT_FALSE(balancing.DidApplyConfigDiffPatch());
    EXPECT_EQ(kept->EnergyRecoverySeconds, 360);
    isReady.SetValue(true);
    EXPECT_TRUE(balancing.DidApplyConfigDiffPatch());
    EXPECT_EQ(kept->EnergyRecoverySeconds, 7);
    // The key "1" in the patch is the row's position, so only the second chance changes, from 0.65
    // to 0.5.
    EXPECT_THAT(ChancesOfRare(balancing), ElementsAre(0.25f, 0.5f, 0));
}

// Title data comes from outside.
TEST_F(BalancingTest, AcceptsOnlyPatchesThatChangeRowsOfTables)
{
    // Tables replaced by null or an empty list must keep their rows, and keys that are no
    // balancing tables must not reach the rest of the configuration. All of it together gives a
    // single complaint, and the patch still counts as applied.
    auto& balancing = Start(R"({"LootBoxesBalancing": null, "GeneralSettings": {"_data": null}, "TournamentBalancing": {"_data": []},
                                "tables": {"0": "x"}, "core_time": {"requestProcessor": "x"}})");
    EXPECT_TRUE(balancing.DidApplyConfigDiffPatch());
    EXPECT_THAT(ChancesOfRare(balancing), ElementsAre(0.25f, 0.65f, 0));
    EXPECT_EQ(balancing.GetBalancing<GeneralSettingsProvider>()->EnergyRecoverySeconds, 360);
    EXPECT_TRUE(Halvene::Core::Config().GetPropertyTree("TournamentBalancing")->ContainsPropertyTreeKey("_data/0"));
    EXPECT_EQ(Halvene::Core::Config().GetProperty("core_time/requestProcessor")->Value(), "Halvene.ServerTime.MachineTimeRequest");
    EXPECT_THAT(complaints, ElementsAre(HasSubstr("only change rows of balancing tables")));
}

TEST_F(BalancingTest, GoesOnAfterAPatchThatCannotBeRead)
{
    EXPECT_TRUE(Start("no JSON").DidApplyConfigDiffPatch());
    EXPECT_THAT(complaints, testing::SizeIs(1));

    NextRun();
    auto& balancing = Start(R"({"CharactersRarityBalancing": {"_data": {"2": {"Rarity": "Epik"}}}})");
    auto rarities = balancing.GetBalancing<RaritiesBalancingProvider>().Data();
    ASSERT_EQ(rarities.size(), rules.tables.charactersRarity.Value().size());
    // "Epik" names no rarity, so row 2 keeps the value it had.
    EXPECT_EQ(rarities[2].Rarity, RarityType::Epic);
}

TEST_F(BalancingTest, KeepsASettingThatAPatchWouldTurnIntoAnObject)
{
    // Each call is a run of its own: the number is copied out before NextRun ends the game that
    // supplied it.
    auto energy = [&](std::string patch) {
        auto seconds = Start(std::move(patch)).GetBalancing<GeneralSettingsProvider>()->EnergyRecoverySeconds;
        NextRun();
        return seconds;
    };
    EXPECT_EQ(energy(R"({"GeneralSettings": {"_data": {"EnergyRecoverySeconds": {"x": 1}}}})"), 360);
    EXPECT_EQ(energy(R"({"GeneralSettings": {"_data": {"EnergyRecoverySeconds": 7}}})"), 7);
    // The patch does not mention the setting, so 360 also shows that the 7 of the run before is
    // gone.
    EXPECT_EQ(energy(R"({"LootBoxesBalancing": {"_data": {"1": {"RareProbability": 0.5}}}})"), 360);
}

}  // namespace

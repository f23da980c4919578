/*
 * Checks the AI balancing tables through the facade that the installers build from them. A test
 * begins with Start, which applies an optional patch, installs the base balancing and then the AI
 * balancing, and returns the facade. The tests then compare the difficulties in the rules, follow
 * patched rows to the config chosen during a match, and run the validators before and after the
 * tables are spoilt.
 */
#include "app/stand_ins.h"
#include "framework/configuration/config_tools.h"
#include "match_ai/balancing/ai_balancing_installer.h"
#include "meta/game/balancing/balancing_installer.h"
#include "meta/game/balancing/table_check.h"
#include "tests/support/game_test.h"

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;

namespace {

struct AiBalancingTest : GameTest {
    // The patch is applied before either installer runs, so whatever they build from the tables
    // already includes it.
    const AiBalancingFacade& Start(std::string_view patch = {})
    {
        if (!patch.empty()) Halvene::Config::ConfigTools::ApplyPatch(patch, false);
        Install<BalancingInstaller>();
        return Begin(Install<AiBalancingInstaller>());
    }
};

TEST_F(AiBalancingTest, HasEveryDifficultyThatTheRulesName)
{
    auto& balancing = Start();
    auto strength = [](const AiConfig& config) { return config.AiStats.Pass + config.AiStats.Shot + config.AiStats.Tackle; };
    float weakest = 0;
    for (auto& row : rules.tables.aiDifficultyOrder.Value()) {
        auto& config = *balancing.GetContainer(row.ContainerName).DefaultConfig;
        // The sums of pass, shot and tackle must rise strictly along the order in the rules: two
        // equal neighbours fail, and so does a first row whose sum is not above zero.
        EXPECT_GT(strength(config), weakest) << row.ContainerName;
        weakest = strength(config);
        for (auto& forceCase : EnumeratorsOf(BoidForceCase{}))
            EXPECT_EQ(config.GetForceData(static_cast<BoidForceCase>(forceCase.number)).Id, BoidForceCase(forceCase.number));
    }
    EXPECT_TRUE(balancing.GetConfig(AiConfig::Best).IsBest());
    EXPECT_EQ(balancing.GetDefaultPlayerContainer().DefaultConfig->Name, "Default_Player");
    EXPECT_THROW(balancing.GetContainer("Dif_99"), std::out_of_range);
}

TEST_F(AiBalancingTest, BuildsDifficultiesFromTheirRows)
{
    // The force is overridden in one setup row only, so -7 must reach Dif_0_mustScore while Dif_3
    // keeps its -1.
    auto& balancing = Start(R"({"AiSetup": {"_data": {"1": {"Forces": {"0": {"Id": "Wall", "CurveType": "Constant", "ForceMax": -7}}}}},
        "AiContainers": {"_data": {"1": {
            "Configs": {"0": "Dif_0_mustScore", "1": "Dif_3", "2": "Dif_4"}, "Priorities": {"0": 2, "1": 5, "2": 5},
            "Conditions": {"0": {}, "1": {"Conditions": {"0": {"Condition": "BeforeTimePassed", "Value": 30}}},
                           "2": {"Conditions": {"0": {"Condition": "ExtraTime"}}}}}}}})");
    auto& container = balancing.GetContainer("Dif_0");
    auto& mustScore = balancing.GetConfig("Dif_0_mustScore");
    EXPECT_EQ(mustScore.AiStats.ShotExtraChance, 10);
    EXPECT_EQ(container.DefaultConfig->AiStats.ShotExtraChance, 2.5f);
    EXPECT_EQ(mustScore.GetForceData(BoidForceCase::Wall).ForceMax, -7);
    EXPECT_EQ(balancing.GetConfig("Dif_3").GetForceData(BoidForceCase::Wall).ForceMax, -1);

    App::StandIns::IngameMatchFacade match;
    auto bestFit = [&] { return container.TryGetBestSetup(match)->Config->Name; };
    // At the start Dif_0_mustScore (priority 2, no conditions) and Dif_3 (priority 5, before 30)
    // both fit, and the higher priority wins. At 31 Dif_3 drops out, and in extra time Dif_4 fits
    // with priority 5.
    EXPECT_EQ(bestFit(), "Dif_3");
    match.timePassed.SetValue(31);
    EXPECT_EQ(bestFit(), "Dif_0_mustScore");
    match.no.SetValue(true);  // extra time
    EXPECT_EQ(bestFit(), "Dif_4");
}

TEST_F(AiBalancingTest, ErrorsInTablesAreReported)
{
    Start();
    // Each call fills a fresh result, so messages from an earlier run cannot be counted again.
    auto complaints = [this] {
        auto& balancing = Get<BalancingFacade>();
        Tarnwick::Validation::RuntimeValidationResult result("AI");
        RunValidation(balancing.GetBalancing<AiConfigBalancingProvider>(), result);
        RunValidation(balancing.GetBalancing<AiSetupBalancingProvider>(), result);
        RunValidation(balancing.GetBalancing<AiExtraChangingBalancingProvider>(), result);
        return result.GetLogs();
    };
    EXPECT_THAT(complaints(), testing::IsEmpty());
    // This patch comes after Start, so the validators must see the tables as they are now. The
    // force gets a curve but no Id, hence the second message; the order of the messages is checked
    // too.
    Halvene::Config::ConfigTools::ApplyPatch(R"({"AiBaseConfig": {"_data": {"2": {"CurveType": "None"}}},
        "AiSetup": {"_data": {"1": {"Forces": {"0": {"CurveType": "Constant"}}}}}})",
                                             false);
    EXPECT_THAT(complaints(), testing::ElementsAre("AiBaseConfig -> Data has CurveType set to None", "AiSetup -> Dif_0: Id is None"));
}

}  // namespace

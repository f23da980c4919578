/*
 * Checks how a statistic of an athlete becomes a value in the match, and that the settings in the
 * data files are usable. The first test builds its curves by hand, so the results can be
 * calculated; the others load the files, and one of them asks for the values through the facade
 * that ActorsStatsInstaller binds.
 */
#include "engine/templates/data_files.h"
#include "match/character/stats/actors_stats_installer.h"
#include "match/character/stats/athlete_shared_settings.h"
#include "tests/support/module_test.h"

using namespace Tarnwick::Pellaro::Ingame;
using Engine::Curve;
using Tarnwick::FloatRange;

TEST(ActorsStatsTest, CurvesLeadThroughTheirRanges)
{
    ActorBaseStatData speed({2, 6}, Curve::Linear(0, 0, 1, 1));
    // The statistic is divided by 99 and the curve's value is spread over the range: 50 gives 2 +
    // 4 * 50 / 99 = 4.0202. Statistics outside 0 to 99 count as the nearer end.
    for (auto [stat, value] : {std::pair{0, 2.f}, {50, 4.0202f}, {99, 6.f}, {120, 6.f}, {-3, 2.f}})
        EXPECT_NEAR(speed.GetValue(stat), value, 1e-3f) << stat;
    // The curve would lead to 2 + 4 * 1.3 = 7.2, which is held at the upper end of the range.
    EXPECT_EQ(ActorBaseStatData({2, 6}, Curve::Constant(1.3f)).GetValue(10), 6);

    ActorAccuracyStatData accuracy(Curve::Constant(0), Curve::Constant(1));
    // Here the statistic is divided by 100, not by 99: 50 gives 10 + 50 * 0.5 = 35.
    for (auto [stat, value] : {std::pair{0, 10.f}, {50, 35.f}, {100, 60.f}, {130, 60.f}})
        EXPECT_NEAR(accuracy.GetValue(0.5f, stat), value, 1e-3f) << stat;
}

struct MatchSettingsTest : ModuleTest {};

TEST_F(MatchSettingsTest, BetterStatisticsAreWorthMore)
{
    auto& installer = scene.Add("installer").Add<ActorsStatsInstaller>();
    SetField(installer, "_catalog", world.dataFiles.Load<ActorsStatsCatalog>("Match/Settings/ActorsStats"));
    installer.InstallBindings(container);
    Begin();
    auto& stats = Get<ActorsStatsFacade>();
    // Every single step must make a difference, so a curve in the data files may not have a flat
    // part.
    for (int stat = 1; stat < 100; ++stat) {
        for (auto get :
             {&ActorsStatsFacade::GetSpeed, &ActorsStatsFacade::GetWithoutBallSpeedBonus, &ActorsStatsFacade::GetVigorDuration,
              &ActorsStatsFacade::GetShotRange, &ActorsStatsFacade::GetShotPower, &ActorsStatsFacade::GetPassPower,
              &ActorsStatsFacade::GetPassRange, &ActorsStatsFacade::GetStandingTacklePower, &ActorsStatsFacade::GetStandingTackleResistance,
              &ActorsStatsFacade::GetSlidingTacklePower, &ActorsStatsFacade::GetSlidingTackleResistance})
            EXPECT_GT((stats.*get)(stat), (stats.*get)(stat - 1));
        // Accuracies run the other way and must fall as the statistic rises.
        EXPECT_LT(stats.GetLongPassAccuracy(stat), stats.GetLongPassAccuracy(stat - 1));
        EXPECT_LT(stats.GetShotAccuracy(0.5f, stat), stats.GetShotAccuracy(0.5f, stat - 1));
    }
    EXPECT_NEAR(stats.GetSpeed(10), 3.57f, 0.02f);
}

TEST_F(MatchSettingsTest, AthletesCanStartSlideAndShoot)
{
    auto settings = world.dataFiles.Load<AthleteSharedSettings>("Match/Settings/Athletes");
    // These are lower bounds only, so the settings can be tuned above them without touching the
    // test.
    EXPECT_GT(settings->KickSettings.SuperShotPower, 10);
    EXPECT_GT(settings->MoveSettings.StartCurve.At(0), 0.2f);
    EXPECT_GT(settings->TackleSettings.VelocityCurve.At(1), 0);
    EXPECT_GT(settings->PressingSettings.AngleMultiplierCurve.At(0), 0);
}

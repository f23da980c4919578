/*
 * Checks how energy returns with time, is spent on matches and is refilled by videos, using the
 * backend rules. Tests set the stored amount with Have, move time with Step and read the result
 * from the energy facade. The list restored collects each amount given back with its reason.
 * Shifting time.start changes the device's clock, while Step lets game time pass.
 */
#include "meta/economy/energy/energy_installer.h"
#include "meta/game/time/time_installer.h"
#include "meta/tournament/tournament_installer.h"
#include "tests/meta/player_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using BackendModel::MatchResult;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Pair;

namespace {

struct EnergyTest : PlayerTest {
    // In ticks. Step takes plain seconds, so only shifts of time.start are multiplied by this.
    static constexpr auto second = Engine::ticksPerSecond;

    EnergyTest()
    {
        energy.OnEnergyRestored().Subscribe([this](int amount, const std::string& reason) { restored.emplace_back(amount, reason); });
    }
    // Runs while the member energy is initialized, before restored exists; the constructor
    // subscribes once both are there.
    Energy::EnergyFacade& StartEnergy()
    {
        Install<TimeInstaller>();
        Install<Tournament::TournamentInstaller>();
        return GameTest::Begin(Install<Energy::EnergyInstaller>());
    }
    // Changes the stored amount directly, so it gives no entry in restored. The player must
    // already have an Energy item.
    void Have(int amount)
    {
        Change([=](UserData& player) {
            auto& items = player.InventoryUserData->ItemsData;
            std::ranges::find(items, "Energy", &BackendModel::Inventory::InventoryItemData::Id)->Amount = amount;
        });
    }
    // A walkover in the first round is enough to spend one energy.
    void PlayMatch() { Wait(Get<Match::MatchFacade>().HandleMatchResultAsync({0, MatchResult::Walkover, 5, {}})); }
    int Amount() { return energy.GetEnergyUpdateData().Amount; }
    bool Refill() { return Wait(energy.TryRefillForRv()); }

    Energy::EnergyFacade& energy = StartEnergy();
    std::vector<std::pair<int, std::string>> restored;
};

TEST_F(EnergyTest, ComesBackWithTimeAndIsSpentOnCups)
{
    Have(0);
    EXPECT_FALSE(energy.HasEnoughEnergyForIngame());
    // One energy takes 360 seconds. After 1000 seconds two are back, which took 720, and 280 of
    // the next 360 have passed, so 80 are left.
    Step(1, 1000);
    EXPECT_EQ(Amount(), 2);
    EXPECT_EQ(energy.GetEnergyUpdateData().EnergyData.TicksLeftForNextRestore / second, 80);
    EXPECT_TRUE(energy.HasEnoughEnergyForIngame());

    PlayMatch();
    EXPECT_EQ(Amount(), 1);
    // Both units came in one step and are reported as one entry. Spending one does not restart the
    // wait: 81 more seconds are enough for the next.
    EXPECT_THAT(restored, ElementsAre(Pair(2, "TimeRestore")));
    Step(1, 81);
    EXPECT_EQ(Amount(), 2);
    EXPECT_THAT(complaints, IsEmpty());
}

// The backend rules use the device's clock.
TEST_F(EnergyTest, GoesOnWhenTheDevicesClockIsChanged)
{
    // In seconds: a day forward, two back and one forward again, which ends at the original clock.
    for (Engine::Ticks jump : {86'400, -2 * 86'400, 86'400}) {
        SCOPED_TRACE(jump);
        time.start += jump * second;
        PlayMatch();
        Have(10);
        EXPECT_EQ(Amount(), 10);
        // One second more than a unit needs. The result must be 11 after each jump, with neither a
        // burst of energy nor a longer wait.
        Step(1, 361);
        EXPECT_EQ(Amount(), 11);
    }
}

TEST_F(EnergyTest, IsRefilledOnceForEachVideo)
{
    Have(28);
    // Time adds one to 28, then the video adds five to 29, which makes 34.
    Step(1, 361);
    EXPECT_TRUE(Refill());
    EXPECT_EQ(Amount(), 34) << "a video refills beyond what time restores";
    EXPECT_THAT(restored, ElementsAre(Pair(1, "TimeRestore"), Pair(5, "RvRestore")));
    EXPECT_THAT(neighbours.playedVideos, ElementsAre("rv_energy_refill"));

    neighbours.isVideoWatched = false;
    EXPECT_FALSE(Refill());
    neighbours.isVideoWatched = true;
    game.Resolve<Backend::BackendModel>().HasConnection.SetValue(false);
    EXPECT_FALSE(Refill());
    EXPECT_EQ(neighbours.tooltips.size(), 1u);
    // The first video was watched and the second was not; the try without a connection adds a
    // tooltip but no third video.
    EXPECT_EQ(neighbours.playedVideos.size(), 2u) << "no video may be played without a connection";
    EXPECT_EQ(Amount(), 34);
    EXPECT_EQ(restored.size(), 2u);
}

TEST_F(EnergyTest, CountsTheRefillsOfToday)
{
    Refill();
    time.start -= 2 * 86'400 * second;  // the device's clock puts the next refill two days back
    Refill();
    // Both refills belong to the same day of game time, although the clock was moved between them.
    EXPECT_EQ(energy.CountUsagesInCurrentDay(), 2);
    Step(1, 86'400);
    EXPECT_EQ(energy.CountUsagesInCurrentDay(), 0);
    Refill();
    EXPECT_EQ(energy.CountUsagesInCurrentDay(), 1);
}

}  // namespace

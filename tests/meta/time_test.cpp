/*
 * Checks the game's clock, which starts at the player's login time and advances by the length of
 * the frames, so the clock of the device has no say. Until the player has logged in, it shows the
 * server's time instead. Step takes a number of frames and the seconds each of them lasts.
 */
#include "framework/server_time/server_date_time.h"
#include "meta/game/time/time_installer.h"
#include "tests/support/game_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;

namespace {

struct TimeTest : GameTest {
    static constexpr auto second = Engine::ticksPerSecond;

    TimeFacade& clock = Begin(Install<TimeInstaller>());
    Engine::Ticks login = Player().PlayerUserData->LoginTicks;
};

TEST_F(TimeTest, IgnoresChangesOfTheDevicesClock)
{
    // Puts the device's clock a day ahead; only the 90 seconds of the frame may count.
    time.start += 86'400 * second;
    Step(1, 90);
    EXPECT_EQ(clock.GetCurrentTicks(), login + 90 * second);
    EXPECT_EQ(clock.GetCurrentDateTimeTicks().Ticks, login + 90 * second);
}

TEST_F(TimeTest, CountsAPauseInTheFrameAfterIt)
{
    std::vector<float> frames;
    clock.RealTimeDeltaTime().Subscribe([&](float seconds) { frames.push_back(seconds); });
    // A time scale of 0 stops the game but not the real time, and the frame of 30 seconds is
    // reported whole.
    clock.SetTimeScale(0);
    Step(1, 0.25);
    Step(1, 30);
    Step(2, 0.25);
    EXPECT_THAT(frames, testing::ElementsAre(0.25f, 30, 0.25f, 0.25f));
}

TEST_F(TimeTest, LimitsTimesStoredWithAWrongClock)
{
    auto now = clock.GetCurrentTicks();
    // Plain subtraction would overflow with these two. A time before 0 counts as 0, which gives
    // now and -now, and the wait for a far time is cut to the given limit of 10.
    constexpr auto never = std::numeric_limits<Engine::Ticks>::max(), longAgo = std::numeric_limits<Engine::Ticks>::min();
    EXPECT_EQ(clock.TicksSince(now - 5), 5);
    EXPECT_EQ(clock.TicksSince(now + 5), 0);
    EXPECT_EQ(clock.TicksSince(longAgo), now);
    EXPECT_EQ(clock.TicksUntil(now + 5, 10), 5);
    EXPECT_EQ(clock.TicksUntil(now - 5, 10), -5);
    EXPECT_EQ(clock.TicksUntil(never, 10), 10);
    EXPECT_EQ(clock.TicksUntil(longAgo, 10), -now);
}

TEST_F(TimeTest, FollowsTheServerUntilThePlayerHasLoggedIn)
{
    auto& isReady = game.Resolve<Backend::BackendModel>().IsBackendReady;
    isReady.SetValue(false);
    NextRun();
    auto& early = Begin(Install<TimeInstaller>());
    Step(1, 90);
    EXPECT_EQ(early.GetCurrentTicks(), Halvene::Core::GetService<Halvene::ServerDateTime>()->Current());
    isReady.SetValue(true);
    // The 90 seconds before the login are not added to the login time.
    EXPECT_EQ(early.GetCurrentTicks(), login);
}

}  // namespace

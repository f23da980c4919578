// A video for a reward, as the player sees it in the game.
#include "meta/economy/energy/energy_facade.h"
#include "publisher/ad_views/ad_window.h"
#include "publisher/sdk/local_mediation_sdk.h"
#include "tests/app/game_scenes.h"

using Halvene::Ads::AdWindow;
using Tarnwick::Pellaro::Energy::EnergyFacade;

namespace {

// The constructor waits until a video for rv_energy_refill is on offer, so a test can ask for one
// straight away.
struct VideosInGameTest : GameScenesTest {
    VideosInGameTest()
    {
        Start();
        StepUntil([&] { return OfPlayer<IRewardedVideos>().IsRewardedVideoAvailable("rv_energy_refill"); });
    }
    ~VideosInGameTest() override
    {
        // The game gets the step function here, so frames can go on while it shuts down.
        game->End([&] { Step(); });
    }
    using IRewardedVideos = Tarnwick::Pellaro::Ads::IRewardedVideos;

    // Members are built after the base fixture and before the constructor body, so the game exists
    // when Start() runs.
    std::optional<App::Game> game{std::in_place};
};

TEST_F(VideosInGameTest, PayNothingWhenClosedEarly)
{
    auto& energy = OfPlayer<EnergyFacade>();
    // With steps of 0.1 seconds, 4 gives 40 steps and 6 gives 60. Closing after 4 seconds must pay
    // nothing and closing after 6 must pay, so the limit lies between them.
    for (auto [seconds, isPaid] : {std::pair(4, false), std::pair(6, true)}) {
        auto before = energy.GetEnergyUpdateData().Amount;
        auto refill = energy.TryRefillForRv();
        StepUntil([&] { return IsVisible<AdWindow>(); });
        Step(seconds * 10, 0.1);
        // Enough time alone must not end the refill: it waits for the tap on the close button.
        EXPECT_FALSE(refill.IsCompleted());
        Tap<AdWindow>("SafeArea/CloseButton");
        StepUntil([&] { return refill.IsCompleted(); });
        EXPECT_EQ(refill.await_resume(), isPaid) << seconds;
        EXPECT_EQ(energy.GetEnergyUpdateData().Amount > before, isPaid) << seconds;
        // The next round must not begin while the activity window of this one is still up.
        StepUntil([&] { return !Halvene::Core::UI()->GetActivityWindow()->IsVisible(); });
    }
    EXPECT_THAT(complaints, testing::IsEmpty());
}

// As when the player's data is reset.
TEST_F(VideosInGameTest, CanBePlayedAfterARestartDuringOne)
{
    OfPlayer<EnergyFacade>().TryRefillForRv().Forget();
    StepUntil([&] { return IsVisible<AdWindow>(); });
    // The ad window is still open here, and the task of the first video has been dropped, so
    // nothing in the test waits for its result.
    auto stopped = Halvene::Core::Deinitialize();
    StepUntil([&] { return stopped.IsCompleted(); });
    auto started = Halvene::Core::Initialize();
    StepUntil([&] { return started.IsCompleted(); });
    Start();
    auto& videos = OfPlayer<IRewardedVideos>();
    StepUntil([&] { return videos.IsRewardedVideoAvailable("rv_test"); });
    auto next = videos.TryPlayRewardedVideoAsync("rv_test", false);
    StepUntil([&] { return IsVisible<AdWindow>(); });
    Step(60, 0.1);
    Tap<AdWindow>("SafeArea/CloseButton");
    StepUntil([&] { return next.IsCompleted(); });
    EXPECT_TRUE(next.await_resume());
    EXPECT_THAT(complaints, testing::IsEmpty());
}

struct RunWithoutAPlayerTest : GameScenesTest {};

TEST_F(RunWithoutAPlayerTest, VideosPayWithoutBeingShown)
{
    // Set before the game is built. The task then has to end without a tap, so the test waits for
    // no window.
    Dravendt::Vantaplay::RewardWithoutVideos();
    App::Game game;
    Start();
    auto& videos = OfPlayer<Tarnwick::Pellaro::Ads::IRewardedVideos>();
    StepUntil([&] { return videos.IsRewardedVideoAvailable("rv_test"); });
    auto playing = videos.TryPlayRewardedVideoAsync("rv_test", false);
    StepUntil([&] { return playing.IsCompleted(); });
    EXPECT_TRUE(playing.await_resume());
    game.End([&] { Step(); });
}

}  // namespace

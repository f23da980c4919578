/*
 * Climbs the ads ladder reward by reward against the backend rules, with a break after each claim.
 * The fixture starts the facade, records claimed indexes and answers each refresh request, so the
 * tests only claim, let time pass and look at the state. They also cover a lost connection, a
 * changed device clock, unlocking and the two reward lists.
 */
#include "meta/ads_ladder/ads_ladder_installer.h"
#include "meta/game/time/time_installer.h"
#include "tests/meta/player_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct AdsLadderTest : PlayerTest {
    AdsLadderTest()
    {
        ladder.OnRewardClaim().Subscribe([this](int index) { claimed.push_back(index); });
        ladder.IsRefreshNeeded().Subscribe([this](bool isNeeded) {
            if (isNeeded) Wait(ladder.RefreshAsync());
        });
        Step();
    }
    AdsLadder::AdsLadderFacade& StartLadder()
    {
        Install<TimeInstaller>();
        return GameTest::Begin(Install<AdsLadder::AdsLadderInstaller>());
    }
    bool Claim(int index) { return Wait(ladder.TryClaimRewardAsync(index)) != nullptr; }
    bool IsWaiting()
    {
        Step();
        return ladder.IsWaitingForClaimCooldown().Value();
    }

    // Initialised before the constructor's body runs, so the subscriptions there already have a
    // started facade.
    AdsLadder::AdsLadderFacade& ladder = StartLadder();
    std::vector<int> claimed;
};

TEST_F(AdsLadderTest, IsClimbedStepByStep)
{
    EXPECT_TRUE(ladder.IsRewardCurrentlyToClaim(0) && !ladder.IsRewardClaimed(0));
    EXPECT_FALSE(Claim(1));
    neighbours.isVideoWatched = false;
    EXPECT_FALSE(Claim(0));
    neighbours.isVideoWatched = true;
    // On the last step, step + 1 lies past the end of the list, and that claim must fail as well.
    for (int step = 0, steps = static_cast<int>(ladder.GetRewardsList().size()); step < steps; ++step) {
        EXPECT_TRUE(ladder.HasAnyRewardToClaim());
        EXPECT_TRUE(Claim(step));
        EXPECT_FALSE(Claim(step + 1)) << "not before the break is over";
        EXPECT_TRUE(IsWaiting());
        Step(1, 180);
        EXPECT_FALSE(IsWaiting());
    }
    EXPECT_FALSE(ladder.HasAnyRewardToClaim());
    EXPECT_EQ(claimed.size(), ladder.GetRewardsList().size());
    // The one extra video is the claim made while isVideoWatched was false. Claims refused for
    // their order or for the break must not play any.
    EXPECT_EQ(neighbours.playedVideos.size(), claimed.size() + 1) << "no video is watched in vain";

    Step(2, 86'400);
    EXPECT_TRUE(ladder.IsRewardCurrentlyToClaim(0)) << "the ladder starts again";
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(AdsLadderTest, FailsWithoutConnection)
{
    auto& connection = game.Resolve<Backend::BackendModel>().HasConnection;
    connection.SetValue(false);
    EXPECT_FALSE(Claim(0));
    EXPECT_THAT(neighbours.playedVideos, IsEmpty());
    connection.SetValue(true);
    EXPECT_TRUE(Claim(0));
}

// The backend rules use the device's clock, which is changed while the game runs.
TEST_F(AdsLadderTest, ContinuesWhenTheDevicesClockChanges)
{
    int step = 0;
    // The shifts add up: the clock first runs two days ahead, then two days behind the original
    // start.
    for (Engine::Ticks days : {2, -4}) {
        SCOPED_TRACE(days);
        time.start += days * 86'400 * Engine::ticksPerSecond;
        EXPECT_TRUE(Claim(step++));
        EXPECT_TRUE(IsWaiting());
        Step(1, 180);
        EXPECT_FALSE(IsWaiting());
    }
}

TEST_F(AdsLadderTest, OpensWithTheSixthCupAndListsItsRewards)
{
    // With four cups played the ladder is still locked; the fifth opens it, in time for the sixth.
    for (int played : {4, 5}) {
        Change([=](UserData& player) { player.TournamentUserData->PlayedTournamentsCount = played; });
        EXPECT_EQ(ladder.IsUnlocked(), played == 5);
    }
    for (bool isAlternative : {false, true}) {
        Player().PlayerUserData->IsAdsLadderAlternativeRewards = isAlternative;
        EXPECT_EQ(ladder.GetRewardsList().size(), isAlternative ? 7u : 11u);
    }
}

}  // namespace

/*
 * Checks that a shot by a team with the ShotRecovery boost brings up one heal effect, which is
 * gone again after 60 more steps.
 */
#include "app/mind_stand_ins.h"
#include "match/flow/ingame_match_facade.h"
#include "match/kicks/kick_facade.h"
#include "match/show/health/heal_effects.h"
#include "tests/support/match_show_test.h"

using namespace Tarnwick::Pellaro::Ingame;

namespace {

// Bases are constructed in this order, so KnowsMatchShowWords is ready before MatchTest gets the
// scene to play.
struct HealEffectsTest : KnowsMatchShowWords, MatchTest {
    HealEffectsTest() : MatchTest("Samples/Match/Play", &App::BindMindStandIns) {}
    std::size_t CountEffects() { return world.scenes.FindAll<MatchHealEffectView>().size(); }
};

TEST_F(HealEffectsTest, AppearOncePerShot)
{
    Step(5);
    Get<IngameBoostsFacade>().AddBoost(TeamId::TeamA, BoostType::ShotRecovery);
    Get<KickFacade>().Shoot({{.KickTeamId = TeamId::TeamA, .Ball = *Get<BallsFacade>().TryGetMainBall()}});
    Step(30);
    EXPECT_EQ(CountEffects(), 1u);
    Step(60);
    EXPECT_EQ(CountEffects(), 0u);
    EXPECT_THAT(complaints, testing::IsEmpty());
}

}  // namespace

/*
 * Checks which boosts a team owns and which it is offered for selection. Ownership is kept for
 * each team and counts copies of the same kind. An offer depends on the progress of the match, on
 * a boost that may be required and on what the team owns already. IsOffered() writes the progress
 * into the match before it asks, so each call replaces the progress set by the one before.
 */
#include "tests/support/match_test.h"

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;

namespace {

struct MatchBoostsTest : MatchTest {
    IngameBoostsFacade& boosts = Get<IngameBoostsFacade>();

    bool IsOffered(BoostType type, int tournament, int round, bool includePlayersProgress = true)
    {
        match.tournamentIndex = tournament;
        match.roundIndex = round;
        auto offered = boosts.GetBoostsPossibleToSelect(TeamId::TeamA, includePlayersProgress);
        // Compares only the kind, by way of the projection to the member BoostType.
        return std::ranges::find(offered, type, &BoostSettings::BoostType) != offered.end();
    }
};

TEST_F(MatchBoostsTest, BelongToOneTeamUntilAllOfAKindAreRemoved)
{
    std::vector<const BoostSettings*> added;
    boosts.OnNewBoostAdded().Subscribe([&](const BoostAddedData& data) {
        EXPECT_EQ(boosts.FindBoost(data.TeamId, data.BoostType), data.Settings) << "a listener must already find the boost";
        added.push_back(data.Settings);
    });
    boosts.AddBoost(TeamId::TeamA, BoostType::Magnet);
    boosts.AddBoost(TeamId::TeamA, BoostType::Magnet);
    auto* magnet = boosts.FindBoost(TeamId::TeamA, BoostType::Magnet);
    EXPECT_THAT(added, testing::ElementsAre(magnet, magnet));
    EXPECT_EQ(boosts.FindBoost(TeamId::TeamB, BoostType::Magnet), nullptr);
    // Two copies were added, so the first removal leaves one. The third finds none and must pass
    // without a complaint.
    boosts.RemoveBoost(TeamId::TeamA, BoostType::Magnet);
    EXPECT_TRUE(boosts.FindBoost(TeamId::TeamA, BoostType::Magnet));
    boosts.RemoveBoost(TeamId::TeamA, BoostType::Magnet);
    boosts.RemoveBoost(TeamId::TeamA, BoostType::Magnet);
    EXPECT_EQ(boosts.FindBoost(TeamId::TeamA, BoostType::Magnet), nullptr);

    EXPECT_THAT(complaints, testing::IsEmpty());
    // A team that takes no part is reported, not answered with an exception.
    boosts.AddBoost(TeamId::TeamC, BoostType::Magnet);
    EXPECT_THAT(complaints, testing::ElementsAre(testing::HasSubstr("Given team id = TeamC is not registered in the boosts model")));
}

TEST_F(MatchBoostsTest, AreOfferedOnceTheyAreUnlockedAndNotOwned)
{
    // The settings are handed out as const, but the test edits them in place so that the facade
    // sees the new conditions. The index depends on the order of the boosts, which the next line
    // makes sure of.
    auto& magnet = const_cast<BoostSettings&>(*boosts.GetBoostsPossibleToSelect(TeamId::TeamA, false)[3]);
    ASSERT_EQ(magnet.BoostType, BoostType::Magnet);
    magnet.UnlockTournamentIndex = 2;
    magnet.UnlockRoundIndex = 1;
    // The round counts only within the unlocking tournament: round 5 of tournament 1 is too early
    // for (2, 1), while round 0 of tournament 3 is late enough.
    EXPECT_FALSE(IsOffered(BoostType::Magnet, 1, 5));
    EXPECT_FALSE(IsOffered(BoostType::Magnet, 2, 0));
    EXPECT_TRUE(IsOffered(BoostType::Magnet, 2, 1));
    EXPECT_TRUE(IsOffered(BoostType::Magnet, 3, 0));
    // Without the player's progress the unlock conditions are ignored.
    EXPECT_TRUE(IsOffered(BoostType::Magnet, 0, 0, false));

    magnet.RequiredBoostType = BoostType::SpeedBonus;
    EXPECT_FALSE(IsOffered(BoostType::Magnet, 3, 0));
    boosts.AddBoost(TeamId::TeamA, BoostType::SpeedBonus);
    EXPECT_TRUE(IsOffered(BoostType::Magnet, 3, 0));
    // The boost that was just added disappears from the offer itself, even when progress is
    // ignored.
    EXPECT_FALSE(IsOffered(BoostType::SpeedBonus, 3, 0, false));
}

}  // namespace

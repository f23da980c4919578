/*
 * Feeds match results to the tournament rules and checks pay, energy, gifts and the tournament
 * that comes next. Play() calls the rule object directly, so CheckState() does not follow; the
 * changes land in the live state, which Document() shares. The returned bundle is kept in given
 * for the test to examine. An unknown saved id is replaced at a start of the client, not by a
 * match.
 */
#include "tests/backend_rules/rules_test.h"

using namespace Tarnwick;
using BackendModel::MatchResult;
using testing::ElementsAre;
using testing::HasSubstr;

namespace {

struct TournamentTest : RulesTest {
    TournamentTest() { StartNewPlayer(); }

    void Play(int round, MatchResult result)
    {
        auto player = Document();
        given = rules.tournament.HandleMatchResult(player, {round, result, 0, {}});
    }

    std::shared_ptr<BackendModel::Rewards::AllRewardsData> given;
};

TEST_F(TournamentTest, RoundsPayAndTheLastOneEndsTheTournament)
{
    struct Case {
        const char* tournament;
        int round;
        MatchResult result;
        int softCurrency, energy, finished;
        const char* next;
    };
    // A win before the last round only pays. The last round, or a result other than a win, ends
    // the tournament: energy is taken and the count goes up. Only a win in the last round moves
    // on. tournament_0 has a single round, and tournament_30 is followed by itself.
    const Case cases[] = {
        {"tournament_3", 0, MatchResult::Win, 30, 0, 0, "tournament_3"},
        {"tournament_3", 1, MatchResult::Win, 40, 0, 0, "tournament_3"},
        {"tournament_3", 2, MatchResult::Win, 45, 3, 1, "tournament_4"},
        {"tournament_3", 2, MatchResult::Lose, 5, 3, 1, "tournament_3"},
        {"tournament_3", 0, MatchResult::Draw, 5, 3, 1, "tournament_3"},
        {"tournament_3", 0, MatchResult::Walkover, 0, 3, 1, "tournament_3"},
        {"tournament_0", 0, MatchResult::Win, 15, 1, 1, "tournament_1"},
        {"tournament_30", 5, MatchResult::Win, 160, 6, 1, "tournament_30"},
    };
    for (auto& match : cases) {
        SCOPED_TRACE(testing::Message() << match.tournament << " round " << match.round);
        *State().TournamentUserData = {0, match.tournament};
        // An even start makes the expected amounts plain differences: a final win in tournament_3
        // gives 100 + 45 and 100 - 3.
        for (auto& item : State().InventoryUserData->ItemsData) item.Amount = 100;
        Play(match.round, match.result);
        EXPECT_EQ(Amount("SoftCurrency"), 100 + match.softCurrency);
        EXPECT_EQ(Amount("Energy"), 100 - match.energy);
        EXPECT_EQ(State().TournamentUserData->PlayedTournamentsCount, match.finished);
        EXPECT_EQ(State().TournamentUserData->CurrentTournamentId, match.next);
    }
    EXPECT_THAT(complaints, ElementsAre());
}

TEST_F(TournamentTest, TheSecondAndThirdTournamentBringAGift)
{
    struct Amounts {
        int skillTokens, rareKeys;
    };
    // The amounts are running totals: the second tournament adds the token, the third the key, the
    // fourth nothing.
    for (auto expected : {Amounts{0, 0}, Amounts{1, 0}, Amounts{1, 1}, Amounts{1, 1}}) {
        Play(0, MatchResult::Lose);
        EXPECT_EQ(Amount("SkillTokens"), expected.skillTokens);
        EXPECT_EQ(Amount("KeyRare"), expected.rareKeys);
    }
    EXPECT_EQ(State().RewardsUserData->LastRewards.size(), 4);  // each bundle once, though some were filled twice
    // Compares pointers: the returned bundle is the very object in the list.
    EXPECT_EQ(State().RewardsUserData->LastRewards.back(), given);
}

// As after a change of the table, or with a damaged save.
TEST_F(TournamentTest, AnUnknownSavedTournamentIsReplaced)
{
    struct Case {
        const char* saved;
        int played;
        std::vector<const char*> won;
        const char* next;
    };
    // Without won pieces the number of played tournaments decides, but not beyond tournament_3: 2
    // gives tournament_2, 40 gives tournament_3. Won pieces outweigh that number, as 40 and 0 both
    // lead to tournament_5. A known id is kept whatever was won.
    const Case cases[] = {
        {"", 0, {}, "tournament_0"},
        {"tournament_x", 2, {}, "tournament_2"},
        {"tournament_x", 40, {}, "tournament_3"},
        {"tournament_x", 40, {"headwear_e_07", "upperbody_e_06"}, "tournament_5"},
        {"tournament_x", 0, {"headwear_e_07", "upperbody_e_06"}, "tournament_5"},
        {"tournament_x", 40, {"feet_e_01_4"}, "tournament_8"},
        {"tournament_x", 40, {"face_c_05"}, "tournament_30"},
        {"tournament_1", 40, {"upperbody_e_06"}, "tournament_1"},
    };
    for (auto& [saved, played, won, next] : cases) {
        SCOPED_TRACE(next);
        *State().TournamentUserData = {played, saved};
        State().VanityItemsUserData->ItemsData.clear();
        for (auto* piece : won) State().VanityItemsUserData->ItemsData.push_back({piece, false});
        Call("ApplicationStartClient");
        EXPECT_EQ(State().TournamentUserData->CurrentTournamentId, next);
    }
}

TEST_F(TournamentTest, MatchesThatTheTableDoesNotKnowPayNothing)
{
    // Past the second and third tournament, whose gifts would otherwise fill the bundle.
    State().TournamentUserData->PlayedTournamentsCount = 5;
    for (int round : {1, -1}) {
        Play(round, MatchResult::Lose);
        EXPECT_TRUE(given->PlainRewards.empty());
    }
    // An unknown round pays nothing, but the defeat still ends a tournament: 5 + 2 = 7.
    EXPECT_EQ(State().TournamentUserData->PlayedTournamentsCount, 7);
    EXPECT_EQ(complaints.size(), 2);

    *State().TournamentUserData = {0, "tournament_x"};
    EXPECT_EQ(rules.tournament.GetCurrentTournamentIndex(Document()), -1);
    Play(0, MatchResult::Win);
    // In an unknown tournament even a win is not counted.
    EXPECT_EQ(State().TournamentUserData->PlayedTournamentsCount, 0);
    EXPECT_THAT(complaints.back(), HasSubstr("tournament_x"));
}

}  // namespace

/*
 * Plays the same match of computer against computer in two scenes and compares where everybody
 * stood after each second. The places must be exactly equal, so whatever one scene shows in
 * addition must not influence the play.
 */
#include "app/mind_stand_ins.h"
#include "match/flow/ingame_match_facade.h"
#include "tests/support/match_show_test.h"

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;

namespace {

// The computer against itself, until a team is knocked out.
struct PlayedMatch : KnowsMatchShowWords, MatchTest {
    // The whole match runs inside the constructor, so a test can create the object as a local
    // variable and read the results at once. The changed data count from OnEnterToIngame on.
    explicit PlayedMatch(const char* scene) : MatchTest(scene, &App::BindMindStandIns)
    {
        auto data = std::make_shared<IngameInitData>(*match.data);
        for (auto& team : data->TeamsData) team.ConfigContainerName = "Dif_11";
        match.data = data;
        match.tournamentIndex = 11;
        for (auto& team : Get<MatchTeams>()) team.data.IsPlayerTeam = false;
        match.OnEnterToIngame.Fire();
        auto& rules = Get<IngameMatchFacade>();
        rules.OnNewGoalData().Subscribe({watched, [this](const GoalData& goal) { isOver |= goal.IsKo; }});
        // With a health of 1 the next damaging goal knocks a team out; the loop gives up after 90
        // seconds if none falls.
        for (auto team : {TeamId::TeamA, TeamId::TeamB}) rules.ForceTeamHealth(1, team);
        for (int second = 0; second < 90 && !isOver; ++second) Play();
        Play();
    }
    // The base leaves this pure virtual, and without it no object could be created by hand.
    void TestBody() override {}
    void Play()
    {
        Step(60);
        for (auto* figure : Get<IngameCharactersFacade>().AllCharacters()) places.push_back(figure->Position());
    }

    bool isOver = false;
    std::vector<Engine::Vector3> places;  // of everybody, after each second
    // Declared last and so destroyed first, which ends the subscription before isOver goes away.
    Engine::Subscriptions watched;
};

TEST(WatchedMatchTest, IsTheSameAsAnUnwatchedMatch)
{
    auto play = [](const char* scene) {
        PlayedMatch match(scene);
        EXPECT_TRUE(match.isOver);
        EXPECT_THAT(match.complaints, testing::IsEmpty());
        return match.places;
    };
    EXPECT_EQ(play("Samples/Match/Play"), play("ComputerMatch"));
}

}  // namespace

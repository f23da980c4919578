// A match whose figures have minds. The test adds the figures that it needs. Which ones are selected or go for the ball is decided as in
// the game.
#pragma once
#include "app/mind_stand_ins.h"
#include "match/character/team_members.h"
#include "match/teams/ball_roles_system.h"
#include "match/teams/define_selected_character_system.h"
#include "match_ai/minds/ai_management_facade.h"
#include "match_ai/words.h"
#include "tests/support/match_test.h"

struct KnowsMatchAiWords {
    KnowsMatchAiWords()
    {
        static std::once_flag wordsAreKnown;
        std::call_once(wordsAreKnown, [] { Tarnwick::Pellaro::AddMatchAiWords(); });
    }
};

struct MatchAiTest : KnowsMatchAiWords, MatchTest {
    MatchAiTest() : MatchTest("Minds", &App::BindMindStandIns)
    {
        for (auto& team : teams) team.data.IsPlayerTeam = false;  // the computer plays both
        selection.Initialize();
        roles.Initialize();
    }

    void AddTeams()
    {
        MatchTest::AddTeams();
        for (auto& team : teams) MakeHero(team, team.members.back());
    }
    Tarnwick::Pellaro::Ingame::IngameBallFacade& AddBall(Engine::Vector3 position) { return balls.CreateBall(position); }

    Tarnwick::Pellaro::Ingame::MatchTeams& teams = Get<Tarnwick::Pellaro::Ingame::MatchTeams>();
    Tarnwick::Pellaro::Ingame::BallsFacade& balls = Get<Tarnwick::Pellaro::Ingame::BallsFacade>();
    Tarnwick::Pellaro::Ingame::KickFacade& kicks = Get<Tarnwick::Pellaro::Ingame::KickFacade>();
    Tarnwick::Pellaro::Ingame::IngameTeamSettings settings;
    Tarnwick::Pellaro::Ingame::IngameTeamDefineSelectedCharacterSystem selection{
        teams, balls, kicks, Get<Tarnwick::Pellaro::Ingame::IngameGoalsFacade>(), Get<Tarnwick::InputFacade>(), steps, settings};
    Tarnwick::Pellaro::Ingame::IngameTeamBallRolesSystem roles{teams, balls, kicks, steps};
};

// A match with its real teams, but without pictures and without minds that steer the figures. The test adds the ball.
#pragma once
#include "match/teams/ingame_teams_installer.h"
#include "tests/support/match_test.h"

struct MatchTeamsTest : MatchTest {
    using Teams = Tarnwick::Pellaro::Ingame::IngameTeamsFacade;
    using Ball = Tarnwick::Pellaro::Ingame::IngameBallFacade;

    Figure& GetMember(TeamId team, Position position)
    {
        for (auto* member : teams.GetTeam(team).Members())
            if (member->PitchPosition() == position) return *member;
        throw std::out_of_range("nobody plays there");
    }
    Ball& AddBall(Engine::Vector3 position) { return Get<Tarnwick::Pellaro::Ingame::BallsFacade>().CreateBall(position); }

    Teams& teams = Install();
    Tarnwick::Pellaro::Ingame::MatchTeams& records = Get<Tarnwick::Pellaro::Ingame::MatchTeams>();

private:
    Teams& Install()
    {
        auto& scene = world.scenes.Create("Teams");
        scene.Add("Teams").Add<Tarnwick::Pellaro::Ingame::IngameTeamsInstaller>().InstallBindings(scene.GetContainer());
        scene.GetContainer().Start();
        return scene.GetContainer().Resolve<Teams>();
    }
};

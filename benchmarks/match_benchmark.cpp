/*
 * Times the match simulation without drawing, from the bare physics up to a game in which the
 * computer plays both sides. The first benchmark builds a pitch from bodies, obstacles and sensors
 * and steps the ground directly. The other two use Match, which loads a scene, creates both teams
 * and a ball from the match data, and gives access to the scene's container. Their rounds run
 * MatchSteps sixty times.
 */
#include "app/mind_stand_ins.h"
#include "app/stand_ins.h"
#include "engine/look/look.h"
#include "engine/scenes/scenes.h"
#include "engine/words.h"
#include "engine/world.h"
#include "match/ball/balls_facade.h"
#include "match/character/ingame_characters_facade.h"
#include "match/teams/ball_roles_system.h"
#include "match/teams/define_selected_character_system.h"
#include "match/words.h"
#include "match_ai/words.h"
#include "toolkit/words.h"

#include <benchmark/benchmark.h>

#include <cmath>
#include <memory>

using namespace Tarnwick::Pellaro::Ingame;
using namespace Tarnwick::Pellaro::Ingame::Physics;

namespace {

// The body is declared first, because the three sensors are attached to it when they are made.
struct Player {
    explicit Player(Ground& ground, Vector2 position) : body(ground, 0.28f, {position}) {}

    FigureBody body;
    Sensor shotBounce{body, Layer::Balls, Shape::Disc(0.15f)};
    Sensor feet{body, Layer::Balls, Shape::Disc(0.58f), {0, 0.15f}};
    Sensor tackle{body, Layer::Figures, Shape::Disc(0.08f), {0, 0.35f}};
};

// Ten players run in circles while a ball bounces between the walls.
void OneStepOfAPitch(benchmark::State& state)
{
    Ground ground;
    std::vector<std::unique_ptr<Obstacle>> obstacles;
    auto add = [&](Layers layer, Vector2 position, Vector2 size) {
        obstacles.push_back(std::make_unique<Obstacle>(ground, layer, size, Place{position}));
    };
    // Builds both halves as mirror images. The end walls reach from 1.8 to 6.5 on either side of
    // the middle (4.15 less and plus half of 4.7), which leaves a mouth 3.6 wide. The wall at
    // 13.2, just as wide, closes it from behind, so the ball stays in.
    for (float side : {-1.0f, 1.0f}) {
        add(Layer::Walls, {6.5f * side, 0}, {1, 26});
        add(Layer::Walls, {-4.15f, 12.5f * side}, {4.7f, 1});
        add(Layer::Walls, {4.15f, 12.5f * side}, {4.7f, 1});
        add(Layer::Walls, {0, 13.2f * side}, {3.6f, 1});
        add(Layer::SafeZones, {0, 11.5f * side}, {3.8f, 1});
    }
    Sensor save(ground, Layer::Balls, Shape::Box({4.8f, 0.73f}), {{0, 11.615f}});
    Sensor score(ground, Layer::Balls, Shape::Box({3.6f, 0.6f}), {{0, 12.45f}});
    std::vector<std::unique_ptr<Player>> players;
    // Two rows of five: player 7 stands at x = 2 * 2 - 4 = 0 and y = 1 * 4 - 2 = 2.
    for (int i = 0; i < 10; ++i) players.push_back(std::make_unique<Player>(ground, Vector2(float(i % 5) * 2 - 4, float(i / 5) * 4 - 2)));
    // Without drag and with full bounce the ball does not come to rest, so later rounds have as
    // much to do as the first.
    BallBody ball(ground, {.drag = 0, .bounciness = 1}, {0.3f, 0});
    ball.Kick({5, 9});
    int felt = 0;
    // Gives the contacts a listener, as they would have in a game. The sum is used after the loop
    // so that the counting is not optimized away.
    for (auto& player : players) player->feet.OnStay.Join([&](Body&) { ++felt; });

    for (auto _ : state) {
        for (auto& player : players) {  // each in a circle
            // Faces a point one unit ahead and 0.02 to the side, which turns the player by about
            // 0.02 radians a step, or once around in some 314 steps.
            player->body.SetFacing(player->body.GetPlace().ToGround({0.02f, 1}) - player->body.Position());
            player->body.Move(player->body.Facing() * 0.06f);
        }
        ground.Step(1 / 60.0f);
    }
    benchmark::DoNotOptimize(felt);
}
BENCHMARK(OneStepOfAPitch);

// Both teams and a ball, without any pictures.
struct Match {
    explicit Match(const std::string& scene)
    {
        // Loading advances only as the world steps, and the container can be fetched only once the
        // scene is there.
        for (auto loading = world.scenes.Load(scene); !loading.IsCompleted();) world.Step();
        field = &world.scenes.Find(scene)->GetContainer();
        auto data = Get<CurrentMatch>().data;
        for (auto& side : data->TeamsData) {
            auto& team = Get<MatchTeams>().Get(side.TeamId);
            // Neither team counts as the player's.
            team.data.IsPlayerTeam = false;
            for (auto& member : side.Characters)
                team.members.push_back(&characters().CreateCharacter({.TeamData = team.data,
                                                                      .Match = data,
                                                                      .InitData = &member,
                                                                      .AiConfigContainerName = side.ConfigContainerName,
                                                                      .ActorId = characters().NewActorId()}));
            // The last character made becomes the hero, so each team in the match data needs at
            // least one.
            team.hero = team.members.back();
        }
        Get<BallsFacade>().CreateBall({0, 0, 0});
    }
    template <class T> T& Get() { return field->Resolve<T>(); }
    IngameCharactersFacade& characters() { return Get<IngameCharactersFacade>(); }

    struct Prepared : Engine::World {
        Prepared()
        {
            Engine::AddEngineWords();
            Tarnwick::AddToolkitWords();
            Tarnwick::Pellaro::AddMatchWords();
            Tarnwick::Pellaro::AddMatchAiWords();
            Engine::ReadLook();
            App::BindStandIns(scenes.ProjectContainer());
            App::BindMindStandIns(scenes.ProjectContainer());
        }
    } world;
    // Belongs to the loaded scene. It is null until the constructor has found that scene, so Get
    // must not be called earlier.
    Engine::Container* field = nullptr;
};

// The figures run in circles, as if somebody steered each of them.
void OneSecondOfAMatchWithoutMinds(benchmark::State& state)
{
    Match match("Field");
    auto& steps = match.Get<MatchSteps>();
    auto& characters = match.characters().AllCharacters();
    float turn = 0;
    for (auto _ : state)
        for (int step = 0; step < 60; ++step) {
            // All characters share this direction, which goes once around in about 314 steps, a
            // little more than five rounds.
            turn += 0.02f;
            for (auto* character : characters) character->InputController().SetDirection({std::sin(turn), 0, std::cos(turn)});
            steps.Run();
        }
}
BENCHMARK(OneSecondOfAMatchWithoutMinds)->Unit(benchmark::kMicrosecond);

// The computer plays against itself.
void OneSecondOfAMatch(benchmark::State& state)
{
    Match match("Minds");
    auto& steps = match.Get<MatchSteps>();
    auto& teams = match.Get<MatchTeams>();
    auto& balls = match.Get<BallsFacade>();
    auto& kicks = match.Get<KickFacade>();
    // Declared before the system that receives it, so that it outlives that system. Both systems
    // in turn end before the match whose objects they were given.
    IngameTeamSettings settings;
    IngameTeamDefineSelectedCharacterSystem selection(teams, balls, kicks, match.Get<IngameGoalsFacade>(),
                                                      match.Get<Tarnwick::InputFacade>(), steps, settings);
    IngameTeamBallRolesSystem roles(teams, balls, kicks, steps);
    // Both systems are made by hand here, so they must also be initialized by hand before the
    // first step.
    selection.Initialize();
    roles.Initialize();
    for (auto _ : state)
        for (int step = 0; step < 60; ++step) steps.Run();
}
BENCHMARK(OneSecondOfAMatch)->Unit(benchmark::kMicrosecond);

}  // namespace

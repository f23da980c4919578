// The base for tests of a match: the game's pitch with all its modules, and the figures that a test adds.
//
//     struct PassingTest : MatchTest {
//         IngameCharacterFacade& hero = Add(TeamId::TeamA, HeroPosition, {0, 0, -2});
//     };
#pragma once
#include "app/stand_ins.h"
#include "engine/look/look.h"
#include "engine/scenes/scenes.h"
#include "engine/words.h"
#include "match/ball/balls_facade.h"
#include "match/character/ingame_characters_facade.h"
#include "match/words.h"
#include "tests/support/world.h"
#include "toolkit/words.h"

// Loads a scene while its members are initialized, then hands out what the scene's container
// holds. Add creates figures from the match's data and enters them in the team's record; AddTeams
// does so for both data and teams as a whole. Time passes in two ways: RunSteps runs the match's
// steps alone, while Finish steps the whole world until a task is done.
struct MatchTest : WorldTest {
    using TeamId = Tarnwick::Pellaro::TeamId;
    using Position = Tarnwick::Pellaro::CharacterPosition;
    using Figure = Tarnwick::Pellaro::Ingame::IngameCharacterFacade;
    using CurrentMatch = Tarnwick::Pellaro::Ingame::CurrentMatch;
    static constexpr Position defender{Tarnwick::Pellaro::CharacterRole::Defender, Tarnwick::Pellaro::CharacterSide::Center};
    static constexpr Position left{Tarnwick::Pellaro::CharacterRole::Midfielder, Tarnwick::Pellaro::CharacterSide::Left};
    static constexpr Position right{Tarnwick::Pellaro::CharacterRole::Midfielder, Tarnwick::Pellaro::CharacterSide::Right};

    // The scene "Samples/Match/Pitch" also has the pictures. `bind` adds to the stand-ins for the layers above the match.
    explicit MatchTest(const char* scene = "Field", void (*bind)(Engine::Container& project) = nullptr) : field(Load(scene, bind)) {}

    template <class T> T& Get() { return field.Resolve<T>(); }

    // Adds the figure that the match's data describe for this position, at `place` if that is given.
    Figure& Add(TeamId team, Position position, std::optional<Engine::Vector3> place = std::nullopt)
    {
        auto& characters = Get<Tarnwick::Pellaro::Ingame::IngameCharactersFacade>();
        auto& record = Get<Tarnwick::Pellaro::Ingame::MatchTeams>().Get(team);
        auto& data = match.data->Team(team);
        // The position must be one that the team's data contain, because the entry found is used
        // directly.
        auto member = std::ranges::find(data.Characters, position, &Tarnwick::Pellaro::Ingame::IngameActorInitData::Position);
        auto& figure =
            characters.CreateCharacter({record.data, match.data, &*member, data.ConfigContainerName, characters.NewActorId(), &damage});
        // Only the position changes; the figure keeps the direction it was created with.
        if (place) figure.SetPose({*place, figure.FacingDirection()});
        record.members.push_back(&figure);
        return figure;
    }
    void AddTeams()
    {
        // The data decide who plays, so each listed character is added once, at its default place.
        for (auto& team : match.data->TeamsData)
            for (auto& member : team.Characters) Add(team.TeamId, member.Position);
    }
    void RunSteps(int count)  // without frames
    {
        while (count-- > 0) steps.Run();
    }
    void Finish(Engine::Task<> task)
    {
        // A task that is already complete costs no frame. Others get up to 600 steps before the
        // exception, so a task that hangs fails the test instead of blocking it.
        for (int frames = 0; !task.IsCompleted(); ++frames) {
            if (frames == 600) throw std::runtime_error("the task does not end");
            Step();
        }
    }

    struct : Tarnwick::Pellaro::Ingame::IDamageProvider {
        // A test can set another value to change what GetDamage returns.
        int value = 15;
        int GetDamage() const override { return value; }
    } damage;
    // Must stay declared before match and steps: members are initialized in this order, and both
    // call Get, which resolves from field.
    Engine::Container& field;
    CurrentMatch& match = Get<CurrentMatch>();
    Tarnwick::Pellaro::Ingame::MatchSteps& steps = Get<Tarnwick::Pellaro::Ingame::MatchSteps>();

private:
    Engine::Container& Load(const char* scene, void (*bind)(Engine::Container& project))
    {
        static std::once_flag wordsAreKnown;
        // Several tests may run in one process, but the words are added and the look is read only
        // for the first.
        std::call_once(wordsAreKnown, [] {
            Engine::AddEngineWords();
            Tarnwick::AddToolkitWords();
            Tarnwick::Pellaro::AddMatchWords();
            Engine::ReadLook();
        });
        App::BindStandIns(world.scenes.ProjectContainer());
        if (bind) bind(world.scenes.ProjectContainer());
        Finish(world.scenes.Load(scene));
        auto& container = world.scenes.Find(scene)->GetContainer();
        // A fixed seed gives the match the same random numbers in each run, so a test's outcome
        // can be repeated.
        container.Resolve<Tarnwick::Pellaro::Ingame::MatchSteps>().Random().Seed(1);
        return container;
    }
};

// A figure whose tasks the test runs by hand. Forces have a strength of 1 at any distance.
#pragma once
#include "engine/templates/value_reader.h"
#include "tests/match_ai/match_ai_test.h"

struct MindTest : MatchAiTest {
    using Mind = Tarnwick::Pellaro::Ingame::Mind;
    using Vector3 = Engine::Vector3;
    static constexpr Position hero = Tarnwick::Pellaro::HeroPosition;

    // The mind points to the config of this fixture, so a test can change the stats afterwards and
    // the mind sees it. For the same reason it must not outlive the fixture.
    Mind MindOf(Figure& figure)
    {
        Mind mind(match_, figure);
        mind.model.AiConfig = &config;
        return mind;
    }
    // Makes a task with fields as written in a tree.
    template <class Task> static Task Make(std::string_view fields)
    {
        // Starts from a default task, so fields that the text does not name keep their defaults.
        Task task;
        Engine::ValueReader("test").Read(Engine::TypeOf<Task>(), &task, Engine::ParseYaml(fields, "test"));
        return task;
    }
    template <class Task> static Vector3 ForceOf(Mind& mind, Task task, Vector3 before = Vector3(0))
    {
        using Tarnwick::Pellaro::Ingame::BoidForceCase;
        // Old forces are cleared so that only this task counts. What was there before goes in
        // under None and is subtracted again: if the sum is (1, 0, 0) before and (1, 0, 1) after,
        // the result is (0, 0, 1).
        mind.model.CurrentForces.Clear();
        mind.model.CurrentForces.Add(BoidForceCase::None, before);
        task.Act(mind);
        return mind.model.CurrentForces.Sum() - before;
    }
    static testing::Matcher<Vector3> IsNear(Vector3 expected)
    {
        // Compares by distance with a tolerance of 0.001, since exact equality would fail on
        // rounding.
        return testing::Truly([=](Vector3 v) { return glm::distance(v, expected) < 1e-3f; });
    }

    Tarnwick::Pellaro::Ingame::AiConfig config{"Test", {}, EqualForces()};

private:
    static std::vector<Tarnwick::Pellaro::Ingame::SteeringForceData> EqualForces()
    {
        using namespace Tarnwick::Pellaro::Ingame;
        std::vector<SteeringForceData> forces;
        // Adds an entry for each force case, so a task can look up whichever it uses. The constant
        // curve keeps distance out of the result, and tests can judge the direction alone.
        for (auto& forceCase : EnumeratorsOf(BoidForceCase{}))
            forces.push_back({{}, static_cast<BoidForceCase>(forceCase.number), SteeringForceCurveType::Constant, 0, 30, 1});
        return forces;
    }

    // Must stay declared before match_, which is given these settings: members are initialised in
    // the order of their declaration.
    Tarnwick::Pellaro::Ingame::AiGlobalSettings settings_ =
        *Engine::DataFiles::Current().Load<Tarnwick::Pellaro::Ingame::AiGlobalSettings>("Match/Settings/Minds");
    Tarnwick::Pellaro::Ingame::MatchModules match_{match,
                                                   steps,
                                                   teams,
                                                   Get<Tarnwick::InputFacade>(),
                                                   Get<Tarnwick::Pellaro::Ingame::PitchFacade>(),
                                                   balls,
                                                   kicks,
                                                   Get<Tarnwick::Pellaro::Ingame::IngameGoalsFacade>(),
                                                   Get<Tarnwick::Pellaro::Ingame::IngameCharactersFacade>(),
                                                   Get<Tarnwick::Pellaro::Ingame::AiBalancingFacade>(),
                                                   settings_,
                                                   Engine::Lazy<Tarnwick::Pellaro::Ingame::IIngameStateFacade>(field)};
};

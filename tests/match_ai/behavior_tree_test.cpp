/*
 * Runs behaviour trees written as YAML in the minds of figures and checks what they do step by
 * step. The tasks defined here look up their conditions in one shared set of facts and append what
 * they do to a shared list of deeds. A test passes a tree to Think, changes the facts, advances
 * the match by a step and compares the deeds of that step. The last test feeds in faulty trees and
 * expects a single complaint for each.
 */
#include "engine/files/files.h"
#include "tests/match_ai/match_ai_test.h"

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

// Tasks are created from the text of a tree and hold no reference to the test, so facts and deeds
// are globals. KnowsTasks empties both before each test.
std::set<std::string> facts;
std::vector<std::string> deeds;

// Empties the list while returning it, so an expectation sees only the deeds since the previous
// call.
std::vector<std::string> TakeDeeds() { return std::exchange(deeds, {}); }

struct IsSo : CharacterConditional {
    std::string fact;
    bool IsMet(const Mind&) const override { return facts.contains(fact); }
    FIELDS(IsSo, fact)
};
struct Deed : CharacterAction {
    std::string name;
    std::string ends;  // a fact that is no longer true afterwards
    void Act(Mind&) const override
    {
        deeds.push_back(name);
        // Dropping the fact can end the condition of the branch that is still running, which lets
        // a test check whether later tasks are stopped within the same step.
        facts.erase(ends);
    }
    FIELDS(Deed, name, ends)
};
struct Work : CharacterTask {  // runs until a fact says whether it succeeds
    std::string name;
    void OnStart(Mind&) override { deeds.push_back("begin " + name); }
    TaskStatus OnUpdate(Mind&) override
    {
        // Success is asked first and wins if both facts hold. A fact that is already true ends the
        // task in the step in which it begins.
        return facts.contains(name + " succeeds") ? TaskStatus::Success
               : facts.contains(name + " fails")  ? TaskStatus::Failure
                                                  : TaskStatus::Running;
    }
    // Recorded after success, after failure and when the branch is interrupted, so "end" alone
    // does not tell which of them happened.
    void OnEnd(Mind&) override { deeds.push_back("end " + name); }
    FIELDS(Work, name)
};

// Lets a test run its own code from inside a task. It must be set before a tree with Lesson runs,
// because calling an empty std::function throws.
std::function<void()> lesson;
struct Lesson : CharacterTask {
    TaskStatus OnUpdate(Mind&) override { return lesson(), TaskStatus::Running; }
    void OnEnd(Mind&) override { deeds.push_back("learnt"); }
};

// Listed before MatchAiTest among the bases and therefore constructed first: the words are
// registered and the globals empty before the match is set up.
struct KnowsTasks {
    KnowsTasks()
    {
        AddTasks<IsSo, Deed, Work, Lesson>();
        facts.clear();
        deeds.clear();
    }
};

struct BehaviorTreeTest : KnowsTasks, MatchAiTest {
    BehaviorTreeTest() { world.directories.assets = folder.path / "assets"; }

    void Write(const std::string& name, std::string_view text) { Engine::WriteFile(world.directories.assets / (name + ".yaml"), text); }
    void Think(std::string_view tree)  // gives this tree to all figures
    {
        auto setup = std::make_shared<BehaviourSetup>();
        // Each call writes a new file (Tree1, Tree2 and so on), so a second tree in the same test
        // cannot be mistaken for the first.
        setup->MainTree = fmt::format("Tree{}", ++count_);
        setup->BehaviourTrees = {{"Other", "Other"}};
        Write(setup->MainTree, tree);
        for (auto* who : Get<IngameCharactersFacade>().AllCharacters())
            minds.GetAi(*who).ReplaceAi(setup, Get<AiBalancingFacade>().BaseConfig());
    }
    std::vector<std::string> AfterAStep()
    {
        RunSteps(1);
        return TakeDeeds();
    }

    Figure& figure = Add(TeamId::TeamB, {CharacterRole::Defender, CharacterSide::Center});
    AiManagementFacade& minds = Get<AiManagementFacade>();

private:
    int count_ = 0;
};

TEST_F(BehaviorTreeTest, RunsTheFirstPossibleBranchAndEndsTheOther)
{
    Think(R"(
Choose:
  - { if: { IsSo: { fact: alarm } }, do: { Work: { name: flee } } }
  - { if: { IsSo: { fact: hunger } }, finish: { Work: { name: eat } } }
  - { if: [{ IsSo: { fact: book } }, { IsSo: { fact: light } }], unless: { IsSo: { fact: noise } }, do: { Work: { name: read } } })");
    EXPECT_THAT(AfterAStep(), IsEmpty());
    facts = {"book", "light"};
    EXPECT_THAT(AfterAStep(), ElementsAre("begin read"));
    facts.insert("noise");
    EXPECT_THAT(AfterAStep(), ElementsAre("end read"));
    facts = {"hunger"};
    EXPECT_THAT(AfterAStep(), ElementsAre("begin eat"));
    // Hunger is gone and the reading branch would fit, yet eating goes on. Only a branch higher in
    // the list, here the alarm, breaks it off, and the old task ends before the new one begins.
    facts = {"book", "light"};
    EXPECT_THAT(AfterAStep(), IsEmpty()) << "a branch with `finish` runs to its end";
    facts = {"alarm"};
    EXPECT_THAT(AfterAStep(), ElementsAre("end eat", "begin flee"));
}

TEST_F(BehaviorTreeTest, GoesThroughASequenceUntilOneFails)
{
    Think(R"(
Repeat:
  Sequence: [{ Deed: { name: plan } }, { Work: { name: dig } }, { Any: [{ IsSo: { fact: seed } }, { IsSo: { fact: plant } }] }, { Deed: { name: plant } }])");
    EXPECT_THAT(AfterAStep(), ElementsAre("plan", "begin dig"));
    EXPECT_THAT(AfterAStep(), IsEmpty());
    // Digging succeeds, but neither seed nor plant is true, so the sequence fails before its last
    // deed. Repeat starts it again in the next step, not in this one.
    facts = {"dig succeeds"};
    EXPECT_THAT(AfterAStep(), ElementsAre("end dig"));
    facts = {"dig succeeds", "plant"};
    EXPECT_THAT(AfterAStep(), ElementsAre("plan", "begin dig", "end dig", "plant"));
    // The failed task stops the sequence, so nothing is planted although the fact for it is true.
    facts = {"dig fails", "plant"};
    EXPECT_THAT(AfterAStep(), ElementsAre("plan", "begin dig", "end dig"));
}

// A figure does not pass and shoot in the same step.
TEST_F(BehaviorTreeTest, StopsParallelTasksWhenTheirConditionEnds)
{
    facts = {"ball"};
    Think(R"(
Choose:
  - if: { IsSo: { fact: ball } }
    do: { Together: [{ Deed: { name: look } }, { Work: { name: run } }, { Sequence: [{ IsSo: { fact: chance } }, { Deed: { name: pass, ends: ball } }] }, { Repeat: { Deed: { name: shoot } } }] })");
    EXPECT_THAT(AfterAStep(), ElementsAre("look", "begin run", "shoot"));
    // Looking is finished and not done again, while Repeat shoots once in every step.
    EXPECT_THAT(AfterAStep(), ElementsAre("shoot"));
    facts = {"ball", "run succeeds"};
    EXPECT_THAT(AfterAStep(), ElementsAre("end run", "shoot"));
    facts.clear();
    EXPECT_THAT(AfterAStep(), IsEmpty());
    // The branch starts afresh. Passing takes the ball away, so the shot that comes later in the
    // list must not happen, and the run, still going, is ended.
    facts = {"ball", "chance"};
    EXPECT_THAT(AfterAStep(), ElementsAre("look", "begin run", "pass", "end run"));
}

TEST_F(BehaviorTreeTest, CanBeReplacedByItsOwnTask)
{
    Think("Together: [Lesson, { Deed: { name: go on } }]");
    // The tree is replaced while one of its tasks is being updated. The rest of the old tree still
    // finishes this step; the next step ends the lesson and then starts the new tree.
    lesson = [&] { Think("Deed: { name: something new }"); };
    EXPECT_THAT(AfterAStep(), ElementsAre("go on"));
    EXPECT_THAT(AfterAStep(), ElementsAre("learnt", "something new"));
}

TEST_F(BehaviorTreeTest, ReportsErrorsOnceAndLetsTheFigureStand)
{
    struct Case {
        const char* tree;
        const char* complaint;
    };
    // A second figure gets the same faulty tree, so the single complaint also shows that it is not
    // repeated for each figure.
    Add(TeamId::TeamB, HeroPosition);
    Write("Other", "Tree: Other");
    for (auto [tree, complaint] : std::initializer_list<Case>{
             {"Deed: { name: [", "Tree"},
             {"", "the file is empty"},
             {"Do: [Deeed]", "yaml:1: there is no task Deeed"},
             {"\nDo: [{ Deed: { title: a } }]", "yaml:2: there is no field title"},
             {"Do: [{ Work: { name: a } }]", "this is not done at once"},
             {"Choose: [{ if: Deed, do: Deed }]", "this is not a question"},
             {"Choose: [{ if: IsSo, then: Deed, do: Deed }]", "there is no word then"},
             {"Sequence: []", "needs a list"},
             {"Tree: Nowhere", "there is no behaviour tree Nowhere.yaml"},
             {"Tree: Other", "Other.yaml:1: the tree refers to itself"},
         }) {
        SCOPED_TRACE(tree);
        // Starts with a direction other than zero, so that zero after the steps proves the figure
        // was stopped.
        figure.InputController().SetDirection({1, 0, 0});
        Think(tree);
        RunSteps(30);
        EXPECT_THAT(complaints, ElementsAre(HasSubstr(complaint)));
        EXPECT_EQ(figure.InputController().Direction().Value(), Engine::Vector3(0));
        complaints.clear();
    }
}

}  // namespace

// The developers' pages in the game's match, and the buttons that end it.
#include "debug/pages/match/match_finish.h"
#include "debug/pages/pages.h"
#include "debug/pages/player/player_page.h"
#include "debug/words.h"
#include "match/kicks/super_shot/super_shots_facade.h"
#include "meta/game/states.h"
#include "screens/match/pause/ingame_pause_window.h"
#include "tests/support/match_screens_test.h"

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::DebugOptions;
using namespace Tarnwick::Pellaro::Ingame;
using testing::IsEmpty;

namespace {

struct MatchPagesTest : MatchScreensTest {
    MatchPagesTest() : MatchScreensTest({{"super_shot", nullptr}})
    {
        AddDebugWords();
        Game::MatchGameState state;
        // Keeps the pages that belong to a match, except the player page, and then tells them that
        // the match state has begun, as they may prepare their options there.
        std::erase_if(pages, [&](auto& page) { return !page->IsThereIn(state) || dynamic_cast<PlayerPage*>(page.get()); });
        for (auto& page : pages) page->HandleStateChange(state);
    }
    // Returns the first option with this name on any page. An unknown name throws with that name,
    // so a misspelt one is easy to find.
    const DebugOption& Find(const std::string& name)
    {
        for (auto& page : pages)
            for (auto& option : page->Options())
                if (option.name == name) return option;
        throw std::runtime_error("no option is called " + name);
    }
    // T has to be the exact type that the option holds; std::get throws for another one.
    template <class T> T Read(const std::string& name) { return std::get<T>(Find(name).read()); }

    std::vector<std::unique_ptr<DebugOptionGameStateBase>> pages = MakePages();
};

TEST_F(MatchPagesTest, SurviveEveryButton)
{
    KickOff();
    // Everything is pressed twice, so a toggle is used in both directions and the second round
    // meets whatever the first one left behind.
    for (int time : {1, 2})
        for (auto& page : pages)
            for (auto& option : page->Options()) {
                SCOPED_TRACE(page->Category() + ": " + option.name + " " + std::to_string(time));
                if (option.press) option.press();
                if (option.read) option.read();
                Step();
            }
    EXPECT_THAT(complaints, IsEmpty());

    // After the match is gone, values are still read but nothing is pressed.
    Wait(world.scenes.Unload("Match"));
    for (auto& page : pages)
        for (auto& option : page->Options())
            if (option.read) option.read();
    EXPECT_THAT(complaints, IsEmpty()) << "the pages read their values in every frame, also without a match";
}

TEST_F(MatchPagesTest, ChangeTheMatch)
{
    KickOff();
    auto& teams = OfMatch<MatchTeams>();
    Find("Our99Opp10").press();
    EXPECT_EQ(teams.Get(TeamId::TeamA).hero->Statistics().Sprint.Value, 99);
    EXPECT_EQ(teams.Get(TeamId::TeamB).hero->Statistics().DamageBonus.Value, 10);
    // Sets the selected stat to 20 and leaves the others alone: Sprint keeps the 99 from the
    // button before.
    Find("SetOneStatForHero").press();
    EXPECT_EQ(Read<int>("SelectedAthleteStat"), 20);
    EXPECT_EQ(teams.Get(TeamId::TeamA).hero->Statistics().Sprint.Value, 99);
    // Next and previous have to undo each other: from DamageBonus to Sprint and back.
    Find("SelectedStat").write(std::string("DamageBonus"));
    Find("NextStat").press();
    EXPECT_EQ(Read<std::string>("SelectedStat"), "Sprint");
    Find("PrevStat").press();
    EXPECT_EQ(Read<std::string>("SelectedStat"), "DamageBonus");

    Find("ToggleBoost").press();
    EXPECT_TRUE(Read<bool>("HasSelectedBoost"));
    Find("ToggleBoost").press();
    EXPECT_FALSE(Read<bool>("HasSelectedBoost"));

    Find("ForceSelectedStrategy").write(true);
    EXPECT_EQ(Read<int>("SelectedStrategyWage"), 100);
    // Forcing follows the selection, so the newly chosen strategy gets 100 as well.
    Find("StrategyType").write(std::string("BlockTheGoal"));
    EXPECT_EQ(Read<int>("SelectedStrategyWage"), 100);
    // Writing true a second time ends the forcing: the option flips with each write here, whatever
    // value it receives.
    Find("ForceSelectedStrategy").write(true);
    EXPECT_EQ(Read<int>("SelectedStrategyWage"), 2) << "without forcing, the designed value returns";

    Find("MakeSuperShotReady").press();
    EXPECT_TRUE(OfMatch<SuperShotsFacade>().IsSuperShotReadyForTeam(TeamId::TeamA));
}

struct Moment {
    const char* name;
    // Brings a fresh match to the moment. It is a plain function pointer, so the lambdas below
    // cannot capture anything and get the test as an argument.
    void (*bring)(MatchScreensTest&);
};
// Lets the test framework print the moment's name in its messages.
std::ostream& operator<<(std::ostream& out, const Moment& moment) { return out << moment.name; }

struct ShownShot : IShotStage {
    // Nobody completes the Completion behind this task, so the super shot is still in its effect
    // when the match is ended. The stage is a global because the shot is started and then left to
    // run on its own.
    Engine::Task<> ShowShotEffect(ShotData) override { return Engine::Completion<>().Task(); }
} shownShot;

// The situations in which a match can be ended, from before the kick-off to extra time.
const Moment moments[] = {
    {"BeforeTheKickOff", [](MatchScreensTest&) {}},
    {"WaitingForTheFirstMove", [](MatchScreensTest& test) { test.StepUntil(""), test.Step(10); }},
    {"Play", [](MatchScreensTest& test) { test.KickOff(); }},
    {"Goal", [](MatchScreensTest& test) { test.KickOff(), test.Score(TeamId::TeamB), test.StepUntil("Goal"); }},
    {"SuperShot",
     [](MatchScreensTest& test) {
         test.KickOff();
         test.OfMatch<SuperShotsFacade>().Perform(shownShot, {}).Forget();
         test.Step(10);
     }},
    {"Pause", [](MatchScreensTest& test) { test.KickOff(), test.ui.ShowWindow<UI::IngamePauseWindow>(), test.Step(30); }},
    {"ExtraTime",
     [](MatchScreensTest& test) {
         // Set before the kick-off, and put back to 0 by the test before its next match.
         test.OfMatch<CurrentMatch>().tournamentIndex = 1;
         test.KickOff();
         MatchFinish::ForceDraw();
         test.Step(60);
         // The draw leaves the match waiting for this decision; granting it starts extra time.
         test.Rules().HandleExtraTimeGrantDecision(true);
         test.Step(60);
         // Confirms that extra time is really being played, so the endings are not tried in a
         // match that is already closing. A failed ASSERT leaves just this lambda, and the test
         // itself goes on.
         ASSERT_TRUE(test.Rules().IsExtraTimeStarted().Value() && !test.Rules().IsPartEnding());
     }},
};

struct EndedMatchesTest : MatchScreensTest, testing::WithParamInterface<Moment> {};

TEST_P(EndedMatchesTest, HaveTheWantedResult)
{
    // One button and the result that it has to produce, with isKo telling a knockout from a win or
    // loss by score.
    struct Ending {
        void (*press)();
        MatchResult result;
        bool isKo;
    };
    for (auto& ending :
         {Ending{&MatchFinish::ForceWin, MatchResult::Win, false}, Ending{&MatchFinish::ForceLose, MatchResult::Lose, false},
          Ending{&MatchFinish::ForceKoWin, MatchResult::Win, true}, Ending{&MatchFinish::ForceKoLose, MatchResult::Lose, true}}) {
        SCOPED_TRACE(Engine::TextOf(ending.result) + (ending.isKo ? ", knocked out" : ""));
        GetParam().bring(*this);
        // The second press arrives when the match is already decided and must change nothing.
        ending.press();
        ending.press();
        EXPECT_TRUE(Rules().IsRegularTimeFinished().Value());
        auto result = Rules().GetMatchResult();
        EXPECT_EQ(std::pair(result.Result, result.Ko), std::pair(ending.result, ending.isKo));
        Step(30);
        // Even after 30 frames, a late draw must not overwrite the result.
        MatchFinish::ForceDraw();
        EXPECT_EQ(Rules().GetMatchResult().Result, ending.result) << "a match that is over keeps its result";
        // A super shot or a pause may have altered the speed of time, which has to be normal again
        // after the match has ended.
        EXPECT_EQ(world.clock.Scale(), 1);

        // Begins the next match in the same scene, so four endings run one after the other and
        // each also shows that the one before left nothing behind.
        OfMatch<CurrentMatch>().tournamentIndex = 0;
        OfMatch<CurrentMatch>().OnEnterToIngame.Fire();
        StepUntil("Start");
    }
    EXPECT_THAT(complaints, IsEmpty());
}

// The prefix is left empty, so a test is identified by the moment's name alone, which must hold
// only letters and digits.
INSTANTIATE_TEST_SUITE_P(, EndedMatchesTest, testing::ValuesIn(moments), [](auto& moment) { return std::string(moment.param.name); });

}  // namespace

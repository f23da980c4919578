/*
 * Plays a match and checks which events reach the analytics, from the kick-off through extra time
 * to the result, and which boost is reported as chosen. The fixture puts a running cup into a
 * scene of its own, then loads the match and, last of all, the scene "MatchEvents", without which
 * nothing of the match is reported. Tests drive the game by kick-offs, goals and taps and read the
 * texts collected by HeardEvents. Each reading empties the list, so the checks depend on the order
 * of the steps.
 */
#include "meta/tournament/tournament_installer.h"
#include "publisher/events/words.h"
#include "screens/match/boosts/match_boosts_window.h"
#include "screens/match/summary/extra_time_proposition_popup_window.h"
#include "tests/publisher/events/heard_events.h"
#include "tests/support/match_screens_test.h"

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::UnorderedElementsAre;

namespace {

struct NoWayOut : IngameEntry::IMatchEntry {  // the test itself enters the match
    void StartIngame(const Player::PlayerData&, const IngameEntry::PlayerDataForMock&, const IngameEntry::MatchEntryData&) override {}
    void StartNextMatch(const Player::PlayerData&, const IngameEntry::PlayerDataForMock&, const IngameEntry::MatchEntryData&) override {}
    bool CanEnterIngame() const override { return true; }
    IngameEntry::PlayerDataForMock GetBasePlayerDataForMock() const override { return {}; }
    std::string CurrentArenaId() const override { return {}; }
};

struct IngameEventsTest : MatchScreensTest {
    IngameEventsTest() : MatchScreensTest({}, &AddServices)
    {
        AddPublisherEventsWords();
        // The match of the base class has to go first: it is loaded again below, when the cup has
        // been started.
        Wait(world.scenes.Unload("Match"));
        scene = &world.scenes.Create("Cup");
        HeardEvents::BindAnalytics(scene->GetContainer());
        scene->GetContainer().Bind<NoWayOut>().As<IngameEntry::IMatchEntry>();
        Install<Tournament::IngameTournamentInstaller>();
        Begin();
        Get<Tournament::IngameTournamentFacade>().StartTournament();
        Wait(world.scenes.Load("Match"));
        Wait(world.scenes.Load("MatchEvents"));
        OfMatch<CurrentMatch>().tournamentIndex = 1;  // in the first cup there is no extra time
        // The tests begin with the kick-off, so the match must have reached this state.
        StepUntil("Start");
    }
    static void AddServices(Halvene::ServiceClasses& services)
    {
        AddWindows(services);
        HeardEvents::AddTo(services);
    }
    void RunOutOfTime()
    {
        Rules().ForceDurationLeft(0);
        Step(2);
    }
    template <class Window> void TapOn(const char* button)
    {
        // FindWindow is used only once the window is visible. After 1200 frames the assertion
        // gives up, but it leaves only this function and the test itself goes on.
        for (int frames = 0; !(ui.IsWindowVisible<Window>() && ui.FindWindow<Window>()->IsEnabled()); ++frames, Step())
            ASSERT_LT(frames, 1200) << button;
        Tap(*ui.FindWindow<Window>()->GetObject().FindChild(button)->GetTransform().Rect());
    }
};

TEST_F(IngameEventsTest, ReportAMatchFromKickOffToResult)
{
    // Three events share these parameters, and between them only the player's health differs. Both
    // sides start with 45: goals of 20 and 30 leave the opponent 25 and the player 15.
    auto end = [](int health) {
        return fmt::format("tournament_index: 1, round_index: 0, result: 'lose', match_count_id: 1, number_passes: 0, number_shots: 0, "
                           "number_scored_goals: 1, bot_id: 'Dif_11', hp_player_left: {}, hp_opponent_left: 25, hp_player_start: 45, "
                           "hp_opponent_start: 45, base_damage_player: 15, base_damage_enemy: 15, first_goal_scored: '0_10', "
                           "first_goal_lost: '0_10', match_duration: 0, super_shots: 0",
                           health);
    };
    KickOff();
    Step();
    EXPECT_THAT(HeardEvents::Take(), ElementsAre("game_start(match_count_id: 1, tournament_index: 1, round_index: 0)"));
    Score(TeamId::TeamA, 20);
    StepUntil("Go");
    KickOff();
    Score(TeamId::TeamB, 30);
    EXPECT_THAT(
        HeardEvents::Take(),
        ElementsAre("goal_scored(match_count_id: 1, hp_player_left: 45, hp_opponent_left: 25, shot_damage: 20, shot_type: 'Default')",
                    "goal_lost(match_count_id: 1, hp_player_left: 15, hp_opponent_left: 25, shot_damage: 30, shot_type: 'Default')"));
    StepUntil("Go");
    KickOff();
    RunOutOfTime();
    // The player has 15 against 25 when time runs out, hence the result "lose".
    EXPECT_THAT(HeardEvents::Take(), ElementsAre("game_end(" + end(15) + ")"));

    // Paying is what makes the next event say "skipped: false".
    TapOn<ExtraTimePropositionPopupWindow>("Panel/Buttons/Pay");
    StepUntil("ExtraTime");
    KickOff();
    EXPECT_THAT(HeardEvents::Take(), ElementsAre("extra_time_launched(skipped: false)",
                                                 "extra_time_start(match_count_id: 1, tournament_index: 1, round_index: 0)"));
    RunOutOfTime();
    Step(60);
    // Several events come at the end, and their order among themselves is left open; their number
    // and texts are not. The player's health is now 22, up from 15.
    EXPECT_THAT(HeardEvents::Take(),
                UnorderedElementsAre("extra_time_end(" + end(22) + ")",
                                     "tournament_end(tournament_index: 1, tournament_count: 1, round_index: 0, result: 'Lose')",
                                     "game_result(" + end(22) + ", bot_index_change: '1', bot_variant: '0_0_0')",
                                     "game_result_statistics(match_count_id: 1, number_passes: 0, number_shots: 0, assists: 0, "
                                     "hattrick_goals: 0, hero_goals: 0, kick_outs: 0, wall_passes: 0, solo_goals: 0, team_goals: 0)"));

    auto& match = OfMatch<CurrentMatch>();
    // match_count_id is the number of played matches plus one, so 1 gives the 2 expected below.
    match.playedMatches = 1;
    match.OnEnterToIngame.Fire();
    EXPECT_THAT(HeardEvents::Take(), ElementsAre("game_start(match_count_id: 2, tournament_index: 1, round_index: 0)"));
    // The same signal was reported a moment ago, so an empty list afterwards shows that unloading
    // has ended the reports.
    Wait(world.scenes.Unload("MatchEvents"));
    match.OnEnterToIngame.Fire();
    KickOff();
    Score(TeamId::TeamA);
    RunOutOfTime();
    EXPECT_THAT(HeardEvents::Take(), IsEmpty());
}

TEST_F(IngameEventsTest, ReportWhichBoostThePlayerPrefers)
{
    KickOff();
    auto& window = *ui.ShowWindow<MatchBoostsWindow>({false});
    BoostSelectData choice;
    // Declared after choice and so destroyed before it, because the callback writes to choice by
    // reference.
    Engine::Subscriptions listening;
    window.OnBoostSelected().Subscribe({listening, [&](const BoostSelectData& data) { choice = data; }});
    Step(240);
    HeardEvents::Take();
    // Taps the second of the boosts, which is why the selected one must equal the name at place 1
    // below.
    Tap(*window.GetObject().FindAllBelow<MatchBoostController>().at(1)->GetObject().FindChild("Body")->GetTransform().Rect());
    for (int frames = 0; choice.PossibleBoosts.empty() && frames < 600; ++frames) Step();
    // Must stop the test on a wrong number, since name() reads the places 0 to 2 without a check.
    ASSERT_EQ(choice.PossibleBoosts.size(), 3u);
    auto name = [&](int place) { return Engine::TextOf(choice.PossibleBoosts[static_cast<std::size_t>(place)]); };
    // The test doesn't fix which boosts are offered, so the expected text is built from those the
    // window passed on.
    EXPECT_THAT(HeardEvents::Take(),
                testing::Contains(fmt::format("boost_selected(round_index: 0, tournament_index: 1, selected_boost: '{1}', "
                                              "booost_to_select_one: '{0}', booost_to_select_two: '{1}', booost_to_select_three: '{2}')",
                                              name(0), name(1), name(2))));
}

}  // namespace

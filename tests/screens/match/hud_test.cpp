/*
 * Plays matches with the HUD and the pause window and checks what is displayed, whether match time
 * stands still and that nothing stays locked afterwards. MatchHudTest finds parts by their path in
 * a window and taps them, while health, time and the super shot are changed through the services
 * of the match. KickOff comes before the pauses, since a tap on the pause button before it is
 * ignored. Several tests end with the modal lock and the clock scale, which a pause has to give
 * back.
 */
#include "engine/canvas/controls/slider.h"
#include "match/kicks/super_shot/super_shots_facade.h"
#include "screens/common/popups/confirm_window.h"
#include "screens/match/hud/match_hud_window.h"
#include "screens/match/pause/pause_window.h"
#include "tests/support/match_screens_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;
using namespace Tarnwick::Pellaro::UI;

namespace {

std::shared_ptr<Talents::AdrenalineSkillSettings> MakeAdrenaline(float healthLeft)
{
    auto made = std::make_shared<Talents::AdrenalineSkillSettings>();
    made->NormalizedHealthLeft = healthLeft;
    return made;
}

struct MatchHudTest : MatchScreensTest {
    // Shared by the tests below: a super shot without settings, and adrenaline that sets in at 30%
    // of health.
    MatchHudTest() : MatchScreensTest({{"super_shot", nullptr}, {"adrenaline", MakeAdrenaline(0.3f)}}) {}

    template <class Window> Engine::Component& Part(const char* path)
    {
        // The window must have been made and the path must exist, as nothing is checked. The
        // result serves both for tapping and for reaching the object.
        return *ui.FindWindow<Window>()->GetObject().FindChild(path)->GetTransform().Rect();
    }
    Engine::Object& Hud(const char* path) { return Part<MatchHudWindow>(path).GetObject(); }
    std::string TextOf(const char* path) { return Hud(path).Find<UI::Label>()->Shown(); }
    void TapPause() { Tap(Part<MatchHudWindow>("Top/Pause")); }
    void TapGiveUp() { Tap(Part<PauseWindow>("Panel/GiveUp")); }
    // The positive button of this question keeps playing, so quitting is the negative one.
    void TapQuit() { Tap(Part<ConfirmWindow>("Panel/Content/Buttons/NegativeButton")); }
    void TapBesideTheSheet()
    {
        // One frame with the finger down and one with it up make a tap.
        for (bool isHeld : {true, false}) {
            world.input.Report(0, {100, 100}, isHeld);
            Step();
        }
    }
    bool IsPaused() { return ui.IsWindowVisible<PauseWindow>(); }
};

TEST_F(MatchHudTest, ShowsDamageAndHealing)
{
    neighbours.switches[RemoteConfig::RemoteConfigKeys::OneLifeMode] = true;
    auto& health = Rules().GetTeamHealth(TeamId::TeamA);
    health.ForceSetHealth(30);
    // Entering the match anew makes the HUD take 30 as its starting value. Compared with the
    // former health it would look like a hit.
    OfMatch<CurrentMatch>().OnEnterToIngame.Fire();
    auto maximum = std::to_string(health.MaxHealth().Value());
    Step(5);
    EXPECT_EQ(TextOf("Top/Player/Health/Amount"), "30/" + maximum);
    EXPECT_FALSE(Hud("Top/Player/Heal").IsActive() || Hud("Top/Player/Hit").IsActive()) << "another match is no hit";

    health.ApplyDamage(20);
    Step(5);
    EXPECT_EQ(TextOf("Top/Player/Hit"), "-20");
    EXPECT_TRUE(Hud("Top/Player/Hit").IsActive());
    // Health goes 30 - 20 + 10 = 20. The bars have to turn to the new value on their way down to
    // 10, and the text is there without another frame.
    health.ApplyHealing(10);  // while the bars are still falling
    EXPECT_EQ(TextOf("Top/Player/Heal"), "+10");
    Step(60);
    EXPECT_EQ(TextOf("Top/Player/Health/Amount"), "20/" + maximum);
    for (auto* bar : {"Top/Player/Health/Top", "Top/Player/Health/Bottom"}) EXPECT_EQ(Hud(bar).Find<Engine::Slider>()->Value(), 20);
    EXPECT_TRUE(Hud("Top/Opponent/Face/Winning").IsActive());
    EXPECT_FALSE(Hud("Top/Player/Face/Winning").IsActive());
}

TEST_F(MatchHudTest, TellsTimeAndRound)
{
    // Seconds are rounded up, so 89.2 reads 90 and 0.3 still reads 1. A negative rest reads 0.
    for (auto [seconds, shown] : {std::pair(89.2f, "90"), {0.3f, "1"}, {0.0f, "0"}, {-0.5f, "0"}}) {
        // The rules hand out the property as const; the cast lets the test set an exact time.
        const_cast<ObservableProperty<float>&>(Rules().DurationLeftInPart()).SetSilent(seconds);
        Step();
        EXPECT_EQ(TextOf("Top/Time/Seconds"), shown) << seconds;
    }
    EXPECT_THAT(TextOf("Top/Rounds/Text"), testing::EndsWith(" 1/1"));
    OfMatch<Tournament::IIngameTournament>().ProceedWithTournament();
    EXPECT_THAT(TextOf("Top/Rounds/Text"), testing::EndsWith(" 2/2"));
}

TEST_F(MatchHudTest, TakesTouchesOnlyOnThePauseButton)
{
    for (auto* graphic : ui.FindWindow<MatchHudWindow>()->GetObject().FindAllBelow<Engine::Graphic>())
        if (!graphic->GetObject().IsBelow(Hud("Top/Pause"))) EXPECT_FALSE(graphic->TakesTouches()) << graphic->GetObject().Path();
}

TEST_F(MatchHudTest, ShowsAdrenalineAndTheSuperShot)
{
    auto& health = Rules().GetTeamHealth(TeamId::TeamA);
    health.Setup(100);
    // With 100 health and a limit of 0.3 the glow starts at 30 inclusive: 31 is still dark.
    // Healing to 50 puts it out.
    for (auto [left, glows] : {std::pair(31, false), {30, true}, {50, false}}) {
        health.ForceSetHealth(left);
        EXPECT_EQ(Hud("Adrenaline/Glow").IsActive(), glows) << left;
    }

    auto& charge = OfMatch<SuperShotsFacade>().GetSuperShotFacadeForTeam(TeamId::TeamA);
    auto& ring = *Hud("SuperShot/Gauge/Ring").Find<Engine::Slider>();
    EXPECT_EQ(TextOf("SuperShot/Progress"), "0/10");
    // 4 + 6 fills the 10 that are needed. The text changes at once, while the ring fills over the
    // following frames and is still below 1 before the first of them.
    charge.UpdateProgress(4);
    charge.UpdateProgress(6);
    EXPECT_EQ(TextOf("SuperShot/Progress"), "READY!");
    EXPECT_LT(ring.Value(), 1);
    Step(150);
    EXPECT_EQ(ring.Value(), 10);
    // Using the shot empties the ring immediately and raises the next goal to 14. Entering the
    // match anew sets it back to 10.
    charge.Consume();
    EXPECT_EQ(ring.Value(), 0);
    EXPECT_EQ(TextOf("SuperShot/Progress"), "0/14");
    OfMatch<CurrentMatch>().OnEnterToIngame.Fire();
    EXPECT_EQ(TextOf("SuperShot/Progress"), "0/10");
}

TEST_F(MatchHudTest, NothingMovesDuringAPause)
{
    StepUntil("");
    TapPause();
    Settle();
    EXPECT_FALSE(IsPaused()) << "nobody has kicked off";

    KickOff();
    auto& steps = OfMatch<MatchSteps>();
    // Three ways out of the pause: the close button, a tap beside the panel, and declining to give
    // up. The last taps the button for giving up twice, which must not leave a second question
    // open.
    const std::function<void()> waysBack[] = {
        [&] { Tap(Part<PauseWindow>("Panel/Close")); },
        [&] { TapBesideTheSheet(); },
        [&] {
            TapGiveUp();
            TapGiveUp();
            Settle();
            Tap(Part<ConfirmWindow>("Panel/Content/Buttons/PositiveButton"));
        },
    };
    for (auto& goBack : waysBack) {
        TapPause();
        // Taken right after the tap and compared exactly: no match time may pass while the pause
        // opens and stays.
        double now = steps.Now();
        Settle();
        EXPECT_TRUE(IsPaused());
        EXPECT_EQ(steps.Now(), now);
        goBack();
        // goBack runs frames of its own, hence a small allowance instead of equality.
        EXPECT_LT(steps.Now(), now + 0.1) << "the question belongs to the pause";
        Settle();
        EXPECT_GT(steps.Now(), now);
        EXPECT_TRUE(Rules().IsGameInProgress().Value());
        EXPECT_FALSE(windows.IsLockedByModal());
    }
}

// The pause window waits until others have opened or closed, and somebody may shoot meanwhile.
TEST_F(MatchHudTest, APauseLastsLongerThanASuperShot)
{
    KickOff();
    auto& superShots = OfMatch<SuperShotsFacade>();
    auto shot = superShots.Perform(noShotStage, {{.KickTeamId = TeamId::TeamA}});
    ui.ShowWindow<PauseWindow>();
    Settle();
    // The shot ends while the pause is open. That must not set the clock running again: the scale
    // stays 0 until the pause itself is closed.
    superShots.StopPerform();
    Settle();
    EXPECT_EQ(world.clock.Scale(), 0);
    Tap(Part<PauseWindow>("Panel/Close"));
    Settle();
    EXPECT_EQ(world.clock.Scale(), 1);
}

TEST_F(MatchHudTest, GivingUpLosesTheMatchOnce)
{
    KickOff();
    int ends = 0;
    // Declared after ends, so the subscription is gone before the counter it writes to.
    Engine::Subscriptions here;
    Rules().IsRegularTimeFinished().Subscribe({here, [&] { ++ends; }});
    int theirs = Rules().GetTeamHealth(TeamId::TeamB).CurrentHealth().Value();
    TapPause();
    Settle();
    TapGiveUp();
    Settle();
    TapQuit();
    // A second tap on the same button must not end the match again.
    TapQuit();
    Settle();
    EXPECT_EQ(Rules().GetMatchResult().Result, MatchResult::Walkover);
    // Giving up takes the player's own health to zero and leaves the opponent's as it was.
    EXPECT_EQ(Rules().GetTeamHealth(TeamId::TeamA).CurrentHealth().Value(), 0);
    EXPECT_EQ(Rules().GetTeamHealth(TeamId::TeamB).CurrentHealth().Value(), theirs);
    EXPECT_EQ(ends, 1);
    EXPECT_FALSE(windows.IsLockedByModal());
    EXPECT_EQ(world.clock.Scale(), 1);
}

// The match ends, or is left, while the pause or its question is open.
TEST_F(MatchHudTest, APauseLeavesNothingBehind)
{
    for (bool isLeft : {false, true})
        for (int frames : {0, 3, 40, 44, 90}) {
            SCOPED_TRACE(testing::Message() << isLeft << " " << frames);
            KickOff();
            TapPause();
            Step(std::min(frames, 40));
            if (frames > 40) TapGiveUp();
            Step(std::max(frames - 40, 0));
            if (isLeft) Wait(world.scenes.Unload("Match"));
            else Score(TeamId::TeamB, 1000);
            Settle();
            EXPECT_FALSE(windows.IsLockedByModal());
            EXPECT_EQ(world.clock.Scale(), 1);
            // The next run needs a match again: a loaded scene, or a fresh start in the one that
            // stayed.
            if (isLeft) Wait(world.scenes.Load("Match"));
            else OfMatch<CurrentMatch>().OnEnterToIngame.Fire();
            StepUntil("Start");
        }
}

}  // namespace

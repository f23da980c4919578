// The game's match with its screens, in which the test plays for both heroes.
#pragma once
#include "app/mind_stand_ins.h"
#include "app/stand_ins.h"
#include "match/flow/ingame_match_facade.h"
#include "match/pitch/goals/ingame_goals_facade.h"
#include "match/show/words.h"
#include "match_ai/words.h"
#include "screens/match/interstitials/match_interstitials_window.h"
#include "tests/support/player_modules.h"
#include "tests/support/screen_test.h"

// Builds the player's modules, loads the match scene over them and steps until the picture "Start"
// is shown. From there a test can call KickOff to get play going and Score to make a goal count
// without the ball having to fly. The waiting relies on Shown, which turns the active pictures
// into one text to compare.
struct MatchScreensTest : ScreenTest {
    using TeamId = Tarnwick::Pellaro::TeamId;
    using CurrentMatch = Tarnwick::Pellaro::Ingame::CurrentMatch;
    using IngameMatchFacade = Tarnwick::Pellaro::Ingame::IngameMatchFacade;

    explicit MatchScreensTest(decltype(CurrentMatch::skills) skills = {}, void (*addServices)(Halvene::ServiceClasses&) = &AddWindows)
        : ScreenTest(addServices)
    {
        using namespace Tarnwick::Pellaro;
        // The initializer of a static runs once per process, so the words are added once however
        // many tests are constructed.
        [[maybe_unused]] static bool areWordsKnown = (AddMatchAiWords(), AddMatchShowWords(), true);
        App::BindStandIns(world.scenes.ProjectContainer());
        App::BindMindStandIns(world.scenes.ProjectContainer());
        InstallPlayer(*this);
        world.scenes.ProjectContainer().Resolve<CurrentMatch>().skills = std::move(skills);
        Wait(world.scenes.Load("Match"));
        StepUntil("Start");
    }
    template <class T> T& OfMatch() { return world.scenes.Find("Match")->GetContainer().Resolve<T>(); }
    IngameMatchFacade& Rules() { return OfMatch<IngameMatchFacade>(); }

    // The names of the pictures that are shown over the play now, one after the other.
    std::string Shown()
    {
        using Tarnwick::Pellaro::UI::MatchInterstitialsWindow;
        std::string shown;
        auto* window = ui.FindWindow<MatchInterstitialsWindow>();
        // A window that is missing or hidden counts as showing nothing. The countdown is left out
        // as well, so StepUntil("") can return while it still runs.
        if (!window || window->IsHidden()) return shown;
        for (auto& picture : window->GetObject().Children())
            if (picture->IsActive() && picture->Name() != "Countdown") shown += picture->Name();
        return shown;
    }
    void StepUntil(const std::string& shown)
    {
        // The text is compared before each step, so no frame passes if it already fits.
        for (int frames = 0; Shown() != shown; ++frames, Step())
            if (frames == 1200) throw std::runtime_error("After 1200 frames, \"" + Shown() + "\" is shown, not \"" + shown + "\"");
    }
    void KickOff()
    {
        StepUntil("");
        Step(20);  // a beginner's hero turns around first
        // Both heroes get the same direction, along positive z.
        for (auto& team : OfMatch<Tarnwick::Pellaro::Ingame::MatchTeams>()) team.hero->InputController().SetDirection({0, 0, 1});
        ASSERT_TRUE(Rules().IsGameInProgress().Value());
    }
    void Score(TeamId team, int damage = 15)
    {
        using namespace Tarnwick::Pellaro::Ingame;
        auto& ball = *OfMatch<BallsFacade>().TryGetMainBall();
        ShotData shot;
        shot.Ball = ball;
        shot.KickCharacterId = OfMatch<MatchTeams>().Get(team).hero->ActorId();
        shot.KickTeamId = team;
        shot.Damage = damage;
        ball.Shot(shot);
        // The goal that fires belongs to the other side: when TeamA scores, it is the goal of
        // TeamB.
        OfMatch<IngameGoalsFacade>()
            .GetGoalForTeam(team == TeamId::TeamA ? TeamId::TeamB : TeamId::TeamA)
            .FireGoalScored(ball, ShotType::Default);
    }
};

/*
 * Plays two short matches with random input and checks after each frame that the state of play
 * still makes sense. A frame moves the fingers, perhaps pushes the play along, steps the match and
 * then checks figures and ball. All chances come from one generator, which also seeds the match,
 * so a failing sequence can be repeated from its seed. The matches end by their short clock or low
 * health, and a limit on the frames catches one that does not end.
 */
#include "engine/canvas/controls/button.h"
#include "engine/window/screen.h"
#include "match/character/boosts/ingame_boosts_facade.h"
#include "match/kicks/super_shot/super_shots_facade.h"
#include "tests/support/match_screens_test.h"

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;
using Engine::Vector2;

namespace {

// Short matches in which three fingers touch, slip and lift at random. Run other sequences with
//     --gtest_filter='RandomFingers*' --gtest_shuffle --gtest_repeat=100
struct RandomFingersTest : MatchScreensTest {
    RandomFingersTest() : MatchScreensTest(AllSkills()) {}
    // Static, because it is called for the base class before the fixture itself exists. Each skill
    // gets default settings.
    static decltype(CurrentMatch::skills) AllSkills()
    {
        decltype(CurrentMatch::skills) skills;
        for (auto* skill : {"sliding_tackle", "one_touch", "wall_pass", "super_shot"})
            skills[skill] = std::make_shared<Talents::AbilitySettings>();
        return skills;
    }

    template <class T> const T& AnyOf(const std::vector<T>& many)
    {
        // The list must not be empty; the upper bound is excluded, so the last index is size minus
        // 1.
        return many[static_cast<std::size_t>(chance.Below(0, static_cast<int>(many.size())))];
    }

    void BeginMatch()
    {
        OfMatch<CurrentMatch>().tournamentIndex = chance.Below(0, 12);
        OfMatch<MatchSteps>().Random().Seed(static_cast<std::uint64_t>(chance.Below(0, 1 << 30)));
        OfMatch<CurrentMatch>().OnEnterToIngame.Fire();
        // Time, health and boosts are set after the match has begun, so that they apply to this
        // match and not to the one before.
        Rules().ForceDurationLeft(chance.Below(4, 16));
        auto& boosts = OfMatch<Boosts::BoostsFacade>().AllBoosts();
        for (auto team : {TeamId::TeamA, TeamId::TeamB}) {
            Rules().ForceTeamHealth(chance.Below(1, 60), team);
            OfMatch<IngameBoostsFacade>().AddBoost(team, AnyOf(boosts).BoostType);
        }
    }
    void MoveFingers()
    {
        for (int id = 0; id < std::ssize(fingers); ++id) {
            auto& [place, isHeld] = fingers[id];
            // A chance of 0.08 in each frame changes a finger about every 12 frames, or five times
            // a second.
            if (chance.Value() < 0.08f) isHeld = !isHeld;
            if (!isHeld && chance.Value() < 0.1f) place = Engine::Screen::Current().Size() * Vector2(chance.Value(), chance.Value());
            // Also moves lifted fingers, and nothing keeps a finger on the screen, so touches
            // beyond its edge occur too.
            place += Vector2(chance.Between(-60, 60), chance.Between(-60, 60));
            world.input.Report(id, place, isHeld);
        }
        if (chance.Value() < 0.01f) PressSomeButton();
        // isHeld is left as it is, so a held finger is reported as pressed again in the next
        // frame.
        if (chance.Value() < 0.002f) world.input.ReleaseAll();
    }
    // Makes more happen than in other matches.
    void HelpAlong()
    {
        auto* ball = OfMatch<BallsFacade>().TryGetMainBall();
        auto pitch = OfMatch<PitchFacade>().GetSize() * 0.8f;
        for (auto& team : OfMatch<MatchTeams>()) {
            if (chance.Value() < 0.05f) OfMatch<SuperShotsFacade>().GetSuperShotFacadeForTeam(team.data.ID).UpdateProgress(2);
            // The chance is drawn last and only when the other conditions let it, so the sequence
            // of random numbers depends on the state of play.
            if (!ball || !Rules().IsGameInProgress().Value() || world.clock.Scale() == 0 || chance.Value() > 0.01f) continue;
            auto& figure = *AnyOf(team.members);
            float forwards = team.data.ID == TeamId::TeamA ? 1 : -1;
            // With the size reduced to 0.8, the place lies up to 0.4 of the width to either side
            // and up to 0.4 of the length into the opponents' half.
            Engine::Vector3 place(chance.Between(-0.5f, 0.5f) * pitch.x, 0, chance.Between(0, 0.5f) * pitch.y * forwards);
            // A goalkeeper gets the ball where he stands and is not moved.
            if (!figure.IsGoalie()) figure.SetPose({place, {0, 0, forwards}});
            figure.TakeControlOverBall(*ball);
            figure.ForceDefineKickDirection({0, 0, forwards});
            if (chance.Value() < 0.5f) figure.InputController().FireAction();
        }
    }
    void PressSomeButton()
    {
        auto buttons = world.scenes.FindAll<Engine::Button>();
        std::erase_if(buttons, [](auto* button) { return !button->IsActive(); });
        if (buttons.empty()) return;
        auto corners = AnyOf(buttons)->GetTransform().Rect()->WorldCorners();
        // Presses and lifts finger 0 within one frame at the middle of the button, found from two
        // opposite corners. MoveFingers reports its own state for that finger in the next frame.
        for (bool isHeld : {true, false}) world.input.Report(0, (corners[0] + corners[2]) * 0.5f, isHeld);
    }

    void CheckPlay()
    {
        constexpr double longestStun = 10;
        auto pitch = OfMatch<PitchFacade>().GetSize();
        int holders = 0;
        for (auto* figure : OfMatch<IngameCharactersFacade>().AllCharacters()) {
            // A corner is half a diagonal away from the centre, so a whole diagonal allows for
            // figures that run off beside the pitch.
            ASSERT_LT(glm::length(figure->Position()), glm::length(pitch)) << "the figure has left the pitch";
            ASSERT_LT(LongestTimeLeft(figure->Model().Stuns, OfMatch<MatchSteps>().Now()), longestStun);
            if (!figure->HasBall().Value()) continue;
            ASSERT_TRUE(figure->OwnedBall() && figure->OwnedBall()->HasOwner().Value()) << "the figure holds a ball that is not there";
            // A second holder would raise the count to 2, so at most one figure may have the ball.
            ASSERT_EQ(++holders, 1);
        }
        auto* ball = OfMatch<BallsFacade>().TryGetMainBall();
        if (ball && Rules().IsGameInProgress().Value()) ASSERT_LT(std::abs(ball->Position().z), pitch.y / 2 + 1) << "it has left";
    }

    struct Finger {
        Vector2 place{0};
        bool isHeld = false;
    };
    std::array<Finger, 3> fingers;
    // Without shuffling the seed is 1 and the sequence is the same in each run. With it, the seed
    // is that of the test run, which changes with each repetition.
    Engine::Random chance{GTEST_FLAG_GET(shuffle) ? static_cast<std::uint64_t>(testing::UnitTest::GetInstance()->random_seed()) : 1};
};

TEST_F(RandomFingersTest, BreakNoMatch)
{
    constexpr int longest = 60 * 200;  // frames
    for (int match = 0; match < 2; ++match) {
        SCOPED_TRACE(match);
        BeginMatch();
        int frames = 0;
        for (; !Rules().IsGameFinished().Value() && frames < longest; ++frames) {
            MoveFingers();
            HelpAlong();
            Step();
            // An ASSERT inside CheckPlay only leaves that method; this wrapper makes the failure
            // end the test as well.
            ASSERT_NO_FATAL_FAILURE(CheckPlay());
            // Answers for the player at any time, whether or not an offer is open, so a match does
            // not hang on an unanswered one. About 3 in 10 answers grant extra time.
            if (chance.Value() < 0.02f) Rules().HandleExtraTimeGrantDecision(chance.Value() < 0.3f);
        }
        ASSERT_LT(frames, longest) << "it does not end";
        Step(chance.Below(0, 200));  // the next match may begin at any time
    }
}

}  // namespace

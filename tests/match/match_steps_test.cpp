/*
 * Checks how MatchSteps turns frames of uneven length into steps of a sixtieth of a second, and in
 * which order its subscribers run within a step. Frame moves the world's clock and then calls
 * Tick, which runs as many steps as are due. The test of the phases calls Run instead, which makes
 * one step without regard to the clock.
 */
#include "match/records/match_steps.h"
#include "tests/support/world.h"

using namespace Tarnwick::Pellaro::Ingame;

namespace {

struct MatchStepsTest : WorldTest {
    MatchSteps steps;
    int count = 0;

    void Count(float) { ++count; }
    void Frame(double seconds)
    {
        Step(1, seconds);
        steps.Tick();
    }
    // Takes frame rates, not lengths. What a frame leaves over carries on to the next one, so the
    // numbers found depend on the frames before.
    std::vector<int> StepsOf(std::vector<double> framesPerSecond)
    {
        std::vector<int> found;
        for (double rate : framesPerSecond) {
            int before = count;
            Frame(1 / rate);
            found.push_back(count - before);
        }
        return found;
    }
};

TEST_F(MatchStepsTest, FollowTheLengthOfEachFrame)
{
    steps.Join(MatchPhase::Rules, {this, &MatchStepsTest::Count});
    EXPECT_EQ(StepsOf({60, 59, 62, 57, 64.5, 60}), (std::vector{1, 1, 1, 1, 1, 1})) << "no screen keeps its rate exactly";
    EXPECT_EQ(StepsOf({30, 29, 31, 60, 20}), (std::vector{2, 2, 2, 1, 3}));
    EXPECT_EQ(StepsOf({120, 120, 120, 120}), (std::vector{0, 1, 0, 1}));
    // A frame at 75 per second is 0.8 of a step long, so five of them make exactly four steps.
    EXPECT_EQ(StepsOf({75, 75, 75, 75, 75}), (std::vector{1, 1, 0, 1, 1}));
    // Frames take turns between the two rates for ten seconds. However they are rounded, the steps
    // must not drift away from 60 per second by more than 3.
    for (auto [rate, next] : {std::pair{50.0, 50.0}, {144, 144}, {240, 240}, {52, 60}}) {
        double seconds = 0, before = count;
        for (bool isNext = false; seconds < 10; isNext = !isNext) {
            double frame = 1 / (isNext ? next : rate);
            Frame(frame);
            seconds += frame;
        }
        EXPECT_NEAR(count - before, seconds * 60, 3) << rate << " and " << next;
    }
}

TEST_F(MatchStepsTest, DoNotRunWhileNoTimePasses)
{
    steps.Join(MatchPhase::Rules, {this, &MatchStepsTest::Count});
    Frame(1.0 / 120);  // exactly half a step
    float share = steps.NextStepShare();
    int before = count;
    for (int frame = 0; frame < 2; ++frame) {
        Frame(0);
        EXPECT_EQ(count, before);
        EXPECT_EQ(steps.NextStepShare(), share) << "or the picture trembles during a pause";
    }
}

TEST_F(MatchStepsTest, HaveAClockOfTheirOwnThatStandsStillWithTheGame)
{
    double begin = steps.Now();
    // The 60 frames last 60 / 58 = 1.034 seconds, but each runs one step, and the steps' clock
    // counts steps: exactly one second.
    for (int i = 0; i < 60; ++i) Frame(1.0 / 58);
    EXPECT_DOUBLE_EQ(steps.Now(), begin + 1);

    steps.Join(MatchPhase::Ball, [this](float) { world.clock.SetScale(0); });
    // Long enough for six steps. The first of them sets the scale of time to 0, so the other five
    // must not run, nor any in the next frame.
    Frame(0.1);
    Frame(0.1);
    EXPECT_DOUBLE_EQ(steps.Now(), begin + 1 + 1.0 / 60) << "the step that stops the time is the last one";
}

struct Player {
    std::string& played;
    char name;
    Player* leavesWith = nullptr;
    Engine::Subscriptions playing{};

    // Ends its own subscription, and that of another player, from within the call.
    void Play(float)
    {
        played += name;
        if (!leavesWith) return;
        playing.End();
        leavesWith->playing.End();
    }
};

TEST_F(MatchStepsTest, KeepTheOrderOfPhasesWhenSubscribersChange)
{
    std::string played;
    Player views{played, 'V'}, second{played, '2'}, first{played, '1'}, ball{played, 'B'}, late{played, 'L'};
    // The subscription is kept in the player, which is how Play can end it later.
    auto join = [this](MatchPhase phase, Player& player) { steps.Join(phase, {player.playing, &player, &Player::Play}); };
    join(MatchPhase::Views, views);
    join(MatchPhase::Figures, first);
    join(MatchPhase::Figures, second);
    join(MatchPhase::Ball, ball);
    steps.Run();
    // They joined in the order V, 1, 2, B. The phase decides first, and within a phase the order
    // of joining.
    EXPECT_EQ(played, "B12V");

    played.clear();
    first.leavesWith = &second;
    steps.Join(MatchPhase::Ball, [&, isFirst = true](float) mutable {
        // Joins only once, while the Ball phase is running. Goals comes later in the same step, so
        // L already plays in it.
        if (std::exchange(isFirst, false)) join(MatchPhase::Goals, late);
    });
    steps.Run();
    // Player 2 is missing although it was still subscribed when the step began: 1 ended its
    // subscription just before its turn.
    EXPECT_EQ(played, "B1LV");
    played.clear();
    steps.Run();
    EXPECT_EQ(played, "BLV");
}

}  // namespace

/*
 * Plays whole matches and cups and judges them by the text that they print and by the number of
 * errors on the console.
 */
#include "app/cups.h"
#include "app/game.h"
#include "app/matches.h"
#include "engine/log/console.h"

#include <gmock/gmock.h>

namespace {

std::string Play(int seed)
{
    testing::internal::CaptureStdout();
    App::PlayMatches(2, {"Dif_11", "Dif_11"}, seed);
    auto text = testing::internal::GetCapturedStdout();
    // Without that line, find returns npos and the whole text is kept.
    return text.substr(0, text.find("\n2 matches"));  // without how long it took
}

// Whole matches, with everything but pictures.
TEST(Matches, AreTheSameForTheSameSeed)
{
    App::AddWords();
    int errors = Engine::Console::ErrorCount();
    auto matches = Play(1);
    // The repetition in the same process also shows that the first run leaves nothing behind that
    // changes the second.
    EXPECT_EQ(Play(1), matches);
    EXPECT_NE(Play(2), matches);
    EXPECT_EQ(Engine::Console::ErrorCount(), errors);
}

TEST(Matches, OfTheFirstCupsAreWonByBeginners)
{
    App::AddWords();
    int errors = Engine::Console::ErrorCount();
    testing::internal::CaptureStdout();
    App::PlayCups(1, 2, Tarnwick::Pellaro::beginner, 1);
    EXPECT_THAT(testing::internal::GetCapturedStdout(), testing::HasSubstr("cup 1: 100 % of 1 matches won"));
    EXPECT_EQ(Engine::Console::ErrorCount(), errors);
}

}  // namespace

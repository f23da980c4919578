#include "app/career.h"
#include "app/game.h"
#include "engine/log/console.h"

#include <gmock/gmock.h>

namespace {

std::string Play(double days)
{
    testing::internal::CaptureStdout();
    App::PlayCareer(days, 1, Tarnwick::Pellaro::steady, 1);
    return testing::internal::GetCapturedStdout();
}

// From the first start through lessons and cups into the next day, which begins with what was saved.
TEST(Career, ContinuesTheNextDayAndIsReproducible)
{
    App::AddWords();
    int errors = Engine::Console::ErrorCount();
    auto told = Play(1.5), firstDay = Play(1);
    EXPECT_THAT(told, testing::HasSubstr("day 2: "));
    EXPECT_THAT(told, testing::StartsWith(firstDay.substr(0, firstDay.find('\n'))));
    EXPECT_EQ(Engine::Console::ErrorCount(), errors) << told;
}

}  // namespace

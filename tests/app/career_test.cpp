#include "app/career.h"
#include "app/game.h"
#include "engine/log/console.h"

#include <gmock/gmock.h>

namespace {

// From the first start through lessons and cups into the next day, which begins with what was saved.
TEST(Career, GoesOnTheNextDay)
{
    App::AddWords();
    int errors = Engine::Console::ErrorCount();
    testing::internal::CaptureStdout();
    App::PlayCareer(2, {.cups = 1});
    auto told = testing::internal::GetCapturedStdout();
    EXPECT_THAT(told, testing::HasSubstr("day 2: "));
    EXPECT_EQ(Engine::Console::ErrorCount(), errors) << told;
}

}  // namespace

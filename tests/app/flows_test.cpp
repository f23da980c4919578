#include "app/flows.h"
#include "app/game.h"
#include "engine/log/console.h"

#include <gmock/gmock.h>

namespace {

// The flows that come with the game, as developers start them.
TEST(Flows, Pass)
{
    App::AddWords();
    int errors = Engine::Console::ErrorCount();
    App::PlayFlow("FirstGoal", false);
    App::PlayFlow("FirstMatch", true);
    EXPECT_EQ(Engine::Console::ErrorCount(), errors);
    App::PlayFlow("FirstGoal", true);
    EXPECT_GT(Engine::Console::ErrorCount(), errors) << "there is no lesson, so the flow must fail";
}

}  // namespace

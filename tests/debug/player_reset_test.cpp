// The reset of all progress, when the rules refuse it and when they allow it.
#include "backend/backend_model.h"
#include "debug/pages/player/debug_options_player.h"
#include "engine/files/preferences.h"
#include "engine/window/application.h"
#include "tests/support/game_test.h"

using namespace Tarnwick::Pellaro::DebugOptions;

namespace {

struct PlayerResetTest : GameTest {
    void Reset()
    {
        // The result of the search is used without a check for the end, so an option of exactly
        // this name must exist on the page.
        std::ranges::find(page.Options(), "ResetProgressAndQuit", &DebugOption::name)->press();
        Step(10);
    }
    // Both stores must still hold their entry. After a successful reset the test therefore asks
    // that neither does, which is more than !IsSaved().
    bool IsSaved() const { return storage.DataExists("BackendModel") && world.preferences.Get("kept"); }

    DebugOptions_Player page;
};

TEST_F(PlayerResetTest, KeepsEverythingUntilTheBackendAllowsIt)
{
    world.preferences.Set("kept", "yes");
    ASSERT_TRUE(IsSaved());
    Reset();
    // The exchange empties the complaints, so that the same words found after the second attempt
    // must come from that attempt.
    EXPECT_THAT(std::exchange(complaints, {}), testing::Contains(testing::HasSubstr("Failed! Try later...")))
        << "only developers may reset the player";
    backend.AllowDeveloperFunctions();
    // Developer functions are now allowed, so the missing connection alone accounts for the second
    // refusal.
    game.Resolve<Tarnwick::Backend::BackendModel>().HasConnection.SetValue(false);
    Reset();
    EXPECT_THAT(std::exchange(complaints, {}), testing::Contains(testing::HasSubstr("Failed! Try later...")));
    EXPECT_TRUE(IsSaved());
    EXPECT_FALSE(world.application.HasQuit());

    game.Resolve<Tarnwick::Backend::BackendModel>().HasConnection.SetValue(true);
    Reset();
    EXPECT_FALSE(storage.DataExists("BackendModel") || world.preferences.Get("kept"));
    EXPECT_TRUE(world.application.HasQuit());
}

}  // namespace

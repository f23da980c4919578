/*
 * Shows the game's window templates one after another in App::Viewer and taps the buttons found in
 * them, to see whether they hold up outside the running game. Templates that need a binding the
 * viewer lacks must fail with a message that says so.
 */
#include "app/viewer.h"
#include "engine/canvas/controls/button.h"
#include "engine/files/files.h"
#include "tests/app/game_scenes.h"

#include <filesystem>
#include <set>

namespace {

// Without the menu around them, and without the code that tells them what to show.
TEST_F(GameScenesTest, WindowsCanBeTappedInTheViewer)
{
    App::Viewer viewer([this] { Step(); });
    auto& windows = Halvene::Core::GetService<Halvene::UI::UIService>()->Windows();
    // Files that share a stem count as one window, and the set gives a fixed order.
    std::set<std::string> names;
    for (auto& file : std::filesystem::directory_iterator(Engine::Directories::Current().assets / "Windows"))
        names.insert(file.path().stem());
    for (auto& name : names) {
        SCOPED_TRACE(name);
        try {
            viewer.Show("Windows/" + name);
        } catch (const std::exception& error) {
            EXPECT_THAT(error.what(), testing::HasSubstr("nothing is bound"));
            continue;  // it belongs to a match, or to a sample
        }
        Step(40);
        // A tap can destroy buttons further down the list, so the handle is tested before each
        // use.
        for (Engine::Handle button : windows.GetWindow(name)->GetObject().FindAllBelow<Engine::Button>()) {
            if (button) Tap(button->GetObject());
            Step(5);
        }
        // Hiding can change the list of visible windows, so the loop runs over a copy.
        for (auto* open : std::vector(windows.VisibleWindows())) open->HideWithoutTransition().Forget();
        Step(5);
    }
}

TEST_F(GameScenesTest, TheViewerSaysWhichModuleATemplateLacks)
{
    App::Viewer viewer([this] { Step(); });
    EXPECT_THAT([&] { viewer.Show("Match/Play"); }, testing::ThrowsMessage<std::logic_error>(testing::HasSubstr("nothing is bound")));
}

}  // namespace

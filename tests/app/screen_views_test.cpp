// What is reported to analytics when a player looks at everything in the menu.
#include "screens/menu/hud/meta_hud_window.h"
#include "screens/menu/main_menu_window.h"
#include "screens/menu/navigation_bar_window.h"
#include "tests/app/game_scenes.h"

using namespace Tarnwick::Pellaro::UI;

namespace {

struct ScreenViewsTest : GameScenesTest {
    ScreenViewsTest()
    {
        // Sorts the console's lines. Whatever is not plain information is a complaint, and a
        // reported view is cut down to what follows the prefix, such as "TeamWindow)" with its
        // bracket. The prefix includes level 0, so views at another level are not collected.
        Engine::Console::Listen([this](Engine::ConsoleLevel level, std::string_view text) {
            constexpr std::string_view view = "Analytics hears of view_screen (player_level: 0, section: ";
            if (level != Engine::ConsoleLevel::Info) complaints.emplace_back(text);
            else if (text.starts_with(view)) seen.emplace_back(text.substr(view.size()));
        });
    }
    template <class Window> void Visit(const char* button)
    {
        Tap<Window>(button);
        Step(90);
    }
    std::vector<std::string> seen;
};

TEST_F(ScreenViewsTest, AreReportedOnceEach)
{
    App::Game game;
    Start();
    Step(60);
    for (auto* tab : {"Team", "Shop", "Quests", "MainMenu"}) Visit<NavigationBarWindow>((std::string("Bar/Buttons/") + tab).c_str());
    Visit<MainMenuWindow>("Content/Settings");
    Halvene::Core::RequestBack();
    Step(60);
    Visit<MetaHudWindow>("Top/Player");
    // Six visits give seven entries, because the menu reports itself once at the start, before the
    // first tap. Going back from the settings must not report it again.
    EXPECT_THAT(seen, testing::ElementsAre("MainMenuWindow)", "TeamWindow)", "ShopWindow)", "DailyQuestsWindow)", "MainMenuWindow)",
                                           "SettingsWindow)", "PlayerWindow)"));
    game.End([&] { Step(); });
    EXPECT_THAT(complaints, testing::IsEmpty());
}

}  // namespace

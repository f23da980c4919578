/*
 * Checks that sound, notification, vibration and resolution settings survive a restart and that
 * the screen follows the resolution. NextRun ends a run and Start begins the next, so what
 * Describe reports afterwards has been through the storage. Two more tests load settings with a
 * failing subscriber and from damaged data.
 */
#include "engine/window/screen.h"
#include "meta/game/game_installer.h"
#include "tests/support/game_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro::Game;

namespace {

struct GameSettingsTest : GameTest {
    // Lets three frames pass before the settings and the screen are looked at.
    GameFacade& Start()
    {
        auto& started = Begin(Install<GameInstaller>());
        Step(3);
        return started;
    }
    // Names only what is on, in a fixed order, and ends with the quality, so one text compares all
    // settings.
    static std::string Describe(const GameFacade& game)
    {
        std::string on;
        if (game.AreNotificationsOn().Value()) on += "notifications ";
        if (game.IsMusicOn().Value()) on += "music ";
        if (game.IsSfxOn().Value()) on += "sounds ";
        if (game.AreVibrationsOn().Value()) on += "vibrations ";
        return on + Engine::TextOf(game.ResolutionQuality().Value());
    }
};

TEST_F(GameSettingsTest, AreAsThePlayerHasLeftThem)
{
    EXPECT_EQ(Describe(Start()), "music sounds Medium");
    EXPECT_EQ(world.screen.DrawnPixels(), 0.75f);

    // Acts in one run and compares in the next. The changes add up: each expected text builds on
    // the one before.
    auto change = [&](const char* expected, auto act) {
        NextRun();
        act(Start());
        NextRun();
        EXPECT_EQ(Describe(Start()), expected);
    };
    change("sounds Medium", [](GameFacade& game) { game.ToggleMusic(); });
    change("sounds vibrations Medium", [](GameFacade& game) { game.ToggleVibrations(); });  // what was off stays off
    change("sounds vibrations Low", [](GameFacade& game) { game.SetResolutionQuality(GameResolutionQuality::Low); });
    EXPECT_EQ(world.screen.DrawnPixels(), 0.5f);
    change("notifications vibrations High", [](GameFacade& game) {
        game.ToggleNotifications();
        game.ToggleSfx();
        game.SetResolutionQuality(GameResolutionQuality::High);
    });
    EXPECT_EQ(world.screen.DrawnPixels(), 1);
}

TEST_F(GameSettingsTest, AreLoadedWhenASubscriberFails)
{
    GameModel model;
    // The exception comes in the middle of Setup. The settings that are loaded after the music
    // must still arrive.
    model.IsMusicOn.Subscribe([] { throw std::runtime_error("no sound device"); });
    GameSettings stored;
    model.Setup(&stored, stored);
    EXPECT_TRUE(model.IsSfxOn.Value());
    EXPECT_EQ(model.ResolutionQuality.Value(), GameResolutionQuality::Medium);
}

TEST_F(GameSettingsTest, StartAnewWhenTheyWereStoredDamaged)
{
    GameSettings damaged;
    // The value 7 is none of the qualities. The game has to start regardless, drawing all pixels,
    // and accept a new choice.
    damaged._resolutionQuality = static_cast<GameResolutionQuality>(7);
    storage.SaveData(GameModel::SaveKey, damaged);
    auto& game = Start();
    EXPECT_EQ(world.screen.DrawnPixels(), 1);
    game.SetResolutionQuality(GameResolutionQuality::Medium);
    EXPECT_EQ(Describe(game), "music sounds Medium");
}

}  // namespace

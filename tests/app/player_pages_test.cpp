// The developers' pages that change what the player has, in the whole game.
#include "debug/pages/debug_options_facade.h"
#include "debug/pages/player/player_page.h"
#include "engine/window/application.h"
#include "meta/characters/cards/characters_facade.h"
#include "meta/economy/inventory/inventory_facade.h"
#include "meta/outfits/outfits_facade.h"
#include "screens/league/league_summary_window.h"
#include "screens/popup_queue/level_up_window.h"
#include "tests/app/game_scenes.h"

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::DebugOptions;

namespace {

struct PlayerPagesTest : GameScenesTest {
    PlayerPagesTest() { Start(); }
    // Members are destroyed after this body, so the game can still step while it ends. `game` must
    // hold a value here: a test that resets it has to build another one, as
    // ResetThePlayersProgress does.
    ~PlayerPagesTest() override
    {
        game->End([&] { Step(); });
    }
    // Asks for the pages anew at each call, so it still works after the framework has restarted. A
    // name that matches nothing throws and fails the test. It hides the template Find of
    // GameScenesTest, which therefore needs its class name in front.
    const DebugOption& Find(const std::string& category, const std::string& name)
    {
        for (auto* page : world.scenes.Find("Base")->GetContainer().Resolve<DebugOptionsFacade>().PagesNow())
            for (auto& option : page->Options())
                if (page->Category() == category && option.name == name) return option;
        throw std::runtime_error("there is no option " + name);
    }
    void Press(const std::string& category, const std::string& name)
    {
        Find(category, name).press();
        Step(10);
    }
    std::string Read(const std::string& category, const std::string& name) { return std::get<std::string>(Find(category, name).read()); }

    // Optional, so that a test can destroy the game and build a second one within the same
    // fixture.
    std::optional<App::Game> game{std::in_place};
};

TEST_F(PlayerPagesTest, ChangeThePlayersState)
{
    auto& items = OfPlayer<Inventory::InventoryFacade>().AllItems();
    EXPECT_EQ(Read("Inventory", "CurrentItemId"), items.begin()->first);
    // From the first item the choice wraps round to the last, and NextItem below wraps it back to
    // the first.
    Press("Inventory", "PreviousItem");
    EXPECT_EQ(Read("Inventory", "CurrentItemId"), items.rbegin()->first);
    Find("Inventory", "AmountToChange").write(77);
    Press("Inventory", "SetQuantity");
    EXPECT_EQ(items.rbegin()->second.Amount(), 77);
    Press("Inventory", "NextItem");
    EXPECT_EQ(Read("Inventory", "CurrentItemId"), items.begin()->first);

    auto& characters = OfPlayer<Characters::CharactersFacade>();
    auto cards = characters.AllCharacterItems().size();
    // Without any card this is -1, so the first card created is expected to get id 0; if the last
    // id is 6, the new one must be 7.
    int last = cards ? characters.AllCharacterItems().rbegin()->first : -1;
    Press("Characters", "CreateCharacterItem");
    EXPECT_EQ(characters.AllCharacterItems().rbegin()->first, last + 1);
    Press("Characters", "UnlockAllCharacters");
    Step(100);
    // One card was created above, and each entry of the catalogue adds one: 2 cards at the start
    // and a catalogue of 10 give 2 + 1 + 10 = 13.
    EXPECT_EQ(characters.AllCharacterItems().size(), cards + 1 + characters.CharacterDataCatalog().size());

    Press("Outfits", "Previous");
    Press("Outfits", "SetUnlocked");
    EXPECT_TRUE(std::get<bool>(Find("Outfits", "IsUnlocked").read()));
    Press("Talents", "UnlockAllSkillsAndPerks");
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(PlayerPagesTest, PreviewsGiveNothing)
{
    auto& coins = OfPlayer<Inventory::InventoryFacade>().TryGetInventoryItem("SoftCurrency")->Quantity();
    int before = coins.VisualQty().Value();
    Press("Player", "ShowLevelUp");
    StepUntil([&] { return IsVisible<UI::LevelUpWindow>(); });
    GameScenesTest::Find<UI::LevelUpWindow>()->Hide().Forget();
    StepUntil([&] { return !IsVisible<UI::LevelUpWindow>() && !coins.HasAnyLock(); });
    Press("League", "ShowLeagueResult");
    StepUntil([&] { return IsVisible<UI::LeagueSummaryWindow>(); });
    EXPECT_EQ(coins.QtyValue(), before);
}  // the game ends while the second one is open

TEST_F(PlayerPagesTest, ShowThePopupsOfTheMenu)
{
    auto current = [this] { return Read("Task scheduler", "CurrentTask"); };
    StepUntil([&] { return current().empty(); });
    // Nothing waits for a window to close between the presses, so the requests queue up: the first
    // rewards are still current afterwards, the unlocked feature follows, and in the end the queue
    // is empty.
    for (auto* button : {"TestFlyingRewards", "ShowTalentsUnlockWindow", "TestFlyingRewards"}) Press("Menu UI", button);
    EXPECT_EQ(current(), "Match reward results, count: 4");
    Press("Task scheduler", "LogScheduledTasks");
    StepUntil([&] { return current() == "Feature unlock"; });
    StepUntil([&] { return current().empty(); });
    for (auto* button : {"ShowAfterOneMinute", "StartRewardedVideo"}) Press("Notifications", button);
    EXPECT_THAT(complaints, testing::IsEmpty());
}

// Whatever they show, both when the framework restarts and at the end.
TEST_F(PlayerPagesTest, EndWithTheGame)
{
    for (auto& [category, name] :
         {std::pair("Player", "ShowLevelUp"), {"League", "ShowLeagueResult"}, {"Rewards", "Provide"}, {"Menu UI", "TestFlyingRewards"}}) {
        SCOPED_TRACE(name);
        Press(category, name);
        Step(60);
        auto stopped = Halvene::Core::Deinitialize();
        StepUntil([&] { return stopped.IsCompleted(); });
        Halvene::Core::Initialize().Forget();
        Start();
        // Nobody closes this one. The next round opens its own preview after it, and after the
        // last round the destructor ends the game with the preview still pending or open.
        Press(category, name);
    }
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(PlayerPagesTest, ResetThePlayersProgress)
{
    Find("Inventory", "AmountToChange").write(77'777);
    Press("Inventory", "SetQuantity");
    auto item = Read("Inventory", "CurrentItemId");
    Press("Player", "ResetProgressAndQuit");
    EXPECT_TRUE(world.application.HasQuit());
    game->End([&] { Step(); });
    game.reset();

    Halvene::Privacy::GrantEverything();
    Tutorial::SkipTutorials();
    Halvene::Config::ConfigTools::ResetConfigCache();
    game.emplace();
    Start();
    EXPECT_NE(OfPlayer<Inventory::InventoryFacade>().TryGetInventoryItem(item)->Amount(), 77'777);
    EXPECT_THAT(complaints, testing::IsEmpty());
}

}  // namespace

/*
 * Taps at random through the menu of an advanced player while rewards, league results, resizes and
 * back requests come in between. One random source drives all choices, so its seed decides the
 * whole run. After 150 turns LeavePopups returns to a quiet main menu. The checks then look for
 * what a broken flow leaves behind: an open popup, a locked UI, an unfinished task or an amount on
 * display that differs from the real one.
 */
#include "engine/canvas/controls/button.h"
#include "engine/values/random.h"
#include "engine/window/screen.h"
#include "meta/league/league_facade.h"
#include "screens/menu/navigation_bar_window.h"
#include "screens/popup_queue/task_scheduler_facade.h"
#include "tests/screens/characters/card_screens_test.h"
#include "tests/support/winnings.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using BackendModel::Rewards::RewardId;
using Halvene::UI::ModalWindow;

namespace {

// A rich player's finger taps whatever the menu shows, while rewards arrive and leagues end. Run other sequences with
//     --gtest_filter='RandomTaps*' --gtest_shuffle --gtest_repeat=100
struct RandomTapsTest : CardScreensTest {
    RandomTapsTest()
    {
        Change([](UserData& player) {
            player.PlayerUserData->Level = 12;
            player.TournamentUserData->PlayedTournamentsCount = 9;
            player.TournamentUserData->CurrentTournamentId = "tournament_3";
        });
        neighbours.completedTutorials.insert(Tutorial::TutorialId::LastTutorial);
        for (auto* item : {"SoftCurrency", "HardCurrency", "KeyCommon", "KeyRare", "SkillTokens", "TrainingBookGk", "TrainingBookDef"})
            Have(item, 50'000);
        std::vector<Row> cards;
        // Eight characters in turn, each third card rare, levels 0 to 4: place 0 is a rare ch_01
        // of level 0, place 7 a common ch_08 of level 2.
        for (int place = 0; place < 40; ++place)
            cards.push_back({.CharacterId = fmt::format("ch_0{}", 1 + place % 8),
                             .Rarity = place % 3 ? RarityType::Common : RarityType::Rare,
                             .Level = place % 5});
        HaveCards(std::move(cards));
    }

    // The upper bound is excluded, so any entry can be drawn; the list must not be empty.
    template <class T> const T& AnyOf(const std::vector<T>& many)
    {
        return many[static_cast<std::size_t>(chance.Below(0, static_cast<int>(many.size())))];
    }
    // Of the visible buttons only those in enabled windows, so most taps go to what a player could reach.
    std::vector<Engine::Button*> VisibleButtons()
    {
        std::vector<Engine::Button*> buttons;
        for (auto* window : windows.GetWindows())
            if (window->IsVisible() && window->IsEnabled())
                for (auto* button : window->GetObject().FindAllBelow<Engine::Button>()) buttons.push_back(button);
        return buttons;
    }
    void TapSomewhere()
    {
        auto buttons = VisibleButtons();
        // One tap in five goes to any point of the screen, as does each one when there is no
        // button to choose.
        if (buttons.empty() || chance.Value() < 0.2f) {
            auto place = Engine::Screen::Current().Size() * Engine::Vector2(chance.Value(), chance.Value());
            // Pressed for one to three frames, perhaps dragged, and then released, so the finger
            // is up again before the next tap.
            world.input.Report(0, place, true);
            Step(chance.Below(1, 4));
            if (chance.Value() < 0.3f) place.y += 200;  // to scroll
            world.input.Report(0, place, true);
            Step();
            world.input.Report(0, place, false);
            Step();
        } else Tap(*AnyOf(buttons)->GetTransform().Rect());
    }
    void LetSomethingHappen()
    {
        // Draws 0 to 4; the 4 falls to the default and goes on below to the end of a league.
        switch (chance.Below(0, 5)) {
        case 0:
            return Halvene::Core::RequestBack();
        case 1:
            // The rewards are won but not shown here, so the display has to catch up by other
            // means.
            return void(WinRewards(*this, {{RewardId::Exp, 150, {}, {}}, {RewardId::CurrencySc, 10, {}, {}}}));
        case 2:
            return world.screen.Resize({chance.Between(400, 1000), 1100});
        case 3:  // a late delivery from the shop
            return Get<Rewards::RewardsFacade>()
                .ProvideRewardsWithView(WinRewards(*this, {{RewardId::CurrencySc, 40, {}, {}}}), "shop", Rewards::AccrualType::Bought)
                .Forget();
        default:
            break;
        }
        auto won = WinRewards(*this, {{RewardId::CurrencySc, 40, {}, {}}});
        League::LeagueResultData result{.LeaguId = "league_0", .Place = 4, .ResultAllRewards = std::make_shared<decltype(won)>(won)};
        result.PromotionToNextLeague = chance.Value() < 0.5f;
        Get<League::LeagueFacade>().Take(League::LeagueStatusData{.CurrentLeaguId = "league_1"}, std::move(result));
    }

    // The first visible and enabled popup in the order of the windows, or null if there is none.
    ModalWindow* UpperPopup()
    {
        for (auto* window : windows.GetWindows())
            if (auto* popup = dynamic_cast<ModalWindow*>(window); popup && popup->IsVisible() && popup->IsEnabled()) return popup;
        return nullptr;
    }
    // Closes all popups that still come, most of which wait for the main menu.
    void LeavePopups()
    {
        // Popups may follow one another with a pause, so the menu must be found quiet five times,
        // 30 frames apart, since the last one. The limit of 600 tries lets a popup that cannot be
        // closed fail the test instead of hanging it.
        for (int quiet = 0, tries = 0; quiet < 5 && tries < 600; ++tries) {
            if (auto* popup = UpperPopup()) {
                quiet = 0;
                auto buttons = popup->GetObject().FindAllBelow<Engine::Button>();
                if (!buttons.empty()) Tap(*AnyOf(buttons)->GetTransform().Rect());
            } else if (ui.FindWindow<UI::NavigationBarWindow>()->GetCurrentType() != UI::MainScreenType::MainMenu) {
                Tap(Part<UI::NavigationBarWindow>("Bar/Buttons/MainMenu"));
            } else ++quiet;
            Step(30);
        }
    }

    // The seed is 1 in a plain run. With shuffling it is the one GoogleTest prints, which changes
    // with each repeat and can be given again to replay a run.
    Engine::Random chance{GTEST_FLAG_GET(shuffle) ? static_cast<std::uint64_t>(testing::UnitTest::GetInstance()->random_seed()) : 1};
};

TEST_F(RandomTapsTest, LeaveTheMenuUsable)
{
    for (int tap = 0; tap < 150; ++tap) {
        if (chance.Value() < 0.1f) LetSomethingHappen();
        else TapSomewhere();
        // Three pauses in four are short, up to 11 frames, so taps often meet windows that are
        // still moving.
        Step(chance.Value() < 0.75f ? chance.Below(0, 12) : chance.Below(0, 90));
    }
    LeavePopups();
    std::erase_if(complaints, [](auto& text) { return text.starts_with("There is no rewards with id"); });  // too old to be doubled

    // The message is evaluated only when the check fails, so the null of a good run is not
    // followed. The same holds for the waiting task.
    EXPECT_EQ(UpperPopup(), nullptr) << UpperPopup()->Key();
    EXPECT_THAT(ui.LockUiSilentKeys(), testing::IsEmpty());
    auto* waiting = Get<TaskScheduler::TaskSchedulerFacade>().CurrentTask().Value();
    EXPECT_EQ(waiting, nullptr) << waiting->TaskToString();
    for (auto* item : {"SoftCurrency", "HardCurrency", "SkillTokens"}) {
        auto& amount = Get<Inventory::InventoryFacade>().TryGetInventoryItem(item)->Quantity();
        // The amount on display may lag behind while rewards are shown; by now both must agree.
        EXPECT_EQ(amount.VisualQty().Value(), amount.QtyValue()) << item;
    }
}

}  // namespace

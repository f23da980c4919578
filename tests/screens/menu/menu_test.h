// The menu of a new player, as in the real game. Tests tap through its windows.
#pragma once
#include "match_ai/words.h"
#include "meta/game/balancing/balancing_installer.h"
#include "meta/game/data/data_installer.h"
#include "meta/game/game_installer.h"
#include "meta/game/time/time_installer.h"
#include "meta/league/pre_init_league_facade.h"
#include "screens/common/main_screen_window.h"
#include "screens/common/popups/tooltips_window.h"
#include "screens/popup_queue/rate_us/rate_us_facade.h"
#include "screens/tutorials/tutorial_model.h"
#include "tests/support/screen_test.h"
#include "toolkit/audio/audio_installer.h"

// Stands in for a tab's screen that the menu may not have yet.
template <Tarnwick::Pellaro::UI::MainScreenType type> struct TabScreen final : Tarnwick::Pellaro::UI::MainScreenWindow {
    Tarnwick::Pellaro::UI::MainScreenType Type() const override { return type; }
    FIELDS_OF(MainScreenWindow, TabScreen)
};

struct MenuTest : ScreenTest {
    // `tables` replaces rows of balancing tables, `now` sets the time; without `hasLearned`, the player still has all lessons to do.
    explicit MenuTest(const std::string& tables = "", std::optional<Engine::Ticks> now = {}, bool hasLearned = true,
                      void (*addServices)(Halvene::ServiceClasses&) = &AddWindows)
        : ScreenTest(addServices)
    {
        using namespace Tarnwick::Pellaro;
        game.Resolve<Tarnwick::Backend::BackendModel>().TitleData["ConfigDiff"] = tables;
        if (now) Player().PlayerUserData->LoginTicks = *now;
        AddMatchAiWords();
        Install<TimeInstaller>();
        Install<BalancingInstaller>();
        Install<DataInstaller>();
        Install<League::PreInitLeagueFacadeInstaller>();
        Install<Game::GameInstaller>();
        Install<Tarnwick::AudioInstaller>();
        Begin();
        if (hasLearned) Learn();
        Wait(world.scenes.Load("Meta"));
        Open();
    }
    ~MenuTest() override  // ends as the game does, whatever is open
    {
        world.scenes.Clear(&Halvene::Core::Scene());
        Step();
    }
    void Learn()  // the player has also rated the game, and so is not asked to
    {
        using namespace Tarnwick::Pellaro::Tutorial;
        TutorialModel lessons;
        for (auto& lesson : EnumeratorsOf(TutorialId{})) lessons.CompletionInfos.push_back({static_cast<TutorialId>(lesson.number), -1});
        storage.SaveData(TutorialModel::SaveKey, lessons);
        Tarnwick::RateUs::RateUsModel opinion;
        opinion.WasRateUsAccepted = true;
        storage.SaveData(Tarnwick::RateUs::RateUsModel::SaveKey, opinion);
    }
    void Open()
    {
        Wait(world.scenes.Load("Menu"));
        Settle();
    }
    template <class T> T& Get() { return world.scenes.Find("Menu")->GetContainer().Resolve<T>(); }

    void Have(const std::string& itemId, int amount)
    {
        Change([&](UserData& player) {
            auto& items = player.InventoryUserData->ItemsData;
            std::erase_if(items, [&](auto& item) { return item.Id == itemId; });
            items.push_back({itemId, amount});
        });
    }
    template <class Window> Engine::Component& Part(const char* path)
    {
        return *ui.FindWindow<Window>()->GetObject().FindChild(path)->GetTransform().Rect();
    }
    template <class Window> std::string TextOf(const char* path)
    {
        return Part<Window>(path).GetObject().template Find<Halvene::UI::Label>()->Shown();
    }
    std::string Notice()
    {
        return ui.FindWindow<Tarnwick::Pellaro::UI::TooltipsWindow>()->GetObject().FindBelow<Halvene::UI::Label>()->Shown();
    }
    template <class Window> Window& Add()  // as if it belonged to the menu
    {
        auto& object = world.scenes.Find("Menu")->AddInactive("Window");
        Engine::RectTransform::Of(object);
        auto& window = object.Add<Window>();
        object.Inject(world.scenes.Find("Menu")->GetContainer());
        Halvene::Core::GetService<Halvene::UI::UIService>()->RegisterWindow(window);
        return window;
    }
    void Back()
    {
        Halvene::Core::RequestBack();
        Settle();
    }
};

// The base for tests of screens: a game whose windows are shown and tapped as on a device.
//
//     struct ShopTest : ScreenTest {
//         ShopTest() { Install<ShopInstaller>(); Begin(); }
//         ShopWindow& shop = *ui.ShowWindow<ShopWindow>();
//     };
#pragma once
#include "engine/canvas/rect_transform.h"
#include "engine/window/input.h"
#include "engine/words.h"
#include "match/flow/words.h"
#include "match/show/words.h"
#include "match/words.h"
#include "meta/words.h"
#include "presentation/localization/localization_service.h"
#include "presentation/words.h"
#include "screens/common/ui_facade.h"
#include "screens/words.h"
#include "tests/support/game_test.h"
#include "toolkit/words.h"

// Gives the base two functions, one that adds the words and services and one that binds the
// windows' facade, and then looks up both. Touches go to the world's input as finger 0, and Press
// and Release each step a frame so that the game reacts before the test goes on.
struct ScreenTest : GameTest {
    explicit ScreenTest(void (*addServices)(Halvene::ServiceClasses&) = &AddWindows) : GameTest({addServices, &BindScreens}) {}
    // A test fails here if complaints were collected during it, even when its own checks passed.
    ~ScreenTest() override { EXPECT_THAT(complaints, testing::IsEmpty()); }

    // Puts a finger on the middle of a component.
    void Press(const Engine::Component& touched) { Report(touched, true); }
    void Release(const Engine::Component& touched) { Report(touched, false); }
    // Unlike Release, this steps no frame, so the caller has to step before the game can react.
    void Lift() { world.input.Report(0, world.input.Primary().position, false); }  // wherever it is
    void Tap(const Engine::Component& touched)
    {
        Press(touched);
        Release(touched);
    }
    // Steps until all windows have finished opening and closing.
    void Settle()
    {
        // At least 30 frames pass before the queue is looked at, so that windows just asked for
        // can get into it.
        do Step(30);
        while (!windows.queue.IsIdle());
    }

    Tarnwick::Pellaro::UI::UiFacade& ui = Get<Tarnwick::Pellaro::UI::UiFacade>();
    // A test that passes its own addServices must have UIService added there too, because this
    // asks for it.
    Halvene::UI::Hierarchy& windows = Halvene::Core::GetService<Halvene::UI::UIService>()->Windows();

protected:
    static void AddWindows(Halvene::ServiceClasses& services)
    {
        // The words are added once per process, but the services below are added for each test.
        static std::once_flag wordsAreKnown;
        std::call_once(wordsAreKnown, [] {
            Engine::AddEngineWords();
            Tarnwick::AddToolkitWords();
            Halvene::AddPresentationWords();
            Tarnwick::Pellaro::AddMetaWords();
            Tarnwick::Pellaro::AddMatchWords();
            Tarnwick::Pellaro::AddMatchFlowWords();
            Tarnwick::Pellaro::AddMatchShowWords();
            Tarnwick::Pellaro::AddScreensWords();
            Engine::ReadLook();
        });
        services.Add<Halvene::UI::UIService, Halvene::UI::IUIService>();
        services.Add<Halvene::Localization::LocalizationService, Halvene::Localization::ILocalizationService>();
    }

private:
    static void BindScreens(Engine::Container& base)
    {
        using namespace Tarnwick;
        // The facade needs no bindings of its own, hence the empty function. Modules that ask for
        // the two interfaces get real windows.
        base.BindModule<Pellaro::UI::UiFacade>([](Engine::Container&) {}).As<IScreens, IInputScreens>();
    }
    void Report(const Engine::Component& touched, bool isHeld)
    {
        auto corners = touched.GetTransform().Rect()->WorldCorners();
        // Corners 0 and 2 lie opposite each other, so half their sum is the middle: (100, 50) and
        // (300, 150) give (200, 100).
        world.input.Report(0, (corners[0] + corners[2]) * 0.5f, isHeld);
        Step();
    }
};

// The base for tests of views that show cards and rewards: a player's belongings, and a canvas.
#pragma once
#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"
#include "tests/support/player_modules.h"
#include "tests/support/screen_test.h"

// Members are initialised before the constructor's body runs, so the canvas and the pools already
// exist when the player is installed.
struct RewardTest : ScreenTest {
    RewardTest()
    {
        InstallPlayer(*this);
        canvas.SetActive(true);
    }
    template <class Kind> Kind& Add(const char* path)
    {
        // Places the copy below the canvas and passes the scene's container along with it.
        auto& added = Engine::Instantiate(world.templates.Get(path), &canvas, &scene->GetContainer());
        added.SetActive(true);
        // The template's root must carry a Kind, since the result of the search is dereferenced
        // unchecked.
        return *added.Find<Kind>();
    }
    static std::string TextOf(const Engine::Component& view, const char* path)
    {
        return view.GetObject().FindChild(path)->Find<Halvene::UI::Label>()->Shown();
    }

    Engine::Object& canvas = Engine::Instantiate(world.templates.Get("Widgets/Canvas"));
    Tarnwick::ViewPoolFacade& pools = Get<Tarnwick::ViewPoolFacade>();
};

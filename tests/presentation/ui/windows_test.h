// Windows of all kinds on a canvas of their own, and a record of what happens to them.
#pragma once
#include "engine/canvas/canvas.h"
#include "presentation/ui/hierarchy/transform_hierarchy.h"
#include "presentation/ui/hud_window.h"
#include "presentation/ui/modal_window.h"
#include "presentation/ui/standard_window.h"
#include "tests/support/module_test.h"

struct WindowsTest : ModuleTest {
    WindowsTest()
    {
        // The service has to be registered before the framework is built from this collection.
        services.Add<Halvene::UpdateHostService, Halvene::IUpdateHostService>();
        framework.emplace(services);
        Wait(Halvene::Core::Initialize());
    }
    ~WindowsTest() override { hierarchy.RemoveAll(); }

    template <class Kind> Kind& Add(std::string key)
    {
        // The object stays inactive while the window gets its key and its place in the hierarchy;
        // it is initialized last.
        auto& window = scene.AddInactive(key).Add<Kind>();
        SetField(window, "key", std::move(key));
        hierarchy.AddWindow(window, 5, false);
        window.TryInitialize();
        return window;
    }

    // Must stay above the hierarchy: members are initialized in the order of their declaration,
    // and the hierarchy takes this canvas.
    Engine::Object& canvas = world.scenes.Lasting().Add("Windows");
    Halvene::UI::TransformHierarchy hierarchy{canvas.Add<Engine::Canvas>(), canvas};
};

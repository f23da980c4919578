// A hierarchy to add windows of any kind to.
#pragma once
#include "presentation/ui/hierarchy/transform_hierarchy.h"
#include "presentation/ui/hud_window.h"
#include "presentation/ui/modal_window.h"
#include "presentation/ui/standard_window.h"
#include "tests/support/module_test.h"

struct HierarchyTest : ModuleTest {
    HierarchyTest()
    {
        services.Add<Halvene::UpdateHostService, Halvene::IUpdateHostService>();
        framework.emplace(services);
        Wait(Halvene::Core::Initialize());
    }
    // Runs while the hierarchy and the base class's framework still exist.
    ~HierarchyTest() override { hierarchy.RemoveAll(); }

    template <class Kind> Kind& Add(std::string key)
    {
        // The key is set before AddWindow and TryInitialize, so that both already meet the window
        // under it.
        auto& window = scene.AddInactive(key).Add<Kind>();
        SetField(window, "key", std::move(key));
        hierarchy.AddWindow(window);
        window.TryInitialize();
        return window;
    }

    // Declared before hierarchy, which is built from it and is destroyed first.
    Halvene::UI::UIConfigNode settings;
    Halvene::UI::TransformHierarchy hierarchy{world.scenes.Lasting().Add("UI"), nullptr, settings};
};

// A canvas to put things on, in a window of 1000x2000.
#pragma once
#include "engine/canvas/canvas.h"
#include "engine/objects/scene.h"
#include "engine/window/input.h"
#include "engine/window/screen.h"
#include "tests/support/world.h"

struct CanvasTest : WorldTest {
    CanvasTest()
    {
        world.screen.Resize({1000, 2000});
        root.Add<Engine::Canvas>();
    }
    Engine::RectTransform& AddRect(Engine::Object& parent, Engine::Vector2 size = Engine::Vector2(100))
    {
        auto& rect = Engine::RectTransform::Of(parent.AddChild("rect"));
        rect.SetSize(size);
        return rect;
    }
    // Reports the pointer and lets the game see it.
    void Touch(Engine::Vector2 position, bool isHeld)
    {
        world.input.Report(0, position, isHeld);
        Step();
    }
    void Tap(Engine::Vector2 position)
    {
        Touch(position, true);
        Touch(position, false);
    }

    Engine::Scene scene{"Test"};
    Engine::Object& root = scene.Add("canvas");
};

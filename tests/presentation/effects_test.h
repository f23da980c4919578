// Creates effects from templates, on a canvas of 1000 x 2000 units.
#pragma once
#include "engine/canvas/canvas.h"
#include "engine/canvas/canvas_group.h"
#include "engine/templates/instantiate.h"
#include "engine/templates/object_reader.h"
#include "engine/window/screen.h"
#include "engine/words.h"
#include "presentation/effects/effect.h"
#include "presentation/words.h"
#include "tests/support/world.h"

struct EffectsTest : WorldTest {
    EffectsTest()
    {
        Engine::AddEngineWords();
        Halvene::AddPresentationWords();
        world.screen.Resize({1000, 2000});
        canvas.Add<Engine::Canvas>();
        Step(1, 0);
    }
    // The template lives in a scene of its own that ends with this call. The test gets an active
    // copy below the canvas, which lasts as long as the fixture's scene.
    Engine::Object& Make(std::string_view yaml)
    {
        auto document = Engine::ParseYaml(yaml, "test.yaml");
        Engine::Scene templates{"Templates", Engine::Opening::Later};
        Engine::ObjectReader reader("test.yaml", templates);
        auto& original = reader.AddObject(document);
        // Comes after all objects are added, so that a field can name one further down.
        reader.ReadFields();
        auto& copy = Engine::Instantiate(original, &canvas);
        copy.SetActive(true);
        return copy;
    }
    // The object must have a CanvasGroup.
    static float Alpha(const Engine::Object& object) { return object.Find<Engine::CanvasGroup>()->Alpha(); }

    Engine::Scene scene{"Test"};
    // Created in the scene above, so it has to be declared after it.
    Engine::Object& canvas = scene.Add("canvas");
};

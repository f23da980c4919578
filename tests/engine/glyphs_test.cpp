#include "engine/canvas/canvas.h"
#include "engine/canvas/canvases.h"
#include "engine/canvas/graphics/text.h"
#include "engine/graphics/device/draw_state.h"
#include "engine/graphics/device/render_target.h"
#include "engine/graphics/glyphs.h"
#include "engine/objects/scene.h"
#include "engine/text/fonts.h"
#include "engine/text/shaped_text.h"
#include "tests/support/drawing.h"
#include "tests/support/set_field.h"

using namespace Engine;

namespace {

struct GlyphsTest : DrawingTest {
    auto Draw()
    {
        Step();
        RenderTarget target(64, 64);
        target.Bind();
        Clear({0, 0, 0, 1});
        world.canvases.Draw();
        return target.Read().pixels;
    }
    GlyphAtlas& atlas = Glyphs::Current().Atlas();
};

TEST_F(GlyphsTest, ShowNothingOfThoseOfEarlierScenes)
{
    Scene scene("Test");
    auto& root = scene.Add("canvas");
    root.Add<Canvas>();
    auto& text = root.AddChild("text").Add<Text>();
    text.SetText("f.");
    text.GetRect().SetAnchoredPosition({0.4f, 0.4f});  // between pixels, where neighbours in the atlas could be mixed in
    auto before = Draw();

    auto& font = Fonts::Installed().Default();
    auto letter = Shape(PlainText("M", {}), font, font).paragraphs[0].runs[0].glyphs[0].glyph;
    for (int times = 0; times < 2; ++times) {  // only the second time is it in the place that the text will take
        for (int size = 100; size < 160; ++size) atlas.Find(font, letter, size, size / 5);
        Draw();
        atlas.Renew();
    }
    EXPECT_TRUE(Draw() == before);
}

TEST_F(GlyphsTest, StayRightWhenAnotherCanvasNeedsTheirRoom)
{
    Scene scene("Test");
    auto add = [&](const char* name) -> Text& {
        auto& root = scene.Add(name);
        root.Add<Canvas>();
        return root.AddChild("text").Add<Text>();
    };
    add("short").SetText("Hi");
    auto before = Draw();
    auto& large = add("long");
    large.GetTransform().SetLocalPosition({9999, 0, 0});
    large.SetText("ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz");
    SetField(large, "size", 400.0f);
    EXPECT_TRUE(Draw() == before);
}

TEST_F(GlyphsTest, OfEarlierScenesDoNotMakeTheirPictureGrow)
{
    auto& font = Fonts::Installed().Default();
    int first = atlas.Height(), size = 140;
    std::uint32_t fill = 0;  // so many glyphs fill the picture at first
    while (atlas.Height() == first && fill < 1000) atlas.Find(font, ++fill, size);
    int height = atlas.Height();
    for (auto percent : {125u, 70u, 125u}) {
        atlas.Renew();
        ++size;
        for (std::uint32_t glyph = 1; glyph < fill * percent / 100; ++glyph) atlas.Find(font, glyph, size);
    }
    EXPECT_EQ(atlas.Height(), height);
}

}  // namespace

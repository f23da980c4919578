/*
 * Checks that letters come out of the shared glyph atlas unchanged, sharp and without needless
 * work. Texts are composed on canvases, which look up their glyphs in the atlas and add those that
 * are not there; the tests then compare pictures, the height of the atlas or the list of
 * additions. Renew marks the change between scenes, after which room can be used again. The order
 * of filling, drawing and renewing matters, since it decides where a glyph lands.
 */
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
    // Makes the screen as large as the target, lets one frame pass and returns the pixels row by
    // row. As each call is a frame, calling it twice shows a text that has stood still.
    auto Draw(int size = 64)
    {
        world.screen.Resize(Vector2(static_cast<float>(size)));
        Step();
        RenderTarget target(size, size);
        target.Bind();
        Clear({0, 0, 0, 1});
        world.canvases.Draw();
        return target.Read().pixels;
    }
    GlyphAtlas& atlas = Glyphs::Current().Atlas();
};

TEST_F(GlyphsTest, ShowNoTraceOfEarlierScenes)
{
    Scene scene("Test");
    auto& root = scene.Add("canvas");
    root.Add<Canvas>();
    auto& text = root.AddChild("text").Add<Text>();
    text.SetText("f.");
    text.GetRect().SetAnchoredPosition({0.4f, 0.4f});  // between pixels, where neighbours in the atlas could be mixed in
    auto before = Draw();

    auto& font = Fonts::Installed().Default();
    // The atlas is asked by glyph number, not by character, so the letter is shaped first to learn
    // its number.
    auto letter = Shape(PlainText("M", {}), font, font).paragraphs[0].runs[0].glyphs[0].glyph;
    for (int times = 0; times < 2; ++times) {  // only the second time is it in the place that the text will take
        // Fills the atlas with large letters, whose remains would show up around the small text if
        // its place were not cleared.
        for (int size = 100; size < 160; ++size) atlas.Find(font, letter, size, size / 5);
        Draw();
        atlas.Renew();
    }
    EXPECT_TRUE(Draw() == before);
}

TEST_F(GlyphsTest, StayIntactWhenAnotherCanvasFillsTheAtlas)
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
    // Far outside the picture, so that this text can change the result only through the atlas.
    large.GetTransform().SetLocalPosition({9999, 0, 0});
    large.SetText("ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz");
    // So large that the atlas has to make room while the short text already refers to its own
    // glyphs there.
    SetField(large, "size", 400.0f);
    EXPECT_TRUE(Draw() == before);
}

TEST_F(GlyphsTest, OfEarlierScenesDoNotEnlargeTheAtlas)
{
    auto& font = Fonts::Installed().Default();
    int first = atlas.Height(), size = 140;
    std::uint32_t fill = 0;  // so many glyphs fill the picture at first
    while (atlas.Height() == first && fill < 1000) atlas.Find(font, ++fill, size);
    // The height after growing once, which has to be enough for all later rounds.
    int height = atlas.Height();
    // If the atlas first grew at 200 glyphs, the rounds ask for 249, 139 and 249. They fit only if
    // earlier rounds give their room back.
    for (auto percent : {125u, 70u, 125u}) {
        atlas.Renew();
        // A new size makes each glyph a new entry, so none is found from the round before.
        ++size;
        for (std::uint32_t glyph = 1; glyph < fill * percent / 100; ++glyph) atlas.Find(font, glyph, size);
    }
    EXPECT_EQ(atlas.Height(), height);
}

// Compares letters with what they would look like if each pixel showed exactly the share that they cover.
TEST_F(GlyphsTest, AreSharpBetweenPixels)
{
    Scene scene("Test");
    auto& root = scene.Add("canvas");
    root.Add<Canvas>();
    // The layout stays 64 units wide at either resolution, so the fine picture shows the same
    // letters 8 times as large.
    SetField(root.Add<CanvasScaler>(), "referenceResolution", Vector2(64));
    auto& text = root.AddChild("text").Add<Text>();
    text.SetText("Hm");
    constexpr int finer = 8;
    for (auto [place, scale] : {std::pair(0.0f, 1.0f), {0.25f, 1.0f}, {0.5f, 1.0f}, {0.75f, 1.0f}, {0.25f, 0.5f}}) {
        // At scale 0.5 the size becomes 32, so the letters on the screen stay equally large.
        SetField(text, "size", 16 / scale);
        text.GetTransform().SetLocalScale(Vector3(scale));
        text.GetRect().SetAnchoredPosition(Vector2(place));
        Draw();  // a text becomes as sharp as its scale requires once it stands still
        auto drawn = Draw(), fine = Draw(64 * finer);
        std::array<float, 64 * 64> covered{};
        // Averages blocks of 8 by 8 fine pixels. The one at x = 17, y = 9 adds a 64th of its value
        // to x = 2, y = 1, which is index 66.
        for (int y = 0; y < 64 * finer; ++y)
            for (int x = 0; x < 64 * finer; ++x)
                covered[y / finer * 64 + x / finer] += static_cast<float>(fine[y * 64 * finer + x][0]) / (finer * finer);
        float difference = 0, sum = 0;
        for (std::size_t i = 0; i < covered.size(); ++i)
            difference += std::abs(covered[i] - static_cast<float>(drawn[i][0])), sum += covered[i];
        // Measured against all that the letters cover, so that the empty background does not
        // dilute the difference.
        EXPECT_LT(difference / sum, 0.13f) << place << " scaled by " << scale;
    }
}

// Glyphs of each size would take time and fill the atlas.
TEST_F(GlyphsTest, AreNotDrawnAnewWhileTheyAreScaled)
{
    Scene scene("Test");
    auto& root = scene.Add("canvas");
    auto& canvas = root.Add<Canvas>();
    auto& text = root.AddChild("text").Add<Text>();
    text.SetText("Goal");
    // Additions are taken once before composing to drop older ones; what is found afterwards comes
    // from this canvas alone.
    auto drawsNew = [&](float scale) {
        text.GetTransform().SetLocalScale(Vector3(scale));
        Step();
        atlas.TakeAdditions();
        canvas.Compose();
        return !atlas.TakeAdditions().empty();
    };
    EXPECT_TRUE(drawsNew(1));
    for (float scale : {1.5f, 2.0f, 3.0f}) EXPECT_FALSE(drawsNew(scale)) << scale;
    // The same scale as in the frame before: the text now stands still and gets glyphs of its
    // proper size.
    EXPECT_TRUE(drawsNew(3));
    EXPECT_FALSE(drawsNew(1.5f));
    EXPECT_FALSE(drawsNew(1));
}

}  // namespace

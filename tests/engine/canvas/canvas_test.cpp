/*
 * Builds small canvases and checks the quads they lead to. A graphic turns its settings into
 * pieces, which the tests read straight from it through Pieces; a canvas collects them when
 * Compose is called and keeps pieces, batches and an edition number in its Sheet. The canvas tests
 * hang their objects below root, and where the composed sheet matters they call Step before
 * Compose, so that the game has taken in the change. The Quads tests need no world and pass shapes
 * directly to Divide and AddRays. Named sprites are found through a static call, so the tests that
 * set some clear them at their end.
 */
#include "tests/engine/canvas/canvas_test.h"

#include "engine/canvas/canvas_group.h"
#include "engine/canvas/canvases.h"
#include "engine/canvas/drawing/quad.h"
#include "engine/canvas/graphics/image.h"
#include "engine/canvas/graphics/particle_image.h"
#include "engine/canvas/graphics/text.h"
#include "engine/canvas/mask.h"
#include "engine/graphics/flat/particles.h"
#include "tests/support/set_field.h"

#include <fmt/format.h>

using namespace Engine;

namespace {

TEST_F(CanvasTest, ScaleSpritesWithASizeAsAWhole)
{
    // The sprite is drawn for a square of 100, the image is 400x200. One scale serves both
    // directions, the smaller of 4 and 2, so the sprite becomes a square of 200 from -100 to 100.
    // Its lengths double as well: the left inset of 50 turns into 100, which leaves x from 0 to
    // 100 with its middle at 50, and radius 10 and softness 5 become 20 and 10.
    SetNamedSprites(
        {{"Ball", {.layers = {{.radius = 10, .softness = 5, .left = 50}, {.right = 50, .turn = 90, .emoji = "⚽"}}, .size = {100, 100}}}});
    auto& image = root.AddChild("image").Add<Image>();
    image.GetRect().SetSize({400, 200});
    image.SetSprite(Sprite::Find("Ball"));
    auto& pieces = image.Pieces(1);
    ASSERT_EQ(pieces.size(), 2u);
    // Corners 0 and 2 lie opposite each other, so their mean is the middle of the piece, also when
    // it is turned.
    auto middle = [&](int piece) { return Vector2(pieces[piece][0].position + pieces[piece][2].position) / 2.0f; };
    EXPECT_LT(glm::distance(middle(0), Vector2(50, 0)), 1.5f) << "a square of 200 in the middle, and of that the right half";
    EXPECT_EQ(pieces[0][0].halfSize, Vector2(50, 100));
    EXPECT_EQ(pieces[0][0].radius, 20);
    EXPECT_EQ(pieces[0][0].softness, 10);
    EXPECT_LT(glm::distance(middle(1), Vector2(-50, 0)), 3.0f);
    EXPECT_NEAR(pieces[1][0].position.y, pieces[1][1].position.y, 1e-3f) << "its left edge has become the lower one";
    // Taken back so that tests running later in the same process don't find these names.
    SetNamedSprites({});
}

TEST_F(CanvasTest, ShowOutlinedTextsOfAnySize)
{
    auto& text = root.AddChild("text").Add<Text>();
    SetField(text, "outline", 12.0f);
    // The outline stays 12 wide while the letter shrinks to nothing or grows huge, so the ratio of
    // the two runs to extremes, and size 0 would even divide by zero. Whatever the ratio, the
    // corners must not point beyond 1 in the picture.
    for (auto* size : {"0", "0.00001", "0.01", "1", "9999"}) {
        text.SetText(fmt::format("<size={}>M</size>", size));
        for (auto& piece : text.Pieces(1))
            for (auto& corner : piece) EXPECT_LE(std::max(corner.picture.x, corner.picture.y), 1) << size;
    }
}

TEST_F(CanvasTest, ShowOutlinesOnceUnlessTheyAreThick)  // drawn over itself, a smooth edge turns into steps
{
    auto& text = root.AddChild("text").Add<Text>();
    text.SetText("M");
    SetField(text, "outline", 4.0f);
    // One letter with a thin outline takes two pieces. The shadow set below brings two more, so a
    // third layer of the thin outline would show up in either count.
    EXPECT_EQ(text.Pieces(1).size(), 2u);
    SetField(text, "shadow", 8.0f);
    EXPECT_EQ(text.Pieces(1).size(), 4u);
}

TEST_F(CanvasTest, LeanLettersUnlessTheyAreJoined)
{
    auto& text = root.AddChild("text").Add<Text>();
    SetField(text, "lean", 6.0f);
    // Tells for each piece whether its second corner lies to the left of its first. False
    // therefore stands for an upright piece as well as for one that leans the other way.
    auto leans = [&](std::string letters) {
        text.SetText(std::move(letters));
        std::vector<bool> toTheLeft;
        for (auto& piece : text.Pieces(1)) toTheLeft.push_back(piece[1].position.x < piece[0].position.x);
        return toTheLeft;
    };
    EXPECT_THAT(leans("abc"), testing::ElementsAre(true, false, true));
    // Arabic letters connect to their neighbours, and leaning them in different directions would
    // tear the connection. So just one of these four pieces leans to the left, while in "abc" the
    // direction changes from letter to letter.
    EXPECT_THAT(leans("!هدف"), testing::ElementsAre(false, false, false, true));
}

TEST_F(CanvasTest, ShowNothingOfAnEmptyBar)
{
    auto& bar = root.AddChild("bar").Add<Image>();
    bar.GetRect().SetSize({400, 20});
    for (auto mode : {FillMode::FromLeft, FillMode::FromRight, FillMode::FromTop, FillMode::FromBottom, FillMode::Round}) {
        SetField(bar, "fill", mode);
        // The half-full bar is the counter-check: it must yield pieces in each mode, or the empty
        // result for 0 would prove nothing.
        for (float amount : {0.0f, 0.5f}) {
            bar.SetFillAmount(amount);
            EXPECT_EQ(bar.Pieces(1).empty(), amount == 0) << static_cast<int>(mode);
        }
    }
}

TEST_F(CanvasTest, ShowAllWithinATurnedMask)
{
    auto& bar = AddRect(root, {400, 40});
    bar.GetObject().Add<Mask>();
    // The image is 10 smaller than the mask on every side, so it lies wholly inside at any angle,
    // as both turn together. Cutting it along upright bounds would shorten it once the bar is
    // turned.
    AddRect(bar.GetObject(), {380, 20}).GetObject().Add<Image>();
    for (float angle : {0.0f, 5.0f, -5.0f, 45.0f, 90.0f}) {
        bar.GetTransform().SetLocalRotation(FromEuler({0, 0, angle}));
        Step();
        // The sheet is filled by Compose, after Step has let the new rotation take effect.
        root.Find<Canvas>()->Compose();
        auto& pieces = root.Find<Canvas>()->Sheet().Pieces();
        ASSERT_EQ(pieces.size(), 1u) << angle;
        // Measures along the 380 long side of the image. A piece cut by the mask would come out
        // shorter.
        EXPECT_GT(glm::distance(pieces[0][0].position, pieces[0][3].position), 380) << angle;
    }
}

TEST_F(CanvasTest, ShowParticlesInTheirObjectsSpace)
{
    SetNamedSprites({{"Paper", {.layers = {{.left = 10}}}}});
    root.GetTransform().SetLocalScale(Vector3(0.5f));
    auto& image = root.AddChild("burst").Add<ParticleImage>();
    auto& particles = image.GetObject().Add<Particles>();
    // Without a rate, the single particle from Emit is the only one, and ranges with equal ends
    // leave nothing to chance.
    particles.rate = 0;
    particles.lifetime = {1, 1};
    particles.speed = particles.size = {40, 40};
    particles.endSize = 0.5f;
    particles.angle = 0;
    particles.sprite = Sprite::Find("Paper");
    particles.Emit(1);
    auto& canvas = *root.Find<Canvas>();
    Step(5, 0.1);
    canvas.Compose();
    auto& pieces = image.Pieces(1);
    ASSERT_EQ(pieces.size(), 1u);
    // halfSize keeps the shape before it shrinks: 40 wide less the inset of 10 gives 30, and 40
    // high, so halves of 15 and 20. The shrinking shows in the positions instead.
    EXPECT_EQ(pieces[0][0].halfSize, Vector2(15, 20));
    auto middle = (pieces[0][0].position + pieces[0][2].position) / 2.0f;
    // After 0.5 of its 1 second the particle has risen 40 * 0.5 = 20, and its scale is halfway
    // between 1 and 0.5, that is 0.75. The inset on the left moves the middle by 5, which shrinks
    // to 3.75. The scale of 0.5 on root must not appear here, as the pieces are in the space of
    // the object.
    EXPECT_LT(glm::distance(middle, Vector3(5 * 0.75f, 20, 0)), 1e-3f);
    // Makes 1.1 seconds in total, just past the lifetime.
    Step(6, 0.1);
    canvas.Compose();
    EXPECT_TRUE(canvas.Sheet().Pieces().empty());
    SetNamedSprites({});
}

TEST_F(CanvasTest, AreComposedOnlyAfterAChange)
{
    auto& canvas = *root.Find<Canvas>();
    auto& image = root.AddChild("image").Add<Image>();
    auto& inner = image.GetObject().AddChild("text").Add<Text>();
    inner.SetText("ab");
    image.GetRect().SetSize({400, 400});
    // Composes a frame and compares the edition with the one of the previous call, which the
    // lambda keeps in last. As last starts at 0, the first composition has to carry another
    // number.
    auto isNew = [&, last = 0]() mutable {
        Step();
        canvas.Compose();
        return std::exchange(last, canvas.Sheet().Edition()) != canvas.Sheet().Edition();
    };
    EXPECT_TRUE(isNew());
    // One piece for the image and one for each of the two letters.
    EXPECT_EQ(canvas.Sheet().Pieces().size(), 3u);
    EXPECT_FALSE(isNew());
    EXPECT_EQ(canvas.Sheet().Batches().size(), 1u);
    // The entries build on each other, so their order counts: the text is hidden before it is
    // shown, and it moves to root before its former parent is destroyed. Destroying the image
    // comes last because earlier entries still use the reference to it.
    std::vector<std::pair<const char*, std::function<void()>>> changes{
        {"moved", [&] { image.GetTransform().SetLocalPosition({5, 0, 0}); }},
        {"colored", [&] { image.SetColor({1, 0, 0, 1}); }},
        {"written", [&] { inner.SetText("abc"); }},
        {"hidden", [&] { inner.GetObject().SetActive(false); }},
        {"shown", [&] { inner.GetObject().SetActive(true); }},
        {"sorted", [&] { root.AddChild("second").Add<Image>().GetObject().SetSiblingIndex(0); }},
        {"faded", [&] { image.GetObject().Add<CanvasGroup>().SetAlpha(0.5f); }},
        {"moved elsewhere", [&] { inner.GetObject().SetParent(&root); }},
        {"destroyed", [&] { image.GetObject().Destroy(); }},
    };
    for (auto& [what, change] : changes) {
        change();
        EXPECT_TRUE(isNew()) << what;
        // A second frame without a change must keep the edition. This catches changes that leave
        // something marked as new for good.
        EXPECT_FALSE(isNew()) << what;
    }
}

TEST_F(CanvasTest, HideTheWorldOnlyBehindAnOpaqueFullScreenImage)
{
    // Each of these sprites leaves part of its rectangle clear or soft, or may do so. The frame is
    // 900 thick, more than half the width of the wall, and still doesn't count as covering.
    SetNamedSprites(
        {{"Round", {.layers = {{.radius = 40}}}}, {"Soft", {.layers = {{.softness = 5}}}}, {"Frame", {.layers = {{.thickness = 900}}}}});
    // A small image below the wall, so that the sheet holds something that the wall can cover.
    AddRect(root).GetObject().Add<Image>();
    auto& wall = root.AddChild("wall").Add<Image>();
    auto& rect = wall.GetRect();
    auto hides = [&] {
        Step();
        bool hidesScreen = world.canvases.IsScreenHidden();
        // Holds in every case, whether the screen is hidden or not: the first batch starts at the
        // first quad.
        EXPECT_EQ(root.Find<Canvas>()->Sheet().Batches().front().firstQuad, 0);
        return hidesScreen;
    };
    // Each case changes the wall as the previous one left it. That is why cases with a false
    // result are followed by ones that restore a true one, which shows that hiding is worked out
    // anew.
    struct {
        const char* what;
        std::function<void()> change;
        bool hides;
    } cases[] = {
        {"smaller", [&] { rect.SetSize({1000, 1990}); }, false},
        {"as large as the canvas", [&] { rect.SetSize({1000, 2000}); }, true},
        {"translucent", [&] { wall.SetAlpha(0.9f); }, false},
        {"opaque again", [&] { wall.SetAlpha(1); }, true},
        {"in a fading group", [&] { root.Add<CanvasGroup>().SetAlpha(0.9f); }, false},
        {"in a full group", [&] { root.Find<CanvasGroup>()->SetAlpha(1); }, true},
        {"with round corners", [&] { wall.SetSprite(Sprite::Find("Round")); }, false},
        {"with soft edges", [&] { wall.SetSprite(Sprite::Find("Soft")); }, false},
        {"a frame", [&] { wall.SetSprite(Sprite::Find("Frame")); }, false},
        {"an emoji", [&] { wall.SetSprite(Sprite::Find("⚽")); }, false},
        {"a plain one that stands out", [&] { wall.SetSprite({}), rect.SetSize({1100, 2100}); }, true},
        {"moved aside", [&] { rect.GetTransform().SetLocalPosition({100, 0, 0}); }, false},
        {"turned", [&] { rect.GetTransform().SetLocalPosition({}), rect.GetTransform().SetLocalRotation(FromEuler({0, 0, 10})); }, false},
    };
    for (auto& [what, change, expected] : cases) {
        change();
        EXPECT_EQ(hides(), expected) << what;
    }
    SetNamedSprites({});
}

TEST(Quads, OfALargeRingOnlyTheClearMiddleIsLeftOut)
{
    constexpr float width = 1000, height = 1600;
    // From square corners to half circles at both ends, as 500 is half the width, and also a rim
    // that is thicker than its corner radius.
    for (auto [radius, thickness] : {std::pair(0.0f, 20.0f), {500.0f, 20.0f}, {200.0f, 90.0f}, {50.0f, 150.0f}}) {
        auto parts = Divide(ShapeQuad({0, 0, width, height}, {.radius = radius, .thickness = thickness}));
        EXPECT_TRUE(parts.middle.empty());
        auto& quads = parts.rim;
        // Counts the quads that contain a point, by their bounds, which is exact as long as the
        // quads are upright. The right and upper bounds are excluded, so a point on a shared side
        // counts for one quad.
        auto timesDrawn = [&](Vector2 point) {
            return std::ranges::count_if(quads, [&](const Quad& quad) {
                auto [left, right] = std::minmax({quad[0].position.x, quad[1].position.x, quad[2].position.x, quad[3].position.x});
                auto [low, high] = std::minmax({quad[0].position.y, quad[1].position.y, quad[2].position.y, quad[3].position.y});
                return point.x >= left && point.x < right && point.y >= low && point.y < high;
            });
        };
        EXPECT_EQ(timesDrawn({width / 2, height / 2}), 0);
        for (float x = 5; x < width; x += 10)
            for (float y = 5; y < height; y += 10) {
                // The signed distance to the outline of the rounded rectangle, negative inside. At
                // (5, 805) with radius 0, corner is (-5, -795) and outside is -5, so with a
                // thickness of 20 the point is on the ring and must be drawn exactly once.
                auto corner = glm::abs(Vector2(x - width / 2, y - height / 2)) - Vector2(width, height) / 2.0f + radius;
                float outside = glm::length(glm::max(corner, Vector2(0))) + std::min(std::max(corner.x, corner.y), 0.0f) - radius;
                if (outside < 0 && outside > -thickness) ASSERT_EQ(timesDrawn({x, y}), 1) << x << " " << y << " with radius " << radius;
            }
    }
}

// Otherwise, single pixels between them would stay clear or be drawn twice.
TEST(Quads, ThePartsOfATurnedShapeShareAllTheirCorners)
{
    // Turning the shape gives its corners uneven coordinates. The map below compares floats
    // exactly, so sides match only if neighbouring parts use identical corners and not merely
    // close ones.
    auto quad = ShapeQuad({-550, -1000, 1100, 2000}, {.radius = 90});
    for (auto& corner : quad) corner.position = FromEuler({0, 0, 7}) * corner.position;
    auto parts = Divide(quad);
    parts.rim.insert(parts.rim.end(), parts.middle.begin(), parts.middle.end());
    std::map<std::array<float, 4>, int> sides;
    for (auto& part : parts.rim)
        for (std::size_t i = 0; i < part.size(); ++i) {
            auto [from, to] = std::pair(part[i].position, part[(i + 1) % part.size()].position);
            // Neighbours run along a shared side in opposite directions. Sorting its ends gives
            // both the same key.
            if (std::pair(to.x, to.y) < std::pair(from.x, from.y)) std::swap(from, to);
            ++sides[{from.x, from.y, to.x, to.y}];
        }
    // Inner sides are counted twice. Twelve single ones fit three parts along each of the four
    // outer sides; a corner that differs between two parts would add more.
    EXPECT_EQ(std::ranges::count(sides, 1, [](auto& side) { return side.second; }), 12)
        << "only the sides of the whole shape belong to a single part";
}

TEST(Quads, RaysReachOutToTheCornersOfTheirShape)
{
    Quads quads;
    AddRays(ShapeQuad({-100, -50, 200, 100}, {}), 4, quads);
    ASSERT_EQ(quads.size(), 4u);
    for (auto& ray : quads) {
        EXPECT_NEAR(glm::length(ray[0].position), 0, 1e-3f);
        // The corners of the shape are hypot(100, 50), about 111.8, from its middle. A shorter ray
        // would leave them bare.
        EXPECT_GE(glm::length(ray[1].position), std::hypot(100, 50));
        EXPECT_NEAR(glm::distance(ray[1].place, Vector2(ray[1].position)), 0, 1e-3f);  // so that the shape still cuts it
    }
    EXPECT_GT(quads[0][1].position.y, 0);
    EXPECT_NEAR(quads[0][1].position.x, -quads[0][2].position.x, 1e-3f);  // the first points upwards
}

}  // namespace

/*
 * Checks sprites, world texts, lines, trails and particles, which are drawn as flat quads sorted
 * by distance. Some tests render a scene through a camera into a target; others call Draw with an
 * eye of their own and look at the quads, which needs no picture. Trails and particles are moved
 * on by steps of 0.1 seconds, so their ages can be worked out by hand.
 */
#include "engine/canvas/canvases.h"
#include "engine/description/classes.h"
#include "engine/graphics/flat/lines.h"
#include "engine/graphics/flat/particles.h"
#include "engine/graphics/flat/sprites.h"
#include "engine/graphics/renderer.h"
#include "engine/objects/scene.h"
#include "tests/support/drawing.h"
#include "tests/support/expected_picture.h"

using namespace Engine;

namespace {

struct FlatsTest : DrawingTest {
    // Each component gets an object of its own, so that it can be placed alone.
    template <class T> T& Add(Vector3 position)
    {
        auto& component = scene.Add("flat").Add<T>();
        component.GetTransform().SetPosition(position);
        return component;
    }
    Scene scene{"Test"};
};

TEST_F(FlatsTest, AreDrawnFarthestFirstAndBehindNearerObjects)
{
    auto& camera = Add<Camera>({0, 0, -10});
    camera.background = Color::FromHex(0x3f57c8);
    camera.target = std::make_shared<RenderTarget>(200, 140);
    auto& wall = Add<Solid>({3, 0, 0});
    wall.size = {2, 8, 0.1f};
    wall.color = Color::FromHex(0x3fbf5a);

    auto& near = Add<SpriteRenderer>({-3, 1, -1});
    near.color = Color::FromHex(0xffc21f);
    near.size = {1.5f, 1.5f};
    // Added after the near sprite but farther from the camera, at z = 1 instead of -1. Drawing in
    // the order of creation would put it on top where the two overlap.
    auto& far = Add<SpriteRenderer>({-2.5f, 0.5f, 1});
    far.shape = FlatShape::Square;
    far.size = {1.8f, 1.8f};
    Add<SpriteRenderer>({0, 1.5f, 0}).sprite = Sprite::Find("🔥");
    auto& name = Add<WorldText>({0, 0, 0});
    name.text = "Wojtek";
    name.size = 1.2f;
    auto& line = Add<Line>({0, -2, 1});
    line.points = {{-4, 0, 0}, {0, 0.8f, 0}, {4, 0, 0}};  // partly behind the wall
    line.width = 0.4f;
    line.endColor = Color::FromHex(0xff5a5f);
    Renderer().Draw();
    ExpectPicture("flats", camera.target->Read());
}

struct FlatInOrder : Flat {
    // Adds no quads and only notes its turn; `drawn` has to be set before the first picture.
    void Draw(FlatQuads&, const Eye&) override { drawn->push_back(this); }
    std::vector<FlatInOrder*>* drawn = nullptr;
    FIELDS(FlatInOrder)
};

TEST_F(FlatsTest, InOnePlaceKeepTheirOrderWhenOthersVanish)
{
    // All flats share one place, so distance cannot order them and their order of creation has to.
    Add<Camera>({0, 0, -10}).target = std::make_shared<RenderTarget>(8, 8);
    std::vector<FlatInOrder*> flats, drawn;
    for (int i = 0; i < 4; ++i) {
        flats.push_back(&Add<FlatInOrder>({0, 0, 0}));
        flats.back()->drawn = &drawn;
    }
    // With 0 gone, 1 2 3 must remain. Filling the gap with the last flat would give 3 1 2.
    flats.front()->GetObject().Destroy();
    flats.erase(flats.begin());
    Renderer().Draw();
    EXPECT_EQ(drawn, flats);
}

TEST_F(FlatsTest, ThatAreNeverHiddenKeepTheirPlaceAndSize)
{
    auto& mark = Add<SpriteRenderer>({1, 2, 3});
    Eye eye{{0, 1, -5}, {1, 0, 0}, {0, 1, 0}, {0, 0, 1}};
    FlatQuads quads;
    // The first round gives the usual quad and the second the one that is never hidden, both in
    // the same list.
    for (bool isNeverHidden : {false, true}) {
        mark.isNeverHidden = isNeverHidden;
        mark.Draw(quads, eye);
    }
    for (int corner = 0; corner < 4; ++corner) {
        auto usual = quads[0][corner].position - eye.position, seenThrough = quads[1][corner].position - eye.position;
        // Less than a third of the distance in the same direction: the quad is pulled towards the
        // eye and shrunk alike, so it looks the same but lies before nearer things.
        EXPECT_LT(glm::length(seenThrough), glm::length(usual) / 3);
        EXPECT_GT(glm::dot(glm::normalize(usual), glm::normalize(seenThrough)), 0.9999f);
    }
}

TEST_F(FlatsTest, LinesChangeTheirColorFromTheirFirstPointToTheirLast)
{
    auto& line = Add<Line>({0, 0, 0});
    line.color = Color::FromHex(0x102030);
    line.endColor = Color::FromHex(0xd0e0f0);
    line.points = {{0, 0, 0}, {1, 0, 0}, {1, 1, 0}};
    for (bool isClosed : {false, true}) {
        line.isClosed = isClosed;
        FlatQuads quads;
        line.Draw(quads, {{0, 0, -10}, {1, 0, 0}, {0, 1, 0}, {0, 0, 1}});
        // Three points have two pieces between them; closing the line adds a third, back to the
        // first point.
        ASSERT_EQ(quads.size(), isClosed ? 3 : 2);
        EXPECT_EQ(quads.front()[0].color, PackColor(line.color));
        // Corner 0 lies at the start of a piece and corner 2 at its end. When the line is closed,
        // the last color belongs to the end of the closing piece.
        EXPECT_EQ(quads.back()[2].color, PackColor(line.endColor));
    }
}

TEST_F(FlatsTest, TrailsFollowAndFade)
{
    auto& trail = Add<Trail>({0, 0, 0});
    trail.duration = 0.25f;
    Eye eye{{0, 0, -10}, {1, 0, 0}, {0, 1, 0}, {0, 0, 1}};
    auto pieces = [&] {
        FlatQuads quads;
        trail.Draw(quads, eye);
        return quads.size();
    };
    // Leaves places at 0.1 to 0.5 seconds. At 0.5 those from 0.25 on still count: 0.3, 0.4 and
    // 0.5, with two pieces between them.
    for (int i = 1; i <= 5; ++i) {
        trail.GetTransform().SetPosition({i, 0, 0});
        Step(1, 0.1);
    }
    EXPECT_EQ(pieces(), 2u);  // between the places of the last quarter of a second
    trail.isEmitting = false;
    trail.GetTransform().SetPosition({9, 0, 0});
    Step(1, 0.1);
    // At 0.6 only the places of 0.4 and 0.5 are young enough, and the jump to 9 has added none.
    EXPECT_EQ(pieces(), 1u);
    Step(2, 0.1);
    EXPECT_EQ(pieces(), 0u);
}

TEST_F(FlatsTest, ParticlesBurstAndFadeAfterTheirEmissionHasStopped)
{
    auto& particles = Add<Particles>({0, 0, 0});
    particles.rate = 100;
    particles.duration = 0.5f;
    particles.isLooping = false;
    particles.lifetime = {0.2f, 0.2f};
    particles.bursts = {{0, 7, 7}};
    Step(1, 0.1);
    // 100 a second for 0.1 seconds make 10, and the burst adds 7.
    EXPECT_EQ(particles.Count(), 17);
    particles.isEmitting = false;
    Step(1, 0.1);
    // No new ones come, but the old ones have not yet lived their 0.2 seconds.
    EXPECT_EQ(particles.Count(), 17);
    Step(2, 0.1);
    EXPECT_EQ(particles.Count(), 0);

    // Emitting by hand works even though the steady emission is switched off.
    particles.Emit(3);
    EXPECT_EQ(particles.Count(), 3);
    // With time standing still the particles do not age, until they are told to ignore the scale.
    world.clock.SetScale(0);
    Step(5, 0.1);
    EXPECT_EQ(particles.Count(), 3);
    particles.ignoresTimeScale = true;
    Step(5, 0.1);
    EXPECT_EQ(particles.Count(), 0);
}

}  // namespace

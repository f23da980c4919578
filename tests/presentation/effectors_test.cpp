/*
 * Sets effects by hand to chosen points of their progress and checks where the effectors have put
 * the object, how it is scaled and turned, or how transparent it is. Each test writes a template,
 * has the fixture turn it into an object, and then moves the effect's progress itself, so no
 * frames need to pass. The fixture keeps the effect of the object made last, and the tests steer
 * it through that.
 */
#include "engine/canvas/graphics/image.h"
#include "engine/graphics/flat/sprites.h"
#include "tests/presentation/effects_test.h"

#include <fmt/format.h>
#include <glm/common.hpp>
#include <glm/geometric.hpp>

using namespace Halvene::Effects;
using Engine::Object;
using Engine::Rect;
using Engine::Vector2;
using Engine::Vector3;

namespace {

struct EffectorsTest : EffectsTest {
    // An object with one effect for each list of effectors; each plays once, linearly.
    Object& Play(std::string_view effectors, std::string_view words = "", std::string_view mode = "Independent")
    {
        // Doubled braces come out of the formatting as single ones. The effectors are inserted as
        // they are, so callers write single braces unless they format the text themselves.
        auto& object = Make(fmt::format(R"(
object: Thing
{}
Effect:
  controlMode: {}
  data: {{ mainEffectCurve: {{ keys: [[0, 0, 1, 1], [1, 1, 1, 1]] }}, behaviour: [{{}}], effectorData: [{}] }}
)",
                                        words, mode, effectors));
        effect = object.Find<Effect>();
        effect->SetProgress(0);
        return object;
    }
    Rect OnScreen(const Object& object)
    {
        // Corner 0 holds the smallest x and y, corner 2 is the one opposite.
        auto corners = object.GetTransform().Rect()->WorldCorners();
        return {corners[0].x, corners[0].y, corners[2].x - corners[0].x, corners[2].y - corners[0].y};
    }
    // Belongs to the object made last: each Play replaces it, and it is null before the first.
    Effect* effect = nullptr;
};

TEST_F(EffectorsTest, SlideInFromJustOutsideTheScreen)
{
    struct Case {
        const char* direction;
        Rect place;
    };
    // The object rests at (300, 650) and is 200 wide and 100 high. From the left it starts at x =
    // -200, its own width beyond the edge, and from the top at y = 2000. A custom direction
    // without a vector leaves it in place. Of [0, 5, 0] only the direction counts, as the start is
    // 2000 and not 655.
    const Case cases[] = {
        {"Direction: Left", {-200, 650, 200, 100}},  {"Direction: Right", {1000, 650, 200, 100}},
        {"Direction: Top", {300, 2000, 200, 100}},   {"Direction: BottomLeft", {-200, -100, 200, 100}},
        {"Direction: Custom", {300, 650, 200, 100}}, {"Direction: Custom, CustomDirectionVector: [0, 5, 0]", {300, 2000, 200, 100}}};
    // The pivot changes which point the position stands for but not the rectangle, so the expected
    // places are the same for all three.
    for (auto* pivot : {"0.5, 0.5", "0, 1", "1, 0.2"}) {
        for (auto& [direction, place] : cases) {
            SCOPED_TRACE(fmt::format("{} about {}", direction, pivot));
            auto& object = Play(fmt::format("SlideEffectorData: {{ OffScreen: true, {} }}", direction),
                                fmt::format("rect: {{ pivot: [{}], left: 300, width: 200, bottom: 650, height: 100 }}", pivot));
            auto start = OnScreen(object);
            EXPECT_LT(glm::distance(start.Min(), place.Min()) + glm::distance(start.Size(), place.Size()), 0.01f)
                << start.x << ", " << start.y;
            effect->SetProgress(1);
            EXPECT_LT(glm::distance(OnScreen(object).Min(), Vector2(300, 650)), 0.01f);
        }
    }
}

TEST_F(EffectorsTest, AddUp)
{
    auto& object = Play("ScaleEffectorData: { UseRelativeScale: true, UnifiedFrom: 1, UnifiedTo: 2 }, "
                        "ScaleEffectorData: { UseUnifiedScale: false, CustomTo: [0.5, 1, 1] }, "
                        "SlideEffectorData: { Offset: [10, 0, 0] }, SlideEffectorData: { Offset: [0, 20, 0] }, "
                        "RotateEffectorData: { TargetRotation: [0, 0, 360] }",
                        "position: [1, 2, 3]\nrotation: [0, 0, 10]\nscale: [7, 7, 7]");
    auto& place = object.GetTransform();
    // Halfway, the offsets add (5, 10, 0) to the position and the turn adds 180 to 10 degrees. The
    // scales multiply: 1.5 from the relative one times (0.25, 0.5, 0.5) from the other, which
    // starts at 0 and replaces the object's own 7.
    effect->SetProgress(0.5f);
    EXPECT_EQ(place.LocalPosition(), Vector3(6, 12, 3));
    EXPECT_LT(glm::distance(place.LocalScale(), Vector3(0.25f, 0.5f, 0.5f) * 1.5f), 1e-5f);
    EXPECT_NEAR(Engine::ToEuler(place.LocalRotation()).z, 190, 1e-3);

    place.SetLocalPosition({100, 0, 0});  // moved by other code
    effect->SetProgress(1);
    // The new place is the base for the whole offset (10, 20, 0), not just for the half still to
    // come, which would give (105, 10, 0).
    EXPECT_EQ(place.LocalPosition(), Vector3(110, 20, 0));
}

TEST_F(EffectorsTest, ShakeAboutARestingPlace)
{
    auto& object =
        Play("ShakeEffectorData: { PositionAmplitude: [10, 0, 0], RotationAmplitude: [0, 0, 40] }", "rect: { width: 10, height: 10 }");
    auto& place = object.GetTransform();
    auto rest = place.LocalPosition();
    for (bool isForward : {true, false, true}) {
        float farthest = 0, last = rest.x, leap = 0;
        for (int i = 1; i < 100; ++i) {
            effect->SetProgress(static_cast<float>(isForward ? i : 100 - i) / 100);
            float x = place.LocalPosition().x;
            farthest = std::max(farthest, std::abs(x - rest.x));
            // The first step of each pass is left out, since last still holds the resting place
            // then.
            if (i > 1) leap = std::max(leap, std::abs(x - last));
            last = x;
        }
        EXPECT_GT(farthest, 2);
        EXPECT_LE(farthest, 10);
        EXPECT_LT(leap, 1) << "it moves on, it does not leap";
        // Both ends must give back the exact resting place, or repeated shakes would let the
        // object drift.
        effect->SetProgress(isForward ? 1 : 0);
        EXPECT_EQ(place.LocalPosition(), rest);
        EXPECT_EQ(place.LocalRotation(), Engine::noRotation);
    }
}

TEST_F(EffectorsTest, FadeGroupsImagesOrSprites)
{
    // Gives the alphas of group, image and sprite in this order, with -1 for one that the object
    // lacks.
    auto alphas = [](Object& object) {
        auto* group = object.Find<Engine::CanvasGroup>();
        auto* image = object.Find<Engine::Image>();
        auto* sprite = object.Find<Engine::SpriteRenderer>();
        return std::vector<float>{group ? group->Alpha() : -1, image ? image->GetColor().a : -1, sprite ? sprite->color.a : -1};
    };
    using testing::ElementsAre;
    // Where there are both, only the group fades and the image keeps its 1.
    EXPECT_THAT(alphas(Play("AlphaEffectorData: {}", "Image: {}\nCanvasGroup: {}")), ElementsAre(0, 1, -1));
    EXPECT_THAT(alphas(Play("AlphaEffectorData: { StartAlpha: 0.5 }", "Image: {}")), ElementsAre(-1, 0.5f, -1));
    EXPECT_THAT(alphas(Play("AlphaEffectorData: {}", "SpriteRenderer: {}")), ElementsAre(-1, -1, 0));
    EXPECT_THAT(complaints, testing::IsEmpty());
    Play("AlphaEffectorData: {}, SlideEffectorData: { OffScreen: true }");
    // The progress is set for the second time here, after the 0 in Play, yet the complaint must
    // come only once.
    effect->SetProgress(0.5f);
    EXPECT_THAT(complaints, ElementsAre(testing::HasSubstr("Can't find matching renderer in this effect's object!")));
}

}  // namespace

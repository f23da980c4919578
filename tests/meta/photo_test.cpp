/*
 * Takes pictures of dressed figures and checks their content, their sharing and their cost. A
 * Photo is asked for a view and a list of pieces; a step sets up a figure with its camera, and
 * drawing fills the picture. That is why the tests often call Step alone, to look at the state
 * before the picture is there, and DrawFrame when they need the result. Photos that ask for the
 * same view and pieces share one picture, even when one of them is disabled before it is taken.
 */
#include "engine/canvas/canvas.h"
#include "engine/graphics/device/render_target.h"
#include "engine/graphics/renderer.h"
#include "engine/look/look.h"
#include "engine/objects/scene.h"
#include "engine/templates/templates.h"
#include "engine/window/screen.h"
#include "engine/words.h"
#include "meta/outfits/dresser.h"
#include "meta/outfits/photo.h"
#include "meta/words.h"
#include "tests/support/drawing.h"

#include <algorithm>

using namespace Engine;
using namespace Tarnwick::Pellaro::Outfits;

namespace {

struct PhotosTest : DrawingTest {
    PhotosTest()
    {
        AddEngineWords();
        Tarnwick::Pellaro::AddMetaWords();
        ReadLook();
        root.Add<Canvas>();
    }
    Photo& Add(const char* view)
    {
        auto& photo = root.AddChild("photo").Add<Photo>();
        photo.Take(view, {"ch_02"});
        return photo;
    }
    void DrawFrame()
    {
        Step();
        renderer.Draw();
    }
    // Returns the pixels of a square face picture. The camera's target has to be read right after
    // drawing, since the camera leaves the scene in a later frame. The photo is then destroyed, so
    // that repeated calls do not pile up.
    Picture Develop(const OutfitPartsData& pieces, float size)
    {
        auto& photo = root.AddChild("photo").Add<Photo>();
        photo.GetRect().SetSize({size, size});
        photo.Take("Face", pieces);
        DrawFrame();
        auto picture = Camera::Active().back()->target->Read();
        photo.GetObject().Destroy();
        return picture;
    }

    Scene scene{"Test"};
    Object& root = scene.Add("canvas");
    Renderer renderer;
};

TEST_F(PhotosTest, AreTakenOnceAndShared)
{
    auto& first = Add("Face");
    DrawFrame();
    auto picture = first.Picture();
    ASSERT_TRUE(picture);
    DrawFrame();
    DrawFrame();
    EXPECT_EQ(first.Picture(), picture);
    EXPECT_TRUE(Camera::Active().empty());
    EXPECT_EQ(scene.Roots().size(), 1u) << "the figure must leave the scene after the photo";

    first.Take("Face", {"ch_02"});
    // Only a step and no drawing: the picture must be there at once, without an empty frame in
    // between. The same goes for the second photo below.
    Step();
    EXPECT_EQ(first.Picture(), picture) << "a list that fills its rows again does not blink";

    auto& second = Add("Face");
    Step();
    EXPECT_EQ(second.Picture(), picture);
    second.Take("Face", {"ch_03"});
    DrawFrame();
    EXPECT_NE(second.Picture(), picture);
    // An empty view takes the picture away.
    second.Take("", {});
    DrawFrame();
    EXPECT_FALSE(second.Picture());
}

TEST_F(PhotosTest, ShowUprightFiguresOnATurnedCard)
{
    // The card is turned by 20 degrees and pressed flat. At a width of 0 its transform has no
    // inverse, so the figure cannot be set upright by undoing the card's transform.
    for (auto [view, width] : {std::pair("Regular", 0.0f), {"Muscular", 0.1f}}) {
        auto& card = RectTransform::Of(root.AddChild("card"));
        card.GetTransform().SetLocalRotation(FromEuler({0, 0, 20}));
        card.GetTransform().SetLocalScale({width, 1, 1});
        auto& photo = Add(view);
        // KeepLocal lets the photo take on the card's turn and width instead of making up for
        // them.
        photo.GetObject().SetParent(&card.GetObject(), Placement::KeepLocal);
        Step();
        ASSERT_EQ(Camera::Active().size(), 1u);
        auto& body = Camera::Active().front()->GetObject().Parent()->FindBelow<Dresser>()->GetTransform().LocalToWorld();
        // Axes of length 1 at right angles mean that the figure has inherited neither the squeeze
        // nor a skew.
        EXPECT_NEAR(glm::length(body[0]), 1, 1e-3f);
        EXPECT_NEAR(glm::dot(body[0], body[1]), 0, 1e-3f);
        DrawFrame();
        EXPECT_TRUE(photo.Picture());
        // One more frame lets this camera go, so that the next round finds just its own.
        DrawFrame();
    }
}

// The average difference between two pictures where the first one shows anything. The second one is `times` as large.
double Difference(const Picture& picture, const Picture& large, int times)
{
    double sum = 0, count = 0;
    for (int y = 0; y < picture.height; ++y)
        for (int x = 0; x < picture.width; ++x) {
            // Edge pixels are partly transparent and would count as differences, so only opaque
            // ones are compared.
            if (picture.At(x, y)[3] < 255) continue;
            double expected = 0;
            // Averages the block of the large picture that one small pixel covers. With times = 4,
            // pixel (2, 1) covers x 8 to 11 and y 4 to 7. Only the first colour channel is used.
            for (int i = 0; i < times * times; ++i) expected += large.At(x * times + i % times, y * times + i / times)[0];
            sum += std::abs(picture.At(x, y)[0] - expected / (times * times));
            ++count;
        }
    // If no pixel is opaque this is 0 / 0, which is not a number, and the comparison in the test
    // then fails as it should.
    return sum / count;
}

TEST_F(PhotosTest, KeepTheGlassesOfSmallFacesWhole)
{
    OutfitPartsData reader{"skin_c_02", "face_r_01"};
    EXPECT_LT(Difference(Develop(reader, 100), Develop(reader, 400), 4), 10);
}

TEST_F(PhotosTest, HaveRoomForEveryHat)
{
    for (auto& hat : world.templates.Get("Outfits/headwear").Children()) {
        auto picture = Develop({"skin_c_01", hat->Name()}, 100);
        int cut = 0;
        // Adds up the alpha along the row at y = 99 and along both sides. Anything above 0 means
        // that the hat touches the border and may be cut off. The row at y = 0 is not counted.
        for (int i = 0; i < 100; ++i) cut += picture.At(i, 99)[3] + picture.At(0, i)[3] + picture.At(99, i)[3];
        EXPECT_EQ(cut, 0) << hat->Name();
    }
}

TEST_F(PhotosTest, FitTheScreen)
{
    auto& photo = Add("Regular");
    DrawFrame();
    auto picture = photo.Picture();
    world.screen.Resize({128, 128});
    DrawFrame();
    DrawFrame();
    EXPECT_NE(photo.Picture(), picture);
}

// So that a list of many players does not stall the game.
TEST_F(PhotosTest, AreTakenAFewAtATime)
{
    std::vector<Photo*> photos;
    for (auto* view : {"Face", "Regular", "Muscular", "Skinny", "Fat", "Regular"}) photos.push_back(&Add(view));
    auto shown = [&] { return std::ranges::count_if(photos, [](Photo* photo) { return photo->Picture() != nullptr; }); };
    DrawFrame();
    // Two pictures are taken in a frame, Face and Regular, and the second Regular shares one of
    // them: three photos shown.
    EXPECT_EQ(shown(), 3) << "the last one shows the same as the second";
    // Disabling one photo and destroying another while pictures are still due must not hold up the
    // rest.
    photos[2]->GetObject().SetActive(false);
    DrawFrame();
    photos[3]->GetObject().Destroy();
    // The list would otherwise keep a pointer to the destroyed photo, which shown() reads.
    photos.erase(photos.begin() + 3);
    photos[2]->GetObject().SetActive(true);
    DrawFrame();
    DrawFrame();
    EXPECT_EQ(shown(), 5);
}

// Another Photo was about to take the picture, but has been disabled.
TEST_F(PhotosTest, AreTakenByAnotherPhotoIfOneIsDisabled)
{
    auto &first = Add("Fat"), &second = Add("Fat");
    // Lets the first photo begin its work, so that disabling it interrupts a picture that has not
    // been drawn yet.
    Step();
    first.GetObject().SetActive(false);
    DrawFrame();
    EXPECT_TRUE(second.Picture());
    EXPECT_FALSE(first.Picture());
    first.GetObject().SetActive(true);
    DrawFrame();
    EXPECT_EQ(first.Picture(), second.Picture());
}

TEST_F(PhotosTest, ComplainOnceAboutAWrongView)
{
    Add("Nobody");
    Add("Figures/Whistle");
    // The first view does not exist, and the second exists but has no camera. A second step would
    // repeat the complaints if the photos tried again in each frame.
    Step(2);
    EXPECT_THAT(complaints, testing::ElementsAre("there is no view Nobody of figures",
                                                 "canvas/photo: Tarnwick.Pellaro.Outfits.Photo: Whistle has no Engine.Camera"));
}

}  // namespace

/*
 * Dresses figures made from the body templates and checks the solids, colors and scales that
 * result. A test makes a figure, calls Wear with a list of piece names and looks at the objects
 * below the figure. Each call of Wear states the whole outfit, so an empty list undresses the
 * figure. The tests cover the body's own clothes, the order of pieces, running animations, unknown
 * names and the number of solids.
 */
#include "engine/animation/animation.h"
#include "engine/graphics/solids/paints.h"
#include "engine/graphics/solids/solid.h"
#include "engine/look/look.h"
#include "engine/objects/object.h"
#include "engine/scenes/scenes.h"
#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"
#include "engine/values/random.h"
#include "engine/words.h"
#include "meta/outfits/dresser.h"
#include "meta/words.h"
#include "tests/support/world.h"

#include <algorithm>

using namespace Engine;
using Tarnwick::Pellaro::Outfits::Dresser;
using Tarnwick::Pellaro::Outfits::FindPiece;

namespace {

struct DresserTest : WorldTest {
    DresserTest()
    {
        AddEngineWords();
        Tarnwick::Pellaro::AddMetaWords();
        ReadLook();
    }
    // Adds the Dresser only after the body is instantiated and active. The body has to be a
    // template the world knows.
    Dresser& MakeFigure(const char* body = "Figures/Bodies/Hero")
    {
        auto& figure = Instantiate(world.templates.Get(body));
        figure.SetActive(true);
        return figure.Add<Dresser>();
    }
    static std::size_t CountSolids(const Dresser& dresser) { return dresser.GetObject().FindAllBelow<Solid>().size(); }
};

TEST_F(DresserTest, ReplacesTheBodysOwnClothes)
{
    auto& dresser = MakeFigure("Figures/Bodies/Skinny");
    auto& chest = *dresser.GetObject().FindChild("Hips/Chest");
    // Copied before dressing, because the shirt found under this name afterwards can be another
    // object.
    auto own = chest.FindChild("Shirt")->GetTransform().LocalScale();
    dresser.Wear({"upperbody_r_05"});
    EXPECT_EQ(chest.FindChild("Shirt")->Find<Solid>()->pattern, Pattern::Stars);
    EXPECT_EQ(chest.FindChild("Shirt")->GetTransform().LocalScale(), own);
    // Counts active shirts only: the body's own shirt may stay as a hidden child, but two must not
    // show at once.
    EXPECT_EQ(std::ranges::count_if(chest.Children(), [](auto& child) { return child->Name() == "Shirt" && child->IsActiveSelf(); }), 1);
}

TEST_F(DresserTest, TakesOffAllPiecesAgain)
{
    auto& dresser = MakeFigure();
    auto before = CountSolids(dresser);
    auto& face = *dresser.GetObject().FindChild("Hips/Chest/Head/Face")->Find<Solid>();
    auto skin = face.color;
    // One piece from each of the six slots, so undressing has to undo every kind, including the
    // skin color painted on the body's own face.
    dresser.Wear({"skin_e_01", "face_l_02", "headwear_e_08", "upperbody_l_02", "lowerbody_e_03", "feet_l_03"});
    EXPECT_GT(CountSolids(dresser), before);
    dresser.Wear({});
    Step();
    EXPECT_EQ(CountSolids(dresser), before);
    EXPECT_EQ(face.color, skin);
}

TEST_F(DresserTest, WearsEverythingOverItsSkin)
{
    auto& dresser = MakeFigure();
    // Returns the paths of all solids in their order together with the paints. As Wear replaces
    // the former outfit, the two calls below do not influence each other, whichever runs first.
    auto look = [&](std::vector<std::string> pieces) {
        dresser.Wear(std::move(pieces));
        std::vector<std::string> seen;
        for (auto* solid : dresser.GetObject().FindAllBelow<Solid>()) seen.push_back(solid->GetObject().Path());
        return std::pair(seen, dresser.GetObject().Find<Paints>()->All());
    };
    // The skin comes last in one list and first in the other. If pieces were applied just in the
    // order given, a late skin could paint over the face or the kit.
    EXPECT_EQ(look({"face_e_02", "kit_keeper", "skin_e_01"}), look({"skin_e_01", "face_e_02", "kit_keeper"}));
}

TEST_F(DresserTest, DressesFiguresThatMove)
{
    auto& dresser = MakeFigure();
    auto& clips = *dresser.GetObject().Find<Animation>();
    auto& face = *dresser.GetObject().FindChild("Hips/Chest/Head/Face");
    // Exactly one of the two mouths may show; both at once or none would mean that clip and outfit
    // disagree about the face.
    auto mouths = [&] {
        return std::ranges::count_if(
            face.Children(), [](auto& child) { return child->IsActiveSelf() && (child->Name() == "Mouth" || child->Name() == "Shout"); });
    };
    for (auto* clip : {"Cheer", "Idle"}) {
        clips.Play(clip);
        // Lets the clip run for a while, so the outfit changes in the middle of a movement and not
        // in the starting pose.
        Step(30);
        dresser.Wear({"ch_02"});
        EXPECT_EQ(mouths(), 1) << clip;
        clips.Play("Idle");
        bool hasBlinked = false;
        for (int frames = 0; frames < 200; ++frames) {
            Step();
            // The eye is looked up by name in each frame and so is the one the outfit brought. A
            // height below half counts as a blink.
            hasBlinked |= face.FindChild("LeftEye")->GetTransform().LocalScale().y < 0.5f;
        }
        EXPECT_TRUE(hasBlinked) << "the new eyes must blink, too";
        EXPECT_EQ(mouths(), 1) << clip;
        dresser.Wear({});
        EXPECT_EQ(mouths(), 1) << clip;
    }
}

TEST_F(DresserTest, FitsClothesToTheBodyNotToClothesBelowThem)
{
    auto& dresser = MakeFigure("Figures/Bodies/Skinny");
    auto& face = *dresser.GetObject().FindChild("Hips/Chest/Head/Face");
    dresser.Wear({"ch_08"});
    auto once = face.FindChild("Moustache")->GetTransform().LocalScale();
    // The same piece twice puts one moustache over another. If the second were fitted to the
    // first, the scale of the skinny body would be applied twice and differ from the single one.
    dresser.Wear({"ch_08", "ch_08"});
    EXPECT_EQ(face.FindChild("Moustache")->GetTransform().LocalScale(), once);
}

TEST_F(DresserTest, ComplainsAboutUnknownPieces)
{
    MakeFigure().Wear({"headwear_x_99"});
    // An unknown name is reported once and does not throw.
    EXPECT_THAT(complaints, testing::ElementsAre("there is no outfit piece headwear_x_99"));
}

TEST_F(DresserTest, LimitsTheSolidsOfAFigure)
{
    auto& dresser = MakeFigure();
    // A fixed start value gives the same 300 looks in each run, so a failure can be repeated.
    Random random(3);
    std::size_t most = 0, sum = 0;
    constexpr int looks = 300;
    for (int look = 0; look < looks; ++look) {
        std::vector<std::string> pieces;
        for (auto* slot : {"skin", "face", "headwear", "upperbody", "lowerbody", "feet"}) {
            auto& all = world.templates.Get(std::string("Outfits/") + slot).Children();
            // The children of a slot's template are its pieces, and their names are what Wear
            // expects. The upper bound of Below is excluded, which keeps the index inside the
            // list.
            pieces.push_back(all[static_cast<std::size_t>(random.Below(0, static_cast<int>(all.size())))]->Name());
            EXPECT_TRUE(FindPiece(pieces.back()));
        }
        dresser.Wear(pieces);
        most = std::max(most, CountSolids(dresser));
        sum += CountSolids(dresser);
    }
    // The division drops the remainder: a sum of 9,899 gives 32 and passes, 9,900 gives 33 and
    // fails.
    EXPECT_LE(sum / looks, 32u);
    EXPECT_LE(most, 46u);
}

}  // namespace

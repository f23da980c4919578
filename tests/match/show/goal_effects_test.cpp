/*
 * Checks that the damage number of the BlessedBlast effect falls to zero by itself once the effect
 * is active.
 */
#include "engine/graphics/flat/sprites.h"
#include "engine/look/look.h"
#include "engine/scenes/scenes.h"
#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"
#include "engine/words.h"
#include "match/show/words.h"
#include "tests/support/world.h"
#include "toolkit/words.h"

using namespace Engine;

namespace {

struct GoalEffectsTest : WorldTest {};

TEST_F(GoalEffectsTest, CountTheDamageOfABlessedGoalDownToZero)
{
    AddEngineWords();
    Tarnwick::AddToolkitWords();
    Tarnwick::Pellaro::AddMatchShowWords();
    ReadLook();
    auto& blast = Instantiate(world.templates.Get("Effects/BlessedBlast"), &world.scenes.Create("Test").Add("goal"));
    blast.SetActive(true);
    auto& damage = *blast.FindChild("Damage")->FindChild("Amount")->Find<WorldText>();
    // The two readings enclose the countdown: 20 is still shown after 30 steps, and 0 must be
    // reached within the next ten.
    Step(30);
    EXPECT_EQ(damage.text, "20");
    Step(10);
    EXPECT_EQ(damage.text, "0");
    EXPECT_THAT(complaints, testing::IsEmpty());
}

}  // namespace

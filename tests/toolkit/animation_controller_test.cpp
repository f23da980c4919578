/*
 * Checks that a click during the click clip starts it again from zero instead of letting it run
 * on.
 */
#include "tests/support/module_test.h"
#include "toolkit/animation/animation_controller.h"

namespace {

using AnimationControllerTest = ModuleTest;

TEST_F(AnimationControllerTest, AClickRestartsTheClip)
{
    auto& button = scene.Add("button");
    auto& animation = button.Add<Engine::Animation>();
    animation.clips["click"] = std::make_shared<Engine::Clip>(Engine::Clip{.length = 1});
    auto& controller = button.Add<AnimationController>();
    SetField(controller, "_animation", Engine::Handle(animation));
    SetField(controller, "_clickAnimation", std::string("click"));
    controller.PlayClickAnimation();
    // Three steps of 0.2 leave the clip of length 1 at 0.6 at most, so the zero below comes from
    // the restart and not from the clip's end.
    Step(3, 0.2);
    EXPECT_GT(animation.Time(), 0.3f);
    controller.PlayClickAnimation();
    EXPECT_EQ(animation.Time(), 0);
    EXPECT_TRUE(animation.IsPlaying("click"));
}

}  // namespace

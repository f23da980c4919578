/*
 * Drives the state machines of players and goalkeepers by hand and checks which animation state
 * they reach. Make builds a figure with one machine; the helpers then set switches, numbers or
 * triggers as a match would, step some frames and return the name of the state. Inputs keep their
 * values until they are changed, so the steps within a test build on each other and their order
 * matters.
 */
#include "app/game.h"
#include "engine/animation/animation.h"
#include "engine/animation/animator.h"
#include "engine/look/look.h"
#include "engine/templates/data_files.h"
#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"
#include "tests/support/world.h"

using namespace Engine;

namespace {

// A figure with the state machine that the match gives it.
struct FiguresTest : WorldTest {
    Object* figure = nullptr;
    Animator* animator = nullptr;

    FiguresTest()
    {
        App::AddWords();
        ReadLook();
    }
    void Make(std::string_view machine)
    {
        figure = &Instantiate(world.templates.Get("Figures/Figure"));
        animator = &figure->Add<Animator>();
        // The machine is set before the figure becomes active.
        animator->SetMachine(DataFiles::Current().Load<StateMachine>(machine));
        figure->SetActive(true);
    }
    std::string After(double seconds)
    {
        // Adding 0.5 rounds to the nearest frame, so that a product just below a whole number does
        // not lose one: 0.05 seconds are 3 frames.
        Step(static_cast<int>(seconds * 60 + 0.5));
        return animator->State();
    }
    std::string AfterSpeed(float velocity, float facing = 0)
    {
        // The switch and the speed have to agree, so both are derived from the same velocity:
        // below 1 the figure is idle.
        animator->SetSwitch("Idle", velocity < 1);
        animator->SetNumber("Velocity", velocity);
        animator->SetNumber("FacingVelocity", facing);
        return After(0.2);
    }
    std::string AfterTrigger(std::string_view trigger)
    {
        animator->SetTrigger(trigger);
        // Only 3 frames, to see the state that the trigger starts before it is over.
        return After(0.05);
    }
};

TEST_F(FiguresTest, PlayersFollowTheMatch)
{
    Make("Figures/Machines/Player");
    EXPECT_EQ(AfterSpeed(0), "Idle");
    for (float velocity : {40.0f, 100.0f, 160.0f}) EXPECT_EQ(AfterSpeed(velocity), "Run");
    EXPECT_EQ(AfterSpeed(100, 90), "StepRight");
    EXPECT_EQ(AfterSpeed(100, -90), "StepLeft");
    EXPECT_EQ(AfterSpeed(100, 179), "Back");
    EXPECT_EQ(AfterSpeed(100), "Run");

    EXPECT_EQ(AfterTrigger("Pass"), "Run") << "a pass does not break the stride";
    // The trigger is used up even though the state stays the same; otherwise it could fire later.
    EXPECT_EQ(animator->Get("Pass"), 0);
    EXPECT_EQ(AfterTrigger("Shoot"), "Shoot");
    EXPECT_EQ(AfterTrigger("OneTouchShoot"), "OneTouch");
    EXPECT_EQ(AfterTrigger("PressingTackle"), "Press");

    animator->SetNumber("TackleStandupSpeed", 3);
    animator->SetSwitch("Tackle", true);
    EXPECT_EQ(After(0.5), "Slide");
    EXPECT_EQ(AfterTrigger("Pass"), "Slide");
    // Clears the pass in case it is still waiting, so that it cannot disturb what follows the
    // slide.
    animator->ResetTrigger("Pass");
    animator->SetSwitch("Tackle", false);
    EXPECT_EQ(After(0.1), "SlideUp");
    // The velocity is still 100, so the figure runs again once it is up.
    EXPECT_EQ(After(0.6), "Run");

    auto* stars = figure->FindChild("Hips/Chest/Head/Stars");
    animator->SetNumber("RecoverySpeed", 3);
    animator->SetSwitch("Stun", true);
    EXPECT_EQ(After(3), "Stunned");
    EXPECT_TRUE(stars->IsActive());
    animator->SetSwitch("Stun", false);
    EXPECT_EQ(After(0.1), "GetUp");
    // The stars vanish as soon as the figure gets up, not only when it runs.
    EXPECT_FALSE(stars->IsActive());
    EXPECT_EQ(After(0.5), "Run");

    animator->SetSwitch("StunFreeze", true);
    EXPECT_EQ(After(1), "Frozen");
    // The fall takes over although the freeze is still on; both are cleared before the figure may
    // rise.
    animator->SetSwitch("Fall", true);
    EXPECT_EQ(After(2), "Fall");
    animator->SetSwitch("StunFreeze", false);
    animator->SetSwitch("Fall", false);
    EXPECT_EQ(After(0.2), "Rise");
    AfterSpeed(0);
    EXPECT_EQ(After(1), "Idle");
    animator->SetNumber("Dance", 2);
    EXPECT_EQ(AfterTrigger("Victory"), "Somersault");
    EXPECT_EQ(After(3), "Cheer");
    EXPECT_TRUE(complaints.empty());
}

TEST_F(FiguresTest, GoalkeepersReturnToTheirGuardAfterAMove)
{
    Make("Figures/Machines/Goalkeeper");
    animator->SetSwitch("IsWalkingLeft", true);
    EXPECT_EQ(After(0.1), "SideLeft");
    EXPECT_EQ(AfterTrigger("SlideRight"), "DiveRight");
    EXPECT_EQ(After(1), "SideLeft") << "after the dive, the keeper steps to the left again";
    animator->SetSwitch("IsWalkingLeft", false);
    // These triggers have the same names as the states that they start.
    for (auto move : {"Catch", "Miss", "Strike"}) {
        EXPECT_EQ(AfterTrigger(move), move);
        EXPECT_EQ(After(1.2), "Guard");
    }
    EXPECT_TRUE(complaints.empty());
}

// Every clip finds the bones that it moves.
TEST_F(FiguresTest, KnowAllTheirClips)
{
    Make("Figures/Machines/Player");
    auto& animation = *figure->Find<Animation>();
    // One pose in the middle of each clip is enough to look up its bones.
    for (auto& [name, clip] : animation.clips) animation.Pose(name, clip->Length() / 2);
    EXPECT_TRUE(complaints.empty());
}

}  // namespace

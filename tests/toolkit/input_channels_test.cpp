/*
 * Plays short scripts of finger positions, one per frame, and compares the steering and actions
 * that come out with an expected list. A touch goes from the world's input through a touch area on
 * a canvas to the input facade and on to the assigned controller, whose directions the fixture
 * records together with the facade's actions. Scripts can also change the state around the touch:
 * the screens, the blockers in the module's model, the focus and the assigned controller. The last
 * two tests call the controllers directly.
 */
#include "engine/canvas/canvas.h"
#include "engine/window/input.h"
#include "tests/support/module_test.h"
#include "toolkit/input/input_installer.h"

#include <fmt/format.h>

using namespace Tarnwick;
using Engine::Vector2;
using Engine::Vector3;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct Screens : IInputScreens {
    bool IsPointerOverUIElement() const override { return isOverUi; }
    IReadOnlyObservableEvent<>& OnWindowWillShow() const override { return windowWillShow; }
    bool isOverUi = false;
    ObservableEvent<> windowWillShow;
};

// Gives access to the module's model, which only its own parts can see.
struct ModelDoor {
    // Bound by name inside the module, so the container hands it the model. The static pointer
    // outlasts the instance and is valid only while the module of the current test lives.
    explicit ModelDoor(InputModel& seen) { model = &seen; }
    static inline InputModel* model = nullptr;
};

// One frame: where the finger is, if it is down, and what happens first.
struct Moment {
    std::optional<Vector2> finger;
    std::function<void(struct InputTest&)> before = nullptr;
};
struct TouchCase {
    std::string name;
    std::vector<Moment> moments;
    std::vector<std::string> written;  // directions other than zero, and actions
};

// The plain tests below share this fixture but have no parameter, so nothing in SetUp or Play may
// call GetParam.
struct InputTest : ModuleTest, testing::WithParamInterface<TouchCase> {
    void SetUp() override
    {
        container.Bind<Screens>().As<IInputScreens>();
        auto& canvas = scene.Add("canvas");
        canvas.Add<Engine::Canvas>();
        auto& area = canvas.AddChild("area");
        auto& rectangle = Engine::RectTransform::Of(area);
        rectangle.Fill();
        rectangle.SetAnchors({0, 0}, {1, 0.5f});  // the lower half of the screen
        // Must come before the installer looks the class up by its name.
        AddBindable<ModelDoor>();
        auto& installer = Install<InputInstaller>();
        auto& touchArea = area.Add<InputTouchAreaView>();
        SetField(touchArea, "_sizeTransform", Engine::Handle(rectangle));
        SetField(installer, "_touchArea", Engine::Handle(touchArea));
        SetField(installer, "_useCustomBindings", true);
        SetField(installer, "_customBindings", std::vector<BindInfo>{{Engine::FullName<ModelDoor>()}});
        Begin();
        // Fetched only after the installer's fields are filled and the container has begun.
        input = &Get<InputFacade>();
        input->AssignController(player);
        player.Direction().Subscribe([this](const Vector3& direction) {
            // Zero is left out because it only says that steering stopped; the parameterised test
            // checks the final zero separately.
            if (direction != Vector3(0)) written.push_back(fmt::format("{},{},{}", direction.x, direction.y, direction.z));
        });
        input->OnAction().Subscribe([this] { written.push_back("action"); });
    }
    void Play(const Moment& moment)
    {
        if (moment.before) moment.before(*this);
        // A lifted finger is reported where it was last down, so a release does not look like a
        // jump to another place.
        if (moment.finger) last = *moment.finger;
        world.input.Report(1, last, moment.finger.has_value());
        Step();
    }
    Screens& UsedScreens() { return Get<Screens>(); }

    InputController player;
    InputFacade* input = nullptr;
    Vector2 last{0};
    std::vector<std::string> written;
};

TEST_P(InputTest, TurnsTouchesIntoSteering)
{
    for (auto& moment : GetParam().moments) Play(moment);
    EXPECT_EQ(written, GetParam().written);
    // Whatever way a touch ended, the controller must not be left steering.
    EXPECT_EQ(player.Direction().Value(), Vector3(0));
}

// Steering is the offset from where the touch began, with the screen's y turned into z: from low
// to up is 30 and 40, written as "30,0,40".
constexpr Vector2 low{100, 100}, right{130, 100}, up{130, 140}, high{100, 2000};
auto OverUi(bool isOver)
{
    // Captured by value, since the closure is stored with the test case and runs long after this
    // function has returned.
    return [=](InputTest& test) { test.UsedScreens().isOverUi = isOver; };
}
void ShowWindow(InputTest& test) { test.UsedScreens().windowWillShow.Fire(); }
void LoseFocus(InputTest& test) { test.world.input.ReleaseAll(); }
void Leave(InputTest& test) { test.input->ClearController(); }
void Return(InputTest& test) { test.input->AssignController(test.player); }
auto Block(bool isBlocked)
{
    return [=](InputTest&) {
        // One entry is enough to block, and an empty list lifts the block.
        ModelDoor::model->interactionBlockers = isBlocked ? std::vector<std::string>{"test"} : std::vector<std::string>();
    };
}

// A slip of 3 and -2 is too short to steer and still counts as a tap. A touch that begins outside
// the area or over a button stays ignored, even when it moves to a valid place. A window or a lost
// focus ends the drag without an action, and so does a release while blocked. A finger held
// through a block goes on afterwards: it steers by 30 from its old start and still acts on
// release. A tap without a controller is not kept for the one assigned later.
INSTANTIATE_TEST_SUITE_P(
    Input, InputTest,
    testing::Values(TouchCase{"Tap", {{low}, {}, {}}, {"action"}}, TouchCase{"TapThatSlips", {{low}, {{{103, 98}}}, {}}, {"action"}},
                    TouchCase{"Drag", {{low}, {right}, {up}, {}, {}}, {"30,0,0", "30,0,40", "action"}},
                    TouchCase{"OutsideTheArea", {{high}, {low}, {}}, {}},
                    TouchCase{"OverAButton", {{low, OverUi(true)}, {right, OverUi(false)}, {}}, {}},
                    TouchCase{"WindowShows", {{low}, {right}, {right, ShowWindow}, {}}, {"30,0,0"}},
                    TouchCase{"AnotherProgramTakesTheFocus", {{low}, {right}, {{}, LoseFocus}, {}}, {"30,0,0"}},
                    TouchCase{"TapBeforeThereIsAController", {{low, Leave}, {}, {high, Return}, {}}, {}},
                    TouchCase{"ReleasedWhileBlocked", {{low}, {right}, {right, Block(true)}, {}, {high, Block(false)}, {}}, {"30,0,0"}},
                    TouchCase{"HeldWhileBlocked", {{low}, {right, Block(true)}, {right, Block(false)}, {}}, {"30,0,0", "action"}}),
    [](const auto& tested) { return tested.param.name; });

TEST_F(InputTest, OnlyTheAssignedControllerIsRelayed)
{
    InputController other;
    input->AssignController(other);
    player.FireAction();
    EXPECT_THAT(written, IsEmpty());
    input->AssignController(player);
    input->ClearController();
    // Assigning again after a clear must not relay twice: one FireAction gives one entry.
    input->AssignController(player);
    player.FireAction();
    EXPECT_THAT(written, ElementsAre("action"));
    {
        // Destroyed while still assigned, after which the facade must report no controller and a
        // zero direction instead of reaching for it.
        InputController leaving;
        input->AssignController(leaving);
    }
    EXPECT_FALSE(input->HasController());
    EXPECT_EQ(input->Direction(), Vector3(0));
}

TEST_F(InputTest, ALockedControllerIgnoresInput)
{
    // Brings the clock to about 1 second, so that a recorded action time differs from the initial
    // 0.
    Step(60);
    player.SetDirection({0.0001f, 0, 0});
    // Accepted as the current direction, but too small to replace the last non-zero one.
    player.SetDirection({0.000005f, 0, 0});
    EXPECT_EQ(player.LastNonZeroDirection(), Vector3(0.0001f, 0, 0));
    player.SetControllerLocked(true);
    player.SetDirection({1, 0, 0});
    player.FireAction();
    player.SetFocusLock(true);
    // Locking keeps the direction it finds; it does not reset it to zero.
    EXPECT_EQ(player.Direction().Value(), Vector3(0.000005f, 0, 0));
    EXPECT_EQ(player.LastActionTime(), 0);
    EXPECT_FALSE(player.FocusLock().Value());
    player.SetControllerLocked(false);
    player.FireAction();
    EXPECT_THAT(player.LastActionTime(), testing::DoubleNear(1, 0.01));
}

}  // namespace

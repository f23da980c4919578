/*
 * Runs configured event actions against commands registered by class and method name, and against
 * a method of a component on an object. The commands and the component write to one shared list,
 * which the fixture clears, so the tests can compare what ran and in which order.
 */
#include "engine/scenes/scenes.h"
#include "framework/events/event_action.h"
#include "tests/support/world.h"

using namespace Halvene;
using testing::ElementsAre;

namespace {

std::vector<std::string> called;

struct Amount : Events::EventParameterComponent {
    int amount = 5;
};
struct Bonus : Amount {};
struct Chest : Engine::Component {
    void Open() { called.push_back("opened"); }
    OPERATIONS(Chest, Open)
};

struct ConfiguredEventsTest : WorldTest {
    ConfiguredEventsTest()
    {
        called.clear();
        auto& commands = Events::Commands::Known();
        commands.Add("Shop", "Show", +[] { called.push_back("shown"); });
        // The same name as above with a parameter; the parameter type of the action decides
        // between the two.
        commands.Add("Shop", "Show", +[](const std::string& page) { called.push_back("page " + page); });
        commands.Add("Shop", "Pay", +[](const Amount& price) { called.push_back("paid " + std::to_string(price.amount)); });
    }
    Engine::Object& object = Engine::Scenes::Current().Create("Test").Add("object");
};

TEST_F(ConfiguredEventsTest, CallTheConfiguredMethods)
{
    Events::Event event;
    event.actions.push_back({.classType = "Shop", .classMethod = "Show", .parameterType = Events::ParameterType::Void});
    event.actions.push_back({.classType = "Shop", .classMethod = "Show", .parameterType = Events::ParameterType::EventDefined});
    event.actions.push_back({.classType = "Shop", .classMethod = "Pay", .parameterType = Events::ParameterType::Component});
    // A Bonus is accepted where Pay asks for an Amount, and brings the inherited 5.
    event.actions.back().parameters.parametersComponent = object.Add<Bonus>();
    object.Add<Chest>();
    // Names the object rather than the Chest on it; the method is still found.
    event.actions.push_back({.classMethod = "Open", .actionComponent = object});
    event.Execute("offers");
    EXPECT_THAT(called, ElementsAre("shown", "page offers", "paid 5", "opened"));

    // Pay has no version taking an int, so the action ends in one complaint instead of a call.
    event.actions = {{.classType = "Shop", .classMethod = "Pay", .parameterType = Events::ParameterType::Int}};
    event.Execute();
    EXPECT_EQ(complaints.size(), 1u);
}

}  // namespace

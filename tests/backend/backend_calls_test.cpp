/*
 * Sends calls through the backend facade and checks what the player's data, the screen lock, the
 * connection flag and the answer look like afterwards. CallsTest uses the rules of the backend
 * behind a mock host, so its calls are finished when CallMethod returns. SlowCallsTest puts a host
 * in their place that keeps the callbacks, which lets a test choose the order and the kind of the
 * responses. The last test feeds a property tree to a subscriber handler directly, without a call.
 */
#include "backend/data_subscriber_handler.h"
#include "tests/backend/backend_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Backend;
using enum BackendCallLockUiType;
using Tarnwick::BackendModel::EmptyParameters;
using Tarnwick::BackendModel::StartClientParameters;
using Tarnwick::BackendModel::StartClientResponse;
using Tarnwick::BackendModel::Inventory::InventorySetItemQuantityParameter;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::IsSupersetOf;

namespace {

// Steps no frames: the task has to be finished already. Tests with the slow host must therefore
// answer the request and step before they come here.
template <class T> T Result(const Engine::Task<T>& task)
{
    EXPECT_TRUE(task.IsCompleted());
    return task.await_resume();
}

struct CallsTest : BackendTest {
    CallsTest()
    {
        rules.functions.SetDebugTooling(true);
        // Records the names as they are sent, after any renaming for an older code version.
        calls.OnMethodProcessed.Subscribe([this](const BackendMethodData& call) { processed.push_back(call.Name); });
    }
    void Start() { Result(calls.CallMethod<StartClientResponse>("ApplicationStartClient", std::make_shared<StartClientParameters>())); }
    void ShowUiLockWindow() override
    {
        // The base notes the lock before the throw, so isLocked stays right even with broken
        // windows.
        BackendTest::ShowUiLockWindow();
        if (areWindowsBroken) throw std::runtime_error("a broken listener");
    }
    void HideUiLockWindow() override
    {
        BackendTest::HideUiLockWindow();
        if (areWindowsBroken) throw std::runtime_error("a broken listener");
    }
    std::vector<std::string> processed;
    bool areWindowsBroken = false;
};

TEST_F(CallsTest, ReturnOnceTheDiffIsAppliedAndSaved)
{
    Start();
    int keys = 0;
    backend.OnNewUserDataDiff().Subscribe([&](const Backend::UserData& diff) {
        // The diff has to reach subscribers before the lock is lifted, or the player could act on
        // old data.
        EXPECT_TRUE(isLocked);
        keys = diff.InventoryUserData->ItemsData.at(0).Amount;
    });
    // The start call has saved as well, so the count begins again to see the one save of this
    // call.
    saves = 0;
    auto answer = Result(backend.CallMethod("Debug_SetItemQuantity", InventorySetItemQuantityParameter({"KeyRare", 3}), Silent));
    EXPECT_FALSE(answer.IsError);
    EXPECT_EQ(keys, 3);
    EXPECT_EQ(saves, 1);
    EXPECT_FALSE(isLocked);
}

TEST_F(CallsTest, SurviveFailingSubscribers)
{
    auto fail = [] { throw std::runtime_error("a broken listener"); };
    model.UserData.Subscribe(fail);
    model.HasConnection.Subscribe(fail);
    backend.OnNewUserDataDiff().Subscribe(fail);
    backend.OnMethodProcessed().Subscribe(fail);
    Start();
    EXPECT_TRUE(model.HasConnection.Value());
    // Broken from here on, so both showing and hiding the lock throw during the next call.
    areWindowsBroken = true;
    auto answer = Result(backend.CallMethod("Debug_SetItemQuantity", InventorySetItemQuantityParameter({"KeyRare", 3}), Silent));
    EXPECT_FALSE(answer.IsError);
    EXPECT_FALSE(isLocked);
    // One save for the start call and one for the changed quantity: a throwing subscriber must not
    // cost the player a save.
    EXPECT_EQ(saves, 2);
    EXPECT_THAT(complaints, testing::Each("a broken listener"));
}

TEST_F(CallsTest, FailWithoutAConnectionOrAKnownMethod)
{
    auto call = [&](const char* name) { return Result(backend.CallMethod(name, EmptyParameters(), Silent)).ErrorCode; };
    // Without a connection the call is turned down with 1000 before it is processed or locks the
    // screen.
    EXPECT_EQ(call("Debug_DeletePlayer"), 1000);  // not connected yet
    EXPECT_THAT(processed, IsEmpty());
    EXPECT_FALSE(isLocked);

    Start();
    EXPECT_EQ(call("Debug_DeletePlayer"), 0);
    // The refused call gives code 1 but is listed as processed and leaves the connection up, so
    // the call after it succeeds.
    EXPECT_EQ(call("Ping"), 1);  // a refusal is an answer
    EXPECT_EQ(call("Debug_DeletePlayer"), 0);
    EXPECT_THAT(processed, ElementsAre("ApplicationStartClient", "Debug_DeletePlayer", "Ping", "Debug_DeletePlayer"));
    EXPECT_THAT(complaints, ElementsAre(HasSubstr("Function with name: Ping was not registered! Add it here")));
}

TEST_F(CallsTest, OlderStableCodeHasOtherMethodNames)
{
    // Overrides the version set by the fixture, and has to come before Start(), whose method name
    // depends on it.
    model.StableCodeVersion = 11;
    Start();
    EXPECT_TRUE(model.HasConnection.Value());
    EXPECT_THAT(processed, ElementsAre("ApplicationStartClient_Update"));
}

// Responds only when the test says so.
struct SlowHost final : IFunctionHost {
    void ExecuteFunction(const ExecuteFunctionRequest& request, std::function<void(const ExecuteFunctionResult&)> resultCallback,
                         std::function<void(const PlayFabError&)> errorCallback) override
    {
        requests.push_back({request, std::move(resultCallback), std::move(errorCallback)});
    }
    struct Request {
        ExecuteFunctionRequest request;
        std::function<void(const ExecuteFunctionResult&)> answer;
        std::function<void(const PlayFabError&)> fail;
    };
    // In the order of the calls: the first call of a test is at index 0, whichever is answered
    // first.
    std::vector<Request> requests;
};

struct SlowCallsTest : BackendTest {
    // No start call is made here, so the connection is declared by hand. Otherwise the calls would
    // be turned down and no request would reach the slow host.
    SlowCallsTest() { model.HasConnection.SetValue(true); }
    SlowHost slowHost;
    BackendCallService slowCalls{model, slowHost};
    // A second facade beside the inherited one. It shares the model, the store and the fixture's
    // windows, so isLocked follows its calls.
    BackendFacade facade{container, model, slowCalls, store, *this, *this};
};

TEST_F(SlowCallsTest, ScreensStayLockedUntilTheLastResponse)
{
    auto first = facade.CallMethod("First", EmptyParameters(), Visible);
    auto second = facade.CallMethod("Second", EmptyParameters(), Silent);
    EXPECT_EQ(slowHost.requests[0].request.FunctionParameter->ServerVersion, 12);

    // The later call is answered first. The first one is still open, so the lock has to stay.
    slowHost.requests[1].answer({R"({"IsError":false})"});
    Step(2);
    EXPECT_FALSE(Result(second).IsError);
    EXPECT_TRUE(isLocked);

    slowHost.requests[0].answer({"no answer"});  // an unreadable answer ends the call, too
    Step(2);
    EXPECT_TRUE(Result(first).IsError);
    EXPECT_FALSE(isLocked);
}

TEST_F(SlowCallsTest, ErrorsOfTheServiceBecomeFailures)
{
    auto broken = facade.CallMethod("Any", EmptyParameters(), None);
    slowHost.requests[0].fail({42});
    Step(2);
    EXPECT_EQ(Result(broken).ErrorCode, 42);
    EXPECT_TRUE(model.HasConnection.Value());

    auto offline = facade.CallMethod("Any", EmptyParameters(), None);
    // Code 1123 stands for a lost connection: the caller sees 1000 and HasConnection drops. Code
    // 42 above is passed on unchanged and leaves the connection up.
    slowHost.requests[1].fail({1123});
    Step(2);
    EXPECT_EQ(Result(offline).ErrorCode, 1000);
    EXPECT_FALSE(model.HasConnection.Value());
}

TEST_F(CallsTest, TheRulesLearnTheRemoteSwitches)
{
    Start();
    // A ready backend is not enough: the config has to wait until the switches are known as well.
    // The fixture turns on DisableMetaTutorial, which must end up as IsTutorialDisabled in the
    // player's data.
    areSwitchesKnown = false;
    auto sent = backend.InitializeClientConfig({});
    model.IsBackendReady.SetValue(true);
    Step(5);
    EXPECT_FALSE(backend.IsClientConfigSet());
    areSwitchesKnown = true;
    Step(5);
    EXPECT_TRUE(backend.IsClientConfigSet());
    EXPECT_TRUE(backend.UserData().Value()->PlayerUserData->IsTutorialDisabled);
}

TEST_F(CallsTest, SubscribersGetTheRecordUnderTheirKey)
{
    // The key is a path: "items", then "first", which leads to the record with Amount 3.
    DataSubscriberHandler<Tarnwick::BackendModel::Inventory::InventoryItemData> handler("items/first");
    int amount = 0;
    Engine::Action<void(const Tarnwick::BackendModel::Inventory::InventoryItemData&)> take = [&](auto& item) { amount += item.Amount; };
    handler.AddSubscriber(take);
    auto tree = Halvene::Serialization::Json::GetPropertyTreeFromJson(R"({"items":{"first":{"Id":"KeyRare","Amount":3}}})");
    handler.HandleDataUpdated(*tree);
    EXPECT_EQ(amount, 3);

    // This tree starts below "items", so the path leads nowhere. The handler complains and does
    // not call the subscriber, and amount stays 3 instead of becoming 6.
    handler.HandleDataUpdated(*tree->GetPropertyTree("items"));
    handler.RemoveSubscriber(take);
    // The second removal finds no subscriber and must end in a complaint, not in an exception.
    handler.RemoveSubscriber(take);
    EXPECT_EQ(amount, 3);
    EXPECT_THAT(complaints, IsSupersetOf({HasSubstr("There is no data with key: items/first"), HasSubstr("not contained")}));
}

}  // namespace

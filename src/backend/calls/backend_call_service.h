// Sends calls to the function host even while the connection seems to be down, and learns the connection's state from the responses.
// Features call through BackendFacade.
#pragma once
#include "backend/backend_model.h"
#include "backend/calls/function_host.h"
#include "data/records/general/backend_response.h"
#include "engine/flows/task.h"
#include "engine/json/json.h"
#include "toolkit/observable/observable_event.h"

#include <chrono>

namespace Tarnwick::Backend {

struct BackendMethodData {
    std::string Name;                    // as it was sent
    std::int64_t ExecutionDuration = 0;  // milliseconds
    bool Error = false;
};

namespace ResponseFactory {
// Used both when the facade refuses a call without sending it and when the host reports no
// connection, so callers see the same error.
inline BackendResponse<> NoInternetResponse()
{
    return BackendResponse<>::Fail(BackendError::NoInternetMessage, BackendError::NoInternetCode);
}
}  // namespace ResponseFactory

// What belongs to a single call lives in Call and HostAnswer, not in members, so calls may
// overlap.
class BackendCallService : public Engine::TaskOwner {
public:
    BackendCallService(BackendModel& model, IFunctionHost& host) : model_(model), host_(host) {}
    // Called here so that the flows end while the events below still exist; members are destroyed
    // after this body.
    ~BackendCallService() { EndTasks(); }

    ObservableEvent<BackendMethodData> OnMethodProcessed;
    ObservableEvent<UserData> OnNewUserDataDiff;  // before the caller gets the response

    // The order matters: the response is read, the model and the diff's listeners learn of it,
    // Finish reports the call, and only then does the caller get it.
    template <class Data = void>
    Engine::Task<BackendResponse<Data>> CallMethod(std::string methodName,
                                                   std::shared_ptr<Tarnwick::BackendModel::RequestParameters> parameters)
    {
        // Starts the clock and keeps the sent name, of which the host gets a copy, for the report
        // at the end.
        Call call(NameToSend(std::move(methodName)));
        auto result = co_await Execute(call.name, std::move(parameters));
        BackendResponse<Data> answer;
        if (result.error) answer = TakeError(*result.error);
        else {
            // Execute returns once text or error is set, so without an error the text is there.
            answer = Read<Data>(call.name, *result.text);
            TakeAnswer(answer);
        }
        Finish(call, answer);
        co_return answer;
    }

    void AllowDeveloperFunctions() { host_.AllowDeveloperFunctions(); }

private:
    struct Call {
        explicit Call(std::string sentName) : name(std::move(sentName)) {}
        std::string name;
        // Steady, so that a change of the system's time cannot distort the duration.
        std::chrono::steady_clock::time_point start = std::chrono::steady_clock::now();
    };
    // Both are empty until the host calls back; CallMethod looks at the error first.
    struct HostAnswer {
        std::optional<std::string> text;
        std::optional<PlayFabError> error;
    };
    std::string NameToSend(std::string methodName) const;
    Engine::Task<HostAnswer> Execute(std::string name, std::shared_ptr<Tarnwick::BackendModel::RequestParameters> parameters);
    // Turns a JsonError into a failed response, so that CallMethod continues to TakeAnswer and
    // Finish as usual.
    template <class Data> static BackendResponse<Data> Read(const std::string& name, const std::string& text)
    {
        try {
            return Engine::FromJson<BackendResponse<Data>>(text);
        } catch (const Engine::JsonError& error) {
            return Unreadable(name, error);
        }
    }
    static BackendResponse<> Unreadable(const std::string& name, const Engine::JsonError& error);
    void TakeAnswer(const BackendResponse<>& answer);
    BackendResponse<> TakeError(const PlayFabError& error);
    void Finish(const Call& call, const BackendResponse<>& answer);

    BackendModel& model_;
    IFunctionHost& host_;
};

}  // namespace Tarnwick::Backend

/*
 * Turns the host's callbacks into a flow that can be awaited, and keeps HasConnection in step with
 * what comes back. CallMethod in the header leads through the steps: NameToSend, Execute, then
 * TakeAnswer or TakeError, and at last Finish. The model supplies the stable version and receives
 * the state of the connection.
 */
#include "backend/calls/backend_call_service.h"

#include "backend/calls/backend_constants.h"
#include "framework/log/log.h"
#include "toolkit/waits/task_waits.h"

namespace Tarnwick::Backend {

std::string BackendCallService::NameToSend(std::string methodName) const
{
    // With CodeVersion 12, a stable version of 11 sends "Ping_Update" and 12 sends "Ping".
    // StableCodeVersion starts at 0, so the suffix is added until a version is known.
    return model_.StableCodeVersion >= BackendConstants::CodeVersion ? methodName : methodName + BackendConstants::UpdateSuffix;
}

Engine::Task<BackendCallService::HostAnswer>
BackendCallService::Execute(std::string name, std::shared_ptr<Tarnwick::BackendModel::RequestParameters> parameters)
{
    // Written into the caller's object, which is shared and not copied.
    parameters->ServerVersion = BackendConstants::CodeVersion;
    auto answer = std::make_shared<HostAnswer>();  // shared with the host, which may answer after this flow has ended
    // A host may answer inside this call; then the loop below ends without waiting for a frame.
    host_.ExecuteFunction(
        {std::move(name), std::move(parameters)}, [answer](const ExecuteFunctionResult& result) { answer->text = result.FunctionResult; },
        [answer](const PlayFabError& error) { answer->error = error; });
    while (!answer->text && !answer->error) co_await WaitForFrame({});
    co_return std::move(*answer);
}

// For the caller, this is a failure like any other, after which the player may try again.
BackendResponse<> BackendCallService::Unreadable(const std::string& name, const Engine::JsonError& error)
{
    Halvene::Log::ErrorFormat("The answer to {0} cannot be read: {1}", name, error.what());
    return BackendResponse<>::Fail("unreadable answer", 0);
}

void BackendCallService::TakeAnswer(const BackendResponse<>& answer)
{
    SetSafely(model_.HasConnection, answer.ErrorCode != BackendError::NoInternetCode);  // a refusal by a rule is a response, too
    if (!answer.IsError && answer.UserDataDiff) Engine::Guarded([&] { OnNewUserDataDiff.Fire(*answer.UserDataDiff); });
}

BackendResponse<> BackendCallService::TakeError(const PlayFabError& error)
{
    // Other errors say nothing about the connection, so HasConnection stays as it was.
    if (error.Error != PlayFabError::NoConnection) return BackendResponse<>::Fail("playfab internal error", error.Error);
    SetSafely(model_.HasConnection, false);
    return ResponseFactory::NoInternetResponse();
}

void BackendCallService::Finish(const Call& call, const BackendResponse<>& answer)
{
    auto duration = std::chrono::steady_clock::now() - call.start;
    BackendMethodData data{call.name, std::chrono::duration_cast<std::chrono::milliseconds>(duration).count(), answer.IsError};
    // Comes after the diff event and before the caller gets the response, for failed calls too.
    Engine::Guarded([&] { OnMethodProcessed.Fire(data); });
}

}  // namespace Tarnwick::Backend

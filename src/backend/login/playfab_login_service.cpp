/*
 * Creates the login controllers named in the configuration, picks one for each login and runs
 * logins and links so that at most one of each is under way. A login passes from LogInAsync
 * through ChooseActive, if no key is given, to LogInWith and StartLogIn, which stores the answer
 * and then raises the event. Linking needs that stored answer, so a login must have succeeded
 * before it. The choice of controller rests on flags kept on this device, which is why LogInAsync
 * waits for the settings first.
 */
#include "backend/login/playfab_login_service.h"

#include "backend/login/device_flags.h"
#include "backend/login/in_time.h"
#include "engine/description/classes.h"
#include "engine/flows/waits.h"
#include "framework/core/core.h"
#include "framework/json/json.h"
#include "framework/log/log.h"

#include <fmt/format.h>

namespace Halvene::PlayFab {

using Engine::CompletedTask;
using Engine::Task;

namespace {
// Set when ChooseActive picks the default controller although nothing is linked, so that this is
// tried once per device.
const std::string wasDefaultTried = "PlayFabLoginController_DefaultOneTimeCheck";

// Logs as well as building the error, so IsLinked and SetLinkedState call it just for the warning.
PlayFabError NotFound(const std::string& key)
{
    PlayFabError error{PlayFabError::Unknown, "Login controller '" + key + "' not found."};
    Log::Warning(error.ErrorMessage);
    return error;
}
PlayFabError Refuse(std::string reason)
{
    Log::Error(reason);
    return {PlayFabError::Unknown, std::move(reason)};
}
}  // namespace

PlayFabLoginService::~PlayFabLoginService()
{
    // The service's own tasks end before those of the controllers, because they wait for
    // controllers and use the members.
    EndTasks();
    for (auto& [key, controller] : controllers_) controller->EndTasks();  // a conflict that is still held may refer to it
}

// The settings come first, since Create and the key getters read them. Keys must differ: a later
// definition with the same key would replace the controller in the map, while anonymous_ would
// still hold the earlier one.
void PlayFabLoginService::OnInitialize()
{
    settings_ = Core::Config().GetDeserializedPropertyTree<PlayFabLoginConfigNode>(PlayFabLoginConfigNode::ConfigKey);
    Create(settings_->anonymousLoginControllerDefinition);
    anonymous_ = Find(settings_->anonymousLoginControllerDefinition.key);
    for (auto& definition : settings_->loginControllersDefinitions) Create(definition);
}

// An unknown class is logged and left out, so the remaining controllers still work and Find
// returns null for this key.
void PlayFabLoginService::Create(const PlayFabLoginControllerDefinition& definition)
{
    auto controller = Engine::Classes::Known().Create<PlayFabLoginController>(definition.type);
    if (!controller) return Log::ErrorFormat("Unable to find type '{0}' for login controller '{1}'.", definition.type, definition.key);
    controller->Setup(definition, settings_->loginCombinedInfoRequestParam);
    controllers_[definition.key] = std::move(controller);
}

PlayFabLoginService::Controller PlayFabLoginService::Find(const std::string& key) const
{
    auto found = controllers_.find(key);
    return found == controllers_.end() ? nullptr : found->second;
}

// The device's settings say what is linked. Without them, the login continues as if nothing were.
Task<> PlayFabLoginService::WaitForFlags()
{
    auto& data = *Core::Data();
    auto* settings = data.FindContainer(data.DefaultLocalContainerKey());
    while (settings && settings->IsInitializing()) co_await Engine::NextFrame{};
}

PlayFabLoginService::Controller PlayFabLoginService::ChooseActive()
{
    // The order in the configuration decides. With A and B both linked but A not available, B is
    // chosen.
    for (auto& definition : settings_->loginControllersDefinitions)
        if (auto controller = Find(definition.key); controller && controller->IsLinked() && controller->IsAvailableToUse())
            return controller;
    // A linked device already leads to an account, so the default controller is not tried in its
    // place.
    if (anonymous_ && anonymous_->IsLinked()) return anonymous_;
    auto standard = Find(DefaultLoginControllerKey());
    // The default controller gets its one attempt only if all these conditions hold. Otherwise the
    // result is the anonymous one, which may be null; LogInAsync turns that into an error.
    if (!mayTryDefault_ || !standard || standard->IsLinked() || !standard->IsAvailableToUse() || ReadFlag(wasDefaultTried))
        return anonymous_;
    // Marked before the attempt, not after its success: if this login fails, the next choice falls
    // back to the anonymous controller. The save is not awaited, because this method is no
    // coroutine.
    KeepFlag(wasDefaultTried, true).Forget();
    return standard;
}

Task<LoginResult> PlayFabLoginService::LogInAsync()
{
    co_await WaitForFlags();
    // Checked after the wait, during which another caller may have started a login. Taking its
    // controller lets this call share that login; a different one would be refused by LogInWith.
    auto controller = IsLoggingIn() ? current_ : ChooseActive();
    if (!controller) co_return LoginResult{NotFound(AnonymousLoginControllerKey())};
    co_return co_await LogInWith(std::move(controller));
}

// Skips both the wait for the flags and the choice, since the caller names the controller.
Task<LoginResult> PlayFabLoginService::LogInAsync(std::string controllerKey)
{
    if (auto controller = Find(controllerKey)) return LogInWith(std::move(controller));
    return CompletedTask(LoginResult{NotFound(controllerKey)});
}

// Has three outcomes: with no login running it starts one, with the same controller it returns the
// running task, and with another controller it returns an error at once and leaves the running
// login alone.
Task<LoginResult> PlayFabLoginService::LogInWith(Controller controller)
{
    if (!IsLoggingIn()) {
        Log::InfoFormat("PlayFab Login with '{0}'.", controller->IdentityProvider());
        current_ = controller;
        login_ = StartLogIn(std::move(controller));
    } else if (controller == current_)
        Log::Warning("PlayFab Login Service Login called, while login request already in progress. This is unexpected, please check your "
                     "code.");
    else {
        PlayFabError error{PlayFabError::Unknown,
                           fmt::format("PlayFab Login Service. Failing login request for '{0}' because login is already in progress "
                                       "using different login controller: '{1}'",
                                       controller->IdentityProvider(), current_->IdentityProvider())};
        Log::Warning(error.ErrorMessage);
        return CompletedTask(LoginResult{std::move(error)});
    }
    return *login_;
}

Task<LoginResult> PlayFabLoginService::StartLogIn(Controller controller)
{
    co_await Engine::NextFrame{};  // so that no caller gets the result within its own call
    auto login = co_await controller->SendLogIn(Session::Main);
    // A failed login resets this but keeps answer_ from an earlier success.
    isLoggedIn_ = bool{login};
    if (!login) {
        loginFailed_.Raise(*login.error);
        co_return login;
    }
    // Stored before the event, so that its handlers can already read LastLoginAnswer. The task
    // goes on after the event, so IsLoggingIn is still true for them.
    answer_ = login.result;
    playerLoggedIn_.Raise();  // at once, since whatever is saved from now on belongs to this account
    if (!controller->IsLinked()) co_await controller->SetLinked(true);  // or the next start could choose another account
    co_await controller->SendWhatFollowsLogIn();
    // A missing id and an empty one are treated alike: the account does not know this device yet.
    // The request does not force, and its result is ignored, so a failure here does not spoil the
    // login.
    if (anonymous_ && anonymous_ != controller && login.result.AndroidDeviceId.value_or("").empty())
        co_await anonymous_->SendLink(false);  // so that this device alone can also find the account
    co_return login;
}

Task<AccountLinkResult> PlayFabLoginService::LinkAsync(ConflictHandler onConflict)
{
    if (!DefaultLoginControllerKey().empty()) return LinkAsync(DefaultLoginControllerKey(), std::move(onConflict));
    return CompletedTask(
        AccountLinkResult{Refuse("Link failed. Default login controller is undefined. Check 'PlayFabLoginConfigNode' to define it.")});
}

Task<AccountLinkResult> PlayFabLoginService::LinkAsync(std::string controllerKey, ConflictHandler onConflict)
{
    auto controller = Find(controllerKey);
    if (!controller) return CompletedTask(AccountLinkResult{NotFound(controllerKey)});
    if (!answer_) return CompletedTask(AccountLinkResult{Refuse("Link failed. Nobody is logged in.")});
    // A second link is refused rather than given the running task, since it may have another
    // controller and another handler.
    if (IsLinking())
        return CompletedTask(AccountLinkResult{
            Refuse("PlayFab Login Service AccountLink already in progress. Cannot start two account link processes at once.")});
    Log::InfoFormat("PlayFab LinkAccount with '{0}'.", controller->IdentityProvider());
    // Link takes the answer by value, so a later login does not change the account that a running
    // link works with.
    linking_ = controller->Link(*answer_, std::move(onConflict));
    return *linking_;
}

Task<AccountLinkResult> PlayFabLoginService::UnlinkAsync()
{
    if (!DefaultLoginControllerKey().empty()) return UnlinkAsync(DefaultLoginControllerKey());
    return CompletedTask(
        AccountLinkResult{Refuse("Unlink failed. Default login controller is undefined. Check 'PlayFabLoginConfigNode' to define it.")});
}

Task<AccountLinkResult> PlayFabLoginService::UnlinkAsync(std::string controllerKey)
{
    auto controller = Find(controllerKey);
    if (!controller) return CompletedTask(AccountLinkResult{NotFound(controllerKey)});
    Log::InfoFormat("PlayFab Unlink from '{0}'.", controller->IdentityProvider());
    return controller->Unlink();
}

bool PlayFabLoginService::IsLinked(const std::string& controllerKey)
{
    if (auto controller = Find(controllerKey)) return controller->IsLinked();
    NotFound(controllerKey);
    return false;
}

// Changes only what this device remembers and sends no link request. The merge in AccountLinks
// needs this, as the link itself then returns without setting the flag.
Task<bool> PlayFabLoginService::SetLinkedState(std::string controllerKey, bool isLinked)
{
    auto controller = Find(controllerKey);
    if (!controller) {
        NotFound(controllerKey);
        return CompletedTask(false);
    }
    Log::InfoFormat("PlayFab SetLinkedState of '{0}' to '{1}'.", controller->IdentityProvider(), isLinked);
    return controller->SetLinked(isLinked);
}

namespace {
struct MergeRequest {
    std::string AccountFrom, AccountTo, GameTitleId, Reason;
    FIELDS(MergeRequest, AccountFrom, AccountTo, GameTitleId, Reason)
};
// Success starts as false, so a reply that cannot be read counts as a failure.
struct MergeReply {
    bool success = false;
    std::string dvErrorCode;
    FIELDS(MergeReply, success, dvErrorCode)
};
}  // namespace

// Returns false in three cases: no usable answer, which includes none within the 15 seconds of
// InTime, a reply that cannot be read, or a reply that reports failure. Repeating is left to the
// caller; AccountLinks makes up to three attempts.
Task<bool> PlayFabLoginService::MergeAccount(std::string fromAccount, std::string toAccount, std::string controllerName,
                                             BackendLoginType loginType)
{
    namespace Json = Serialization::Json;
    auto& client = *Core::GetService<IPlayFabClient>();
    MergeRequest request{std::move(fromAccount), std::move(toAccount), client.TitleId(),
                         fmt::format("Merge by {} by controller {}", Engine::NameOf(loginType), controllerName)};
    auto answer = co_await InTime(client.ExecuteFunction("MasterAccountsMergeTitle", Json::SerializeToString(request)));
    if (!answer) co_return false;
    MergeReply reply;
    try {
        reply = *Json::DeserializeFromString<MergeReply>(answer.result);
    } catch (const std::exception& error) {
        // The parser's message takes the place of the error code, so the log line below covers
        // both kinds of failure.
        reply.dvErrorCode = error.what();
    }
    if (!reply.success) Log::ErrorFormat("Error on player device get Merge result {0}", reply.dvErrorCode);
    co_return reply.success;
}

}  // namespace Halvene::PlayFab

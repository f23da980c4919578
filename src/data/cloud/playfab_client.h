// Access to the hosted game-backend service: accounts, each player's data there, and named functions. Get it with
// Core::GetService<IPlayFabClient>(); the configuration chooses the implementation. Results arrive later, on the main thread, and report
// failures too: none of these tasks throws.
#pragma once
#include "engine/flows/task.h"
#include "framework/core/service_class.h"

#include <map>
#include <optional>
#include <string>
#include <variant>
#include <vector>

namespace Halvene::PlayFab {

struct PlayFabError {
    static constexpr int Unknown = 1;
    static constexpr int AccountNotFound = 1001;
    static constexpr int AccountAlreadyLinked = 1011;
    static constexpr int LinkedAccountAlreadyClaimed = 1012;
    static constexpr int AccountNotLinked = 1014;
    static constexpr int NoConnection = 1123;
    static constexpr int LinkedIdentifierAlreadyClaimed = 1184;
    static constexpr int FileOperationPending = 1350;

    int Error = 0;  // the service's own code
    std::string ErrorMessage = {};
};

template <class Result = std::monostate> struct Answer {
    std::optional<PlayFabError> error;  // empty on success
    Result result = {};
    explicit operator bool() const { return !error; }
};

// What a player signs in with. An account can have one identity of each kind.
enum class IdentityKind : std::int32_t { AndroidDevice, GamePlayServices, GoogleAccount };
struct Identity {
    IdentityKind kind{};
    std::string token;  // the device's identifier, or the code that the platform gave
};

// What a login returns besides the account.
struct LoginInfoRequest {
    bool GetUserData = false;
    bool GetTitleData = false;
    bool GetUserAccountInfo = false;
    bool GetPlayerProfile = false;
    FIELDS(LoginInfoRequest, GetUserData, GetTitleData, GetUserAccountInfo, GetPlayerProfile)
};

struct EntityKey {
    std::string Id;
    std::string Type;
};
using Records = std::map<std::string, std::string>;

// Data that was not requested is absent.
struct LoginAnswer {
    std::string PlayFabId;
    EntityKey Entity;
    std::optional<std::string> AndroidDeviceId;
    std::optional<std::string> DisplayName;
    std::optional<Records> TitleData;
    std::optional<Records> UserData;
    std::uint32_t UserDataVersion = 0;
};

struct IPlayFabClient {
    static constexpr ServiceTypeKey TypeKey{"playFabClientType", "Halvene.PlayFab.LocalPlayFabClient"};
    virtual ~IPlayFabClient() = default;

    virtual std::string TitleId() const = 0;  // the game, as the service knows it

    // All later calls use the account of the last main login. A separate login only looks at an account.
    enum class Session { Main, Separate };
    virtual Engine::Task<Answer<LoginAnswer>> LogIn(Identity identity, bool createAccount, LoginInfoRequest info, Session session) = 0;
    virtual Engine::Task<Answer<>> Link(Identity identity, bool force) = 0;  // `force`: even if another account has it
    virtual Engine::Task<Answer<>> Unlink(IdentityKind kind) = 0;
    virtual Engine::Task<Answer<std::string>> ExecuteFunction(std::string name, std::string parameters) = 0;  // JSON both ways

    virtual Engine::Task<Answer<>> UpdateUserData(Records values, std::vector<std::string> keysToRemove) = 0;

    // Files of an entity. An upload is initiated, sent to the address that this returns, and finalized; until then the old file remains.
    virtual Engine::Task<Answer<Records>> GetFiles(EntityKey entity) = 0;  // addresses by file name
    virtual Engine::Task<Answer<std::string>> InitiateFileUpload(EntityKey entity, std::string name) = 0;
    virtual Engine::Task<Answer<>> AbortFileUpload(EntityKey entity, std::string name) = 0;
    virtual Engine::Task<Answer<>> FinalizeFileUpload(EntityKey entity, std::string name) = 0;
    virtual Engine::Task<Answer<>> DeleteFile(EntityKey entity, std::string name) = 0;
    // Over https only.
    virtual Engine::Task<Answer<std::string>> Download(std::string address) = 0;
    virtual Engine::Task<Answer<>> Upload(std::string address, std::string bytes) = 0;
};

}  // namespace Halvene::PlayFab

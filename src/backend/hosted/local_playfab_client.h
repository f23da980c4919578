// Stands in for the hosted service: keeps accounts, the players' records and their files in a folder of this device. Faults come when
// somebody asks for them.
#pragma once
#include "data/cloud/playfab_client.h"
#include "engine/description/names.h"
#include "engine/files/safe_file.h"

namespace Halvene::PlayFab {

ENUMERATORS(IdentityKind, AndroidDevice, GamePlayServices, GoogleAccount)

class LocalPlayFabClient final : public CoreService, public IPlayFabClient {
public:
    using RequiredServices = ServiceTypes<>;
    LocalPlayFabClient();
    ~LocalPlayFabClient() override { EndTasks(); }

    // The next call of that name ("UpdateUserData") gets this error; what it would have done is not done. Several can wait.
    void FailNext(const std::string& call, PlayFabError error) { faults_.emplace(call, std::move(error)); }
    double Seconds = 0;  // that an answer takes at least

    Engine::Task<Answer<LoginAnswer>> LogIn(Identity identity, bool createAccount, LoginInfoRequest info, Session session) override;
    Engine::Task<Answer<>> Link(Identity identity, bool force) override;
    Engine::Task<Answer<>> Unlink(IdentityKind kind) override;
    Engine::Task<Answer<std::string>> ExecuteFunction(std::string name, std::string parameters) override;
    Engine::Task<Answer<>> UpdateUserData(Records values, std::vector<std::string> keysToRemove) override;
    Engine::Task<Answer<Records>> GetFiles(EntityKey entity) override;
    Engine::Task<Answer<std::string>> InitiateFileUpload(EntityKey entity, std::string name) override;
    Engine::Task<Answer<>> AbortFileUpload(EntityKey entity, std::string name) override;
    Engine::Task<Answer<>> FinalizeFileUpload(EntityKey entity, std::string name) override;
    Engine::Task<Answer<>> DeleteFile(EntityKey entity, std::string name) override;
    Engine::Task<Answer<std::string>> Download(std::string address) override;
    Engine::Task<Answer<>> Upload(std::string address, std::string bytes) override;

    struct Account {
        std::map<IdentityKind, std::string> identities;
        std::string displayName;
        Records userData;
        std::uint32_t userDataVersion = 0;
        Records files;
        std::map<std::string, std::optional<std::string>> uploads;  // that are not finalized yet, by the file's name
        FIELDS(Account, identities, displayName, userData, userDataVersion, files, uploads)
    };
    struct State {
        std::map<std::string, Account> accounts;  // by their identifiers
        Records titleData;
        FIELDS(State, accounts, titleData)
    };
    State& Stored() { return state_; }
    void Save() const;

protected:
    void OnInitialize() override {}

private:
    // The time that an answer takes, and the error that was asked for.
    Engine::Task<std::optional<PlayFabError>> Arrive(std::string call);
    std::pair<const std::string, Account>* FindAccount(const Identity& identity);
    LoginAnswer Describe(const std::string& id, const Account& account, const LoginInfoRequest& info) const;
    std::string Merge(const std::string& parameters);

    Engine::SafeFile file_;
    State state_;
    std::string player_;  // the identifier of the account that is logged in
    std::multimap<std::string, PlayFabError> faults_;
};

}  // namespace Halvene::PlayFab

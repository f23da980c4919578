// Stands in for the hosted service: keeps accounts, the players' records and their files in a folder on this device. Faults of the service
// are simulated only on request.
#pragma once
#include "data/cloud/playfab_client.h"
#include "engine/description/names.h"
#include "engine/files/safe_file.h"

#include <set>

namespace Halvene::PlayFab {

ENUMERATORS(IdentityKind, AndroidDevice, GamePlayServices, GoogleAccount)

class LocalPlayFabClient final : public CoreService, public IPlayFabClient {
public:
    using RequiredServices = ServiceTypes<>;
    LocalPlayFabClient();
    ~LocalPlayFabClient() override { EndTasks(); }

    // Makes the next call with that name ("UpdateUserData") fail with this error, without any effect. Several errors can be queued.
    void FailNext(const std::string& call, PlayFabError error) { faults_.emplace(call, std::move(error)); }
    double Seconds = 0;  // the least time that an answer takes

    std::string TitleId() const override { return "pellaro"; }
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
        std::string id;
        std::map<IdentityKind, std::string> identities;
        std::string displayName;
        Records userData;
        std::uint32_t userDataVersion = 0;
        Records files;
        std::map<std::string, std::optional<std::string>> uploads;  // not finalized yet, by file name
        FIELDS(Account, id, identities, displayName, userData, userDataVersion, files, uploads)
    };
    struct State {
        std::map<std::string, Account> accounts;  // by their identifiers
        Records merged;                           // accounts that no longer exist, and the ones into which they were merged
        Records titleData;                        // overrides the default data of the game
        FIELDS(State, accounts, merged, titleData)
    };
    State& Stored() { return state_; }
    std::optional<PlayFabError> Save() const;  // empty: the state is saved

protected:
    void OnInitialize() override {}

private:
    // Waits as long as an answer takes, and returns the requested error, if any.
    Engine::Task<std::optional<PlayFabError>> Arrive(std::string call);
    Account* Find(const std::string& id);  // follows merges; null if there is no such account
    Account& Get(const std::string& id);
    Account* FindOwner(const Identity& identity);
    static bool Verify(Identity& identity);
    Records DescribeTitle() const;
    LoginAnswer Describe(const Account& account, const LoginInfoRequest& info) const;
    std::string Merge(const std::string& parameters);

    Engine::SafeFile file_;
    State state_;
    std::string player_;          // the identifier of the account that is logged in
    int logins_ = 0;              // number of main logins requested so far
    std::set<std::string> seen_;  // accounts that have been logged in to since the start
    std::multimap<std::string, PlayFabError> faults_;
};

}  // namespace Halvene::PlayFab

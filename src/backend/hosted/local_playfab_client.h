// Stands in for the hosted service: keeps accounts, the players' records and their files in a folder of this device. Faults come when
// somebody asks for them.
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

    // The next call of that name ("UpdateUserData") gets this error; what it would have done is not done. Several can wait.
    void FailNext(const std::string& call, PlayFabError error) { faults_.emplace(call, std::move(error)); }
    double Seconds = 0;  // that an answer takes at least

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
        std::map<std::string, std::optional<std::string>> uploads;  // that are not finalized yet, by the file's name
        FIELDS(Account, id, identities, displayName, userData, userDataVersion, files, uploads)
    };
    struct State {
        std::map<std::string, Account> accounts;  // by their identifiers
        Records merged;                           // accounts that are gone, and those that have everything of them now
        Records titleData;                        // what it says of the game in place of the usual
        FIELDS(State, accounts, merged, titleData)
    };
    State& Stored() { return state_; }
    std::optional<PlayFabError> Save() const;  // none: the state is kept

protected:
    void OnInitialize() override {}

private:
    // The time that an answer takes, and the error that was asked for.
    Engine::Task<std::optional<PlayFabError>> Arrive(std::string call);
    Account* Find(const std::string& id);  // also what a merged one has become; none when there is none
    Account& Get(const std::string& id);
    Account* FindOwner(const Identity& identity);
    static bool Verify(Identity& identity);
    Records DescribeTitle() const;
    LoginAnswer Describe(const Account& account, const LoginInfoRequest& info) const;
    std::string Merge(const std::string& parameters);

    Engine::SafeFile file_;
    State state_;
    std::string player_;          // the identifier of the account that is logged in
    int logins_ = 0;              // that were asked for, without those that only look
    std::set<std::string> seen_;  // those to which somebody has logged in since the start
    std::multimap<std::string, PlayFabError> faults_;
};

}  // namespace Halvene::PlayFab

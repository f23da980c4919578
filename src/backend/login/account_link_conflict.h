// The identity that a player signs in with already belongs to another account. The handler decides, once, which of the two accounts to
// keep:
//
//     Task<> AccountLinks::OnAccountLinkConflict(std::shared_ptr<AccountLinkConflict> conflict)
//     {
//         auto other = co_await conflict->GetAlternativePlayerProfileAsync();
//         if (other && other.result.UserDataVersion > 0) conflict->UseAlternativeAccount();
//     }
//
// The link waits for the decision. If the last reference to the conflict is dropped without one, the link fails.
#pragma once
#include "data/cloud/playfab_client.h"
#include "engine/actions/action.h"
#include "engine/description/names.h"
#include "engine/flows/completion.h"

namespace Halvene::PlayFab {
class PlayFabLoginController;
}

namespace Halvene::GameBackend {

enum class BackendLoginType : std::int32_t {
    DeviceId,
    AndroidDeviceId,
    IOSDeviceId,
    CustomDeviceId,
    GameCenter,
    AppleAccount,
    GoogleAccount,
    Facebook
};
ENUMERATORS(BackendLoginType, DeviceId, AndroidDeviceId, IOSDeviceId, CustomDeviceId, GameCenter, AppleAccount, GoogleAccount, Facebook)

using LoginResult = PlayFab::Answer<PlayFab::LoginAnswer>;

struct AccountLink {
    bool IsCoreRestartRequired = false;  // the player chose the other account, which is used from the next start on
};
using AccountLinkResult = PlayFab::Answer<AccountLink>;

class AccountLinkConflict {
public:
    enum class Resolution { UseCurrentAccount, UseAlternativeAccount, Fail, External };
    AccountLinkConflict(PlayFab::LoginAnswer current, std::shared_ptr<PlayFab::PlayFabLoginController> alternative);
    AccountLinkConflict(const AccountLinkConflict&) = delete;
    AccountLinkConflict& operator=(const AccountLinkConflict&) = delete;
    ~AccountLinkConflict() { FailConflictResolution(); }

    const std::string ControllerName;  // of the identity that is in conflict
    const BackendLoginType ControllerLoginType;

    const PlayFab::LoginAnswer& GetCurrentPlayerProfile() const { return current_; }  // the account that is logged in
    Engine::Task<LoginResult> GetAlternativePlayerProfileAsync();  // the one that has the identity; an error if it cannot be read

    // Only the first decision counts.
    void UseCurrentAccount() { resolution_.Complete(Resolution::UseCurrentAccount); }          // it gets the identity
    void UseAlternativeAccount() { resolution_.Complete(Resolution::UseAlternativeAccount); }  // from the next start on
    void FailConflictResolution() { resolution_.Complete(Resolution::Fail); }
    void MarkConflictResolved() { resolution_.Complete(Resolution::External); }  // by other means, such as a merge
    bool IsResolved() const { return resolution_.IsCompleted(); }
    Engine::Task<Resolution> WaitForResolution() const { return resolution_.Task(); }

private:
    PlayFab::LoginAnswer current_;
    std::shared_ptr<PlayFab::PlayFabLoginController> alternative_;
    Engine::Completion<Resolution> resolution_;
};
using ConflictHandler = Engine::Action<void(std::shared_ptr<AccountLinkConflict>)>;

}  // namespace Halvene::GameBackend

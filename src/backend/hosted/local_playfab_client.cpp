/*
 * Plays the service on this device: state_ holds the accounts, is read from a JSON file at the
 * start and written whole by Save. Each request is a coroutine that waits in Arrive, which may
 * return a requested fault, and touches state_ after that, so a fault leaves the accounts
 * unchanged. A main LogIn sets player_, on which Link, Unlink and UpdateUserData act, while the
 * file calls name their account themselves. A new file takes InitiateFileUpload, Upload and
 * FinalizeFileUpload in that order, and GetFiles and Download do not show it before the last step.
 */
#include "backend/hosted/local_playfab_client.h"

#include "backend/calls/backend_constants.h"
#include "backend/hosted/local_game_services.h"
#include "engine/files/files.h"
#include "engine/flows/waits.h"
#include "engine/values/guid.h"
#include "framework/core/core.h"
#include "framework/json/json.h"
#include "framework/log/log.h"

#include <algorithm>

namespace Halvene::PlayFab {

using Engine::Task;
namespace Json = Serialization::Json;

namespace {
PlayFabError NotLoggedIn() { return {PlayFabError::Unknown, "nobody is logged in"}; }
PlayFabError Unproven() { return {PlayFabError::Unknown, "nothing proves that the player has this identity"}; }
PlayFabError NoSuchFile() { return {PlayFabError::Unknown, "there is no such file"}; }

// "local://ACCOUNT/FILE"
constexpr std::string_view scheme = "local://";
std::string AddressOf(const EntityKey& entity, const std::string& name) { return std::string(scheme) + entity.Id + "/" + name; }
std::pair<std::string, std::string> ReadAddress(std::string_view address)
{
    if (address.starts_with(scheme)) address.remove_prefix(scheme.size());
    auto end = std::min(address.find('/'), address.size());
    return {std::string(address.substr(0, end)), std::string(address.substr(std::min(end + 1, address.size())))};
}
}  // namespace

LocalPlayFabClient::LocalPlayFabClient() : file_(Engine::Directories::Current().persistent / "hosted_backend.json")
{
    file_.Read([this](std::string_view text) {
        // A file that was cut off, such as {"accounts":{"a1", is refused before parsing. Even a
        // newline after the last brace counts as incomplete. The throw comes before the
        // assignment, so state_ stays empty.
        if (!text.starts_with('{') || !text.ends_with('}')) throw std::invalid_argument("this is no whole JSON object");
        state_ = std::move(*Json::DeserializeFromString<State>(text));
    });
}

// The result has the same form as the error of an Answer, so callers return Answer<>{Save()}
// directly. A failure does not undo the change in memory, and exceptions other than FileError pass
// through.
std::optional<PlayFabError> LocalPlayFabClient::Save() const
{
    try {
        file_.Write(Json::SerializeToString(state_));
        return std::nullopt;
    } catch (const Engine::FileError& error) {
        return PlayFabError{PlayFabError::Unknown, error.what()};
    }
}

Task<std::optional<PlayFabError>> LocalPlayFabClient::Arrive(std::string call)
{
    // Even with Seconds at 0 the answer comes a frame later, so callers cannot come to rely on an
    // immediate one.
    co_await Engine::NextFrame{};
    if (Seconds > 0) co_await Engine::Delay(Seconds);
    // Looked up after the wait, so a fault requested while the call is under way still hits it.
    // One call uses up one fault, which is moved out before erase makes the iterator invalid.
    auto fault = faults_.find(call);
    if (fault == faults_.end()) co_return std::nullopt;
    auto error = std::move(fault->second);
    faults_.erase(fault);
    co_return error;
}

// Follows a single step in merged, which is enough because Merge redirects older entries to the
// final account. The pointer stays valid until that account is erased, so calls look it up after
// their wait and not before.
LocalPlayFabClient::Account* LocalPlayFabClient::Find(const std::string& id)
{
    auto merged = state_.merged.find(id);
    auto account = state_.accounts.find(merged == state_.merged.end() ? id : merged->second);
    return account == state_.accounts.end() ? nullptr : &account->second;
}

LocalPlayFabClient::Account& LocalPlayFabClient::Get(const std::string& id)
{
    if (auto* account = Find(id)) return *account;
    throw std::invalid_argument("there is no such account");
}

// Expects an identity that has been through Verify, since accounts store the player's identifier
// and not the code. At most one account should match: LogIn creates an account just for an unowned
// identity, and Link takes it from its former owner.
LocalPlayFabClient::Account* LocalPlayFabClient::FindOwner(const Identity& identity)
{
    for (auto& [id, account] : state_.accounts)
        if (auto own = account.identities.find(identity.kind); own != account.identities.end() && own->second == identity.token)
            return &account;
    return nullptr;
}

// Replaces the code, which proves who the player is, with the player's identifier.
bool LocalPlayFabClient::Verify(Identity& identity)
{
    // A device has no code to redeem, so its identifier counts as proof unless it is empty.
    if (identity.kind == IdentityKind::AndroidDevice) return !identity.token.empty();
    auto* platform = Core::GetService<GameServices::LocalGameServicesPlatform>();
    // Call this once per request: the token is overwritten here, and a second call would try to
    // redeem the player's identifier as if it were a code. Without the platform service, or with a
    // code it does not accept, the token ends up empty.
    auto player = platform ? platform->Redeem(identity.token) : std::nullopt;
    identity.token = player.value_or("");
    return player.has_value();
}

// By default, this version of the game is the current one, and nothing in its configuration has changed.
Records LocalPlayFabClient::DescribeTitle() const
{
    const auto version = std::to_string(Tarnwick::Backend::BackendConstants::CodeVersion);
    auto title = state_.titleData;
    // insert skips keys that exist already, so stored title data wins: with "MinimumCodeVersion"
    // stored as "7", the answer says "7" whatever CodeVersion is.
    title.insert({{"StableCodeVersion", version}, {"MinimumCodeVersion", version}, {"ConfigDiff", ""}});
    return title;
}

LoginAnswer LocalPlayFabClient::Describe(const Account& account, const LoginInfoRequest& info) const
{
    LoginAnswer answer;
    answer.PlayFabId = account.id;
    // The account's own identifier doubles as that of the entity, which is why the file calls can
    // pass entity.Id to Get.
    answer.Entity = {account.id, "title_player_account"};
    answer.UserDataVersion = account.userDataVersion;
    if (info.GetUserData) answer.UserData = account.userData;
    if (info.GetTitleData) answer.TitleData = DescribeTitle();
    if (info.GetPlayerProfile) answer.DisplayName = account.displayName;
    auto device = account.identities.find(IdentityKind::AndroidDevice);
    if (info.GetUserAccountInfo && device != account.identities.end()) answer.AndroidDeviceId = device->second;
    return answer;
}

Task<Answer<LoginAnswer>> LocalPlayFabClient::LogIn(Identity identity, bool createAccount, LoginInfoRequest info, Session session)
{
    // Numbered before the wait, in the order of the requests. If login 1 is slow and login 2
    // starts meanwhile, logins_ is 2 when the first arrives, and 1 no longer matches. A separate
    // session takes no number and leaves player_ alone.
    const int login = session == Session::Main ? ++logins_ : 0;
    if (auto error = co_await Arrive("LogIn")) co_return Answer<LoginAnswer>{error};
    if (!Verify(identity)) co_return Answer<LoginAnswer>{Unproven()};
    auto* account = FindOwner(identity);
    // The login controller for game services relies on this very error to learn that a Google
    // account has nothing to move.
    if (!account && !createAccount) co_return Answer<LoginAnswer>{PlayFabError{PlayFabError::AccountNotFound, "the account is unknown"}};
    if (!account) {
        auto id = Engine::Guid::New().ToText();
        account = &state_.accounts[id];
        account->id = id;
        account->identities[identity.kind] = identity.token;
        if (auto error = Save()) Log::Error(error->ErrorMessage);  // the game goes on and says that it cannot save
    }
    // Separate sessions count too, so the game can prove that it has access to a second account
    // and then merge it without switching players.
    seen_.insert(account->id);
    if (session == Session::Main && login == logins_) player_ = account->id;  // unless the game has given up waiting and logged in again
    co_return Answer<LoginAnswer>{std::nullopt, Describe(*account, info)};
}

Task<Answer<>> LocalPlayFabClient::Link(Identity identity, bool force)
{
    const auto caller = player_;  // another player may be logged in when the call arrives
    if (auto error = co_await Arrive("Link")) co_return Answer<>{error};
    auto* player = Find(caller);
    if (!player) co_return Answer<>{NotLoggedIn()};
    if (!Verify(identity)) co_return Answer<>{Unproven()};
    auto* owner = FindOwner(identity);
    // Without force, an identity of another account is refused. With force, that account loses it
    // first, so that FindOwner cannot find two owners.
    if (owner && owner != player) {
        bool isDevice = identity.kind == IdentityKind::AndroidDevice;
        if (!force)
            co_return Answer<>{
                PlayFabError{isDevice ? PlayFabError::LinkedIdentifierAlreadyClaimed : PlayFabError::LinkedAccountAlreadyClaimed,
                             "another account has this identity"}};
        owner->identities.erase(identity.kind);
    }
    auto own = player->identities.find(identity.kind);
    // Linking the same token again succeeds. If the account has "g1" and "g2" is to be linked,
    // this refuses unless force is set, in which case "g2" replaces "g1". It cannot refuse after
    // the erase above, which needs force as well.
    if (!force && own != player->identities.end() && own->second != identity.token)
        co_return Answer<>{PlayFabError{PlayFabError::AccountAlreadyLinked, "the account has another identity of this kind"}};
    player->identities[identity.kind] = identity.token;
    co_return Answer<>{Save()};
}

Task<Answer<>> LocalPlayFabClient::Unlink(IdentityKind kind)
{
    const auto caller = player_;
    if (auto error = co_await Arrive("Unlink")) co_return Answer<>{error};
    auto* player = Find(caller);
    if (!player) co_return Answer<>{NotLoggedIn()};
    // erase returns the number of removed entries, so 0 means that there was no identity of this
    // kind. Callers can tell this from other failures by its code.
    if (!player->identities.erase(kind)) co_return Answer<>{PlayFabError{PlayFabError::AccountNotLinked, "it is not linked"}};
    co_return Answer<>{Save()};
}

Task<Answer<std::string>> LocalPlayFabClient::ExecuteFunction(std::string name, std::string parameters)
{
    if (auto error = co_await Arrive("ExecuteFunction")) co_return Answer<std::string>{error};
    // A merge that is refused still counts as an answered call: the answer has no error, and the
    // caller must read "success" in the JSON text.
    if (name == "MasterAccountsMergeTitle") co_return Answer<std::string>{std::nullopt, Merge(parameters)};
    co_return Answer<std::string>{PlayFabError{PlayFabError::Unknown, "there is no function " + name}};
}

// Moves everything to the other account, which keeps its own data. Allowed only after logging in to both accounts.
std::string LocalPlayFabClient::Merge(const std::string& parameters)
{
    auto read = *Json::DeserializeFromString<Records>(parameters);
    // A missing parameter reads as an empty identifier, which finds no account and ends in the
    // refusal below.
    auto *from = Find(read["AccountFrom"]), *to = Find(read["AccountTo"]);
    if (!from || !to || !seen_.contains(read["AccountFrom"]) || !seen_.contains(read["AccountTo"]))
        return R"({"success":false,"dvErrorCode":"unknown account"})";
    // Both names lead to the same account if the merge was done before, so repeating it changes
    // nothing and reports success.
    if (from != to) {
        // map::merge moves just the entries whose key the target lacks. If both accounts have a
        // Google identity, the target keeps its own and the other vanishes with its account. The
        // files below follow the same rule by name.
        to->identities.merge(from->identities);
        // Version 0 means that the data was never updated. The records are taken over whole or not
        // at all, since mixing single keys of two players' progress could give a state that
        // neither had.
        if (to->userDataVersion == 0) {
            to->userData = std::move(from->userData);
            to->userDataVersion = from->userDataVersion;
        }
        to->files.merge(from->files);
        // Keeps each entry one step long for Find. After a1 was merged into b1, merging b1 into c1
        // turns a1 -> b1 into a1 -> c1 and then adds b1 -> c1. A player_ that still names b1
        // therefore goes on working.
        for (auto& [id, heir] : state_.merged)
            if (heir == from->id) heir = to->id;
        state_.merged[from->id] = to->id;
        // The key is copied because from->id lies inside the entry that erase destroys.
        state_.accounts.erase(std::string(from->id));
        if (Save()) return R"({"success":false,"dvErrorCode":"not kept"})";
    }
    return R"({"success":true})";
}

Task<Answer<>> LocalPlayFabClient::UpdateUserData(Records values, std::vector<std::string> keysToRemove)
{
    const auto caller = player_;  // another player may be logged in when the call arrives
    if (auto error = co_await Arrive("UpdateUserData")) co_return Answer<>{error};
    auto* player = Find(caller);
    if (!player) co_return Answer<>{NotLoggedIn()};
    // Removal comes first, so a key that is both removed and set ends with its new value.
    for (auto& key : keysToRemove) player->userData.erase(key);
    for (auto& [key, value] : values) player->userData.insert_or_assign(key, std::move(value));
    // Counts calls, not changed keys, so even an empty update makes the version greater than 0 and
    // marks the account as having data.
    ++player->userDataVersion;
    co_return Answer<>{Save()};
}

Task<Answer<Records>> LocalPlayFabClient::GetFiles(EntityKey entity)
{
    if (auto error = co_await Arrive("GetFiles")) co_return Answer<Records>{error};
    Answer<Records> files;
    // Returns addresses for Download, not contents. Get throws for an unknown account, so this and
    // the other file calls then end with an exception and not with an error in the answer.
    for (auto& [name, content] : Get(entity.Id).files) files.result.emplace(name, AddressOf(entity, name));
    co_return files;
}

Task<Answer<std::string>> LocalPlayFabClient::InitiateFileUpload(EntityKey entity, std::string name)
{
    if (auto error = co_await Arrive("InitiateFileUpload")) co_return Answer<std::string>{error};
    // The new entry has no bytes yet, and its mere presence marks the upload as pending. It is not
    // saved here, but as a part of state_ it is written with the next Save.
    auto [upload, isNew] = Get(entity.Id).uploads.try_emplace(name);
    if (!isNew) co_return Answer<std::string>{PlayFabError{PlayFabError::FileOperationPending, "an upload of this file is pending"}};
    co_return Answer<std::string>{std::nullopt, AddressOf(entity, name)};
}

Task<Answer<>> LocalPlayFabClient::AbortFileUpload(EntityKey entity, std::string name)
{
    if (auto error = co_await Arrive("AbortFileUpload")) co_return Answer<>{error};
    // Succeeds even if no upload is pending. A finalized file of the same name stays as it is.
    Get(entity.Id).uploads.erase(name);
    co_return Answer<>{};
}

Task<Answer<>> LocalPlayFabClient::FinalizeFileUpload(EntityKey entity, std::string name)
{
    if (auto error = co_await Arrive("FinalizeFileUpload")) co_return Answer<>{error};
    auto& account = Get(entity.Id);
    // extract takes the entry out whether or not bytes have arrived, so finalizing too early also
    // ends the upload, and it must be initiated again.
    auto upload = account.uploads.extract(name);
    if (!upload || !upload.mapped()) co_return Answer<>{NoSuchFile()};
    // Replaces an older file of this name, which could be downloaded unchanged up to this moment.
    account.files[name] = std::move(*upload.mapped());
    co_return Answer<>{Save()};
}

Task<Answer<>> LocalPlayFabClient::DeleteFile(EntityKey entity, std::string name)
{
    if (auto error = co_await Arrive("DeleteFile")) co_return Answer<>{error};
    if (!Get(entity.Id).files.erase(name)) co_return Answer<>{NoSuchFile()};
    co_return Answer<>{Save()};
}

Task<Answer<std::string>> LocalPlayFabClient::Download(std::string address)
{
    if (auto error = co_await Arrive("Download")) co_return Answer<std::string>{error};
    auto [account, name] = ReadAddress(address);
    auto& files = Get(account).files;
    auto file = files.find(name);
    if (file == files.end()) co_return Answer<std::string>{NoSuchFile()};
    co_return Answer<std::string>{std::nullopt, file->second};
}

Task<Answer<>> LocalPlayFabClient::Upload(std::string address, std::string bytes)
{
    if (auto error = co_await Arrive("Upload")) co_return Answer<>{error};
    auto [account, name] = ReadAddress(address);
    auto& uploads = Get(account).uploads;
    auto upload = uploads.find(name);
    // Bytes are accepted just for an upload that was initiated. Sending them again before it is
    // finalized replaces the earlier ones.
    if (upload == uploads.end()) co_return Answer<>{NoSuchFile()};
    upload->second = std::move(bytes);
    co_return Answer<>{};
}

}  // namespace Halvene::PlayFab

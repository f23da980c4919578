#include "backend/hosted/local_playfab_client.h"

#include "engine/files/files.h"
#include "engine/flows/waits.h"
#include "engine/values/guid.h"
#include "framework/json/json.h"
#include "framework/log/log.h"

#include <algorithm>

namespace Halvene::PlayFab {

using Engine::Task;
namespace Json = Serialization::Json;

namespace {
PlayFabError NotLoggedIn() { return {PlayFabError::Unknown, "nobody is logged in"}; }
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
        if (!text.starts_with('{') || !text.ends_with('}')) throw std::invalid_argument("this is no whole JSON object");
        state_ = std::move(*Json::DeserializeFromString<State>(text));
    });
}

void LocalPlayFabClient::Save() const { file_.Write(Json::SerializeToString(state_)); }

Task<std::optional<PlayFabError>> LocalPlayFabClient::Arrive(std::string call)
{
    co_await Engine::NextFrame{};
    if (Seconds > 0) co_await Engine::Delay(Seconds);
    auto fault = faults_.find(call);
    if (fault == faults_.end()) co_return std::nullopt;
    auto error = std::move(fault->second);
    faults_.erase(fault);
    co_return error;
}

std::pair<const std::string, LocalPlayFabClient::Account>* LocalPlayFabClient::FindAccount(const Identity& identity)
{
    auto owns = [&](auto& account) {
        auto own = account.second.identities.find(identity.kind);
        return own != account.second.identities.end() && own->second == identity.token;
    };
    auto found = std::ranges::find_if(state_.accounts, owns);
    return found == state_.accounts.end() ? nullptr : &*found;
}

LoginAnswer LocalPlayFabClient::Describe(const std::string& id, const Account& account, const LoginInfoRequest& info) const
{
    LoginAnswer answer;
    answer.PlayFabId = id;
    answer.Entity = {id, "title_player_account"};
    answer.UserDataVersion = account.userDataVersion;
    if (info.GetUserData) answer.UserData = account.userData;
    if (info.GetTitleData) answer.TitleData = state_.titleData;
    if (info.GetPlayerProfile) answer.DisplayName = account.displayName;
    auto device = account.identities.find(IdentityKind::AndroidDevice);
    if (info.GetUserAccountInfo && device != account.identities.end()) answer.AndroidDeviceId = device->second;
    return answer;
}

Task<Answer<LoginAnswer>> LocalPlayFabClient::LogIn(Identity identity, bool createAccount, LoginInfoRequest info, Session session)
{
    if (auto error = co_await Arrive("LogIn")) co_return Answer<LoginAnswer>{error};
    auto* account = FindAccount(identity);
    if (!account && !createAccount) co_return Answer<LoginAnswer>{PlayFabError{PlayFabError::AccountNotFound, "the account is unknown"}};
    if (!account) {
        account = &*state_.accounts.try_emplace(Engine::Guid::New().ToText()).first;
        account->second.identities[identity.kind] = identity.token;
        Save();
    }
    if (session == Session::Main) player_ = account->first;
    co_return Answer<LoginAnswer>{std::nullopt, Describe(account->first, account->second, info)};
}

Task<Answer<>> LocalPlayFabClient::Link(Identity identity, bool force)
{
    if (auto error = co_await Arrive("Link")) co_return Answer<>{error};
    auto player = state_.accounts.find(player_);
    if (player == state_.accounts.end()) co_return Answer<>{NotLoggedIn()};
    auto* owner = FindAccount(identity);
    if (owner && owner != &*player) {
        bool isDevice = identity.kind == IdentityKind::AndroidDevice;
        if (!force)
            co_return Answer<>{
                PlayFabError{isDevice ? PlayFabError::LinkedIdentifierAlreadyClaimed : PlayFabError::LinkedAccountAlreadyClaimed,
                             "another account has this identity"}};
        owner->second.identities.erase(identity.kind);
    }
    player->second.identities[identity.kind] = identity.token;
    Save();
    co_return Answer<>{};
}

Task<Answer<>> LocalPlayFabClient::Unlink(IdentityKind kind)
{
    if (auto error = co_await Arrive("Unlink")) co_return Answer<>{error};
    auto player = state_.accounts.find(player_);
    if (player == state_.accounts.end()) co_return Answer<>{NotLoggedIn()};
    if (!player->second.identities.erase(kind)) co_return Answer<>{PlayFabError{PlayFabError::AccountNotLinked, "it is not linked"}};
    Save();
    co_return Answer<>{};
}

Task<Answer<std::string>> LocalPlayFabClient::ExecuteFunction(std::string name, std::string parameters)
{
    if (auto error = co_await Arrive("ExecuteFunction")) co_return Answer<std::string>{error};
    if (name == "MasterAccountsMergeTitle") co_return Answer<std::string>{std::nullopt, Merge(parameters)};
    co_return Answer<std::string>{PlayFabError{PlayFabError::Unknown, "there is no function " + name}};
}

// The identities of one account go to the other, whose data stays.
std::string LocalPlayFabClient::Merge(const std::string& parameters)
{
    auto read = *Json::DeserializeFromString<Records>(parameters);
    auto from = state_.accounts.extract(read["AccountFrom"]);
    auto to = state_.accounts.find(read["AccountTo"]);
    if (!from || to == state_.accounts.end()) {
        if (from) state_.accounts.insert(std::move(from));
        return R"({"success":false,"dvErrorCode":"unknown account"})";
    }
    to->second.identities.merge(from.mapped().identities);
    Save();
    return R"({"success":true})";
}

Task<Answer<>> LocalPlayFabClient::UpdateUserData(Records values, std::vector<std::string> keysToRemove)
{
    const auto caller = player_;  // who may have left before the call arrives
    if (auto error = co_await Arrive("UpdateUserData")) co_return Answer<>{error};
    auto player = state_.accounts.find(caller);
    if (player == state_.accounts.end()) co_return Answer<>{NotLoggedIn()};
    for (auto& key : keysToRemove) player->second.userData.erase(key);
    for (auto& [key, value] : values) player->second.userData.insert_or_assign(key, std::move(value));
    ++player->second.userDataVersion;
    Save();
    co_return Answer<>{};
}

Task<Answer<Records>> LocalPlayFabClient::GetFiles(EntityKey entity)
{
    if (auto error = co_await Arrive("GetFiles")) co_return Answer<Records>{error};
    Answer<Records> files;
    for (auto& [name, content] : state_.accounts.at(entity.Id).files) files.result.emplace(name, AddressOf(entity, name));
    co_return files;
}

Task<Answer<std::string>> LocalPlayFabClient::InitiateFileUpload(EntityKey entity, std::string name)
{
    if (auto error = co_await Arrive("InitiateFileUpload")) co_return Answer<std::string>{error};
    auto [upload, isNew] = state_.accounts.at(entity.Id).uploads.try_emplace(name);
    if (!isNew) co_return Answer<std::string>{PlayFabError{PlayFabError::FileOperationPending, "an upload of this file is pending"}};
    co_return Answer<std::string>{std::nullopt, AddressOf(entity, name)};
}

Task<Answer<>> LocalPlayFabClient::AbortFileUpload(EntityKey entity, std::string name)
{
    if (auto error = co_await Arrive("AbortFileUpload")) co_return Answer<>{error};
    state_.accounts.at(entity.Id).uploads.erase(name);
    co_return Answer<>{};
}

Task<Answer<>> LocalPlayFabClient::FinalizeFileUpload(EntityKey entity, std::string name)
{
    if (auto error = co_await Arrive("FinalizeFileUpload")) co_return Answer<>{error};
    auto& account = state_.accounts.at(entity.Id);
    auto upload = account.uploads.extract(name);
    if (!upload || !upload.mapped()) co_return Answer<>{NoSuchFile()};
    account.files[name] = std::move(*upload.mapped());
    Save();
    co_return Answer<>{};
}

Task<Answer<>> LocalPlayFabClient::DeleteFile(EntityKey entity, std::string name)
{
    if (auto error = co_await Arrive("DeleteFile")) co_return Answer<>{error};
    if (!state_.accounts.at(entity.Id).files.erase(name)) co_return Answer<>{NoSuchFile()};
    Save();
    co_return Answer<>{};
}

Task<Answer<std::string>> LocalPlayFabClient::Download(std::string address)
{
    if (auto error = co_await Arrive("Download")) co_return Answer<std::string>{error};
    auto [account, name] = ReadAddress(address);
    auto& files = state_.accounts.at(account).files;
    auto file = files.find(name);
    if (file == files.end()) co_return Answer<std::string>{NoSuchFile()};
    co_return Answer<std::string>{std::nullopt, file->second};
}

Task<Answer<>> LocalPlayFabClient::Upload(std::string address, std::string bytes)
{
    if (auto error = co_await Arrive("Upload")) co_return Answer<>{error};
    auto [account, name] = ReadAddress(address);
    auto& uploads = state_.accounts.at(account).uploads;
    auto upload = uploads.find(name);
    if (upload == uploads.end()) co_return Answer<>{NoSuchFile()};
    upload->second = std::move(bytes);
    co_return Answer<>{};
}

}  // namespace Halvene::PlayFab

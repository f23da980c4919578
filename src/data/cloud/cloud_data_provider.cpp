/*
 * Holds one player's container in memory and moves it to and from the cloud as a whole. Initialize
 * subscribes to the login event, and Load then fills data_ through the derived class's Read.
 * Getters and setters touch just that memory, and PersistAll sends all of it through Write. Since
 * logins, loads and writes overlap, the code checks player_ and the flags again after waiting.
 */
#include "data/cloud/cloud_data_provider.h"

#include "framework/core/core.h"
#include "framework/json/json.h"
#include "framework/log/log.h"

namespace Halvene::Data {

using Engine::CompletedTask;
using Engine::Task;
namespace Json = Serialization::Json;

PlayFab::IPlayerLogin* CloudDataProvider::Login() { return Core::GetService<PlayFab::IPlayerLogin>(); }
PlayFab::IPlayFabClient* CloudDataProvider::Client() { return Core::GetService<PlayFab::IPlayFabClient>(); }

std::string CloudDataProvider::Name() const
{
    auto name = Engine::FullName(typeid(*this));
    // Cuts a dotted name down to its last part. Without a dot, rfind gives npos, and adding 1
    // wraps to 0, which keeps the whole name.
    return name.substr(name.rfind('.') + 1);
}

Task<bool> CloudDataProvider::Initialize()
{
    if (isInitialized_ || isInitializing_) {
        Log::WarningFormat("Redundant call to initialization of {0}. {1}.", Name(),
                           isInitialized_ ? "Provider already initialized" : "Initialization in progress");
        // A second caller during the start waits for the same result as the first.
        return isInitialized_ ? CompletedTask(true) : initialized_.Task();
    }
    auto* login = Login();
    if (!login || !Client()) {
        Log::ErrorFormat("{0} cannot start: there is no login service or no backend", Name());
        return CompletedTask(false);
    }
    // Must be fresh before Load can run, as the old one may already be completed.
    initialized_ = {};
    isInitializing_ = true;
    login->PlayerLoggedIn().Unsubscribe({this, &CloudDataProvider::OnPlayerLoggedIn});  // left over from a failed start
    login->PlayerLoggedIn().Subscribe({this, &CloudDataProvider::OnPlayerLoggedIn});
    // The event for a login that has already happened will not come again, so the load starts
    // here.
    if (login->IsLoggedIn()) Load().Forget();
    return initialized_.Task();
}

void CloudDataProvider::OnPlayerLoggedIn()
{
    auto* login = Login()->LastLoginAnswer();
    // Another login of the same player keeps the data and its unsaved changes. For a different
    // player the data goes at once, so that it cannot be saved to the new account.
    if (isInitialized_ && login && login->PlayFabId != player_) {
        data_.reset();
        isInitialized_ = false;
        isInitializing_ = isReplacing_ = true;
    }
    if (isInitializing_) Load().Forget();
}

Task<> CloudDataProvider::Load()
{
    Log::InfoFormat("{0} LoginSucceeded. Get files for provider {1}.", Name(), DataIdentifier);
    auto* answer = Login()->LastLoginAnswer();
    const auto player = answer ? answer->PlayFabId : "";
    player_ = player;
    std::optional<Entries> data;
    if (answer) data = co_await Read(*answer);
    // If player A's read is still running when B logs in, player_ becomes B, and A's late result
    // is dropped here. Of two loads for the same player, the first to finish clears
    // isInitializing_ and the other stops here.
    if (!isInitializing_ || player_ != player) co_return;  // it was deinitialized meanwhile, or there was another login
    data_ = std::move(data);
    isInitializing_ = false;
    isInitialized_ = data_.has_value();
    // After a change of player, the first start has long been answered, so listeners are told
    // through the event instead.
    if (std::exchange(isReplacing_, false)) DataUpdated.Raise();
    else initialized_.Complete(isInitialized_);
}

void CloudDataProvider::Deinitialize()
{
    if (auto* login = Login()) login->PlayerLoggedIn().Unsubscribe({this, &CloudDataProvider::OnPlayerLoggedIn});
    data_.reset();
    isInitialized_ = isInitializing_ = isReplacing_ = false;
    // Releases callers that still wait for Initialize, with a failure.
    initialized_.Complete(false);
}

void CloudDataProvider::End()
{
    // Runs in a derived destructor, while the fields and overrides of that class still exist. In
    // the base destructor they would be gone.
    EndTasks();
    Deinitialize();
}

Task<bool> CloudDataProvider::CanSave()
{
    auto* login = Login();
    return CompletedTask(login && login->IsLoggedIn());
}

bool CloudDataProvider::IsLoaded(const char* attempt) const
{
    if (!data_) Log::WarningFormat("Trying to {0} data in {1} before it was initialized.", attempt, Name());
    return data_.has_value();
}

std::vector<std::string> CloudDataProvider::GetAllDataKeys()
{
    std::vector<std::string> keys;
    if (!IsLoaded("access")) return keys;
    // The container can hold keys of other profiles, so this picks those with the current prefix
    // and returns them without it.
    for (auto& [key, value] : *data_)
        if (key.starts_with(StoredKey("")) && !key.starts_with(AsidePrefix)) keys.push_back(StripProfileString(key));
    return keys;
}

std::string CloudDataProvider::GetString(const std::string& storedKey)
{
    if (!IsLoaded("access")) return {};
    auto found = data_->find(storedKey);
    return found == data_->end() ? "" : found->second;
}

void CloudDataProvider::SetString(const std::string& storedKey, std::string value)
{
    if (IsLoaded("set")) data_->insert_or_assign(storedKey, std::move(value));
}

void CloudDataProvider::DeleteKey(const std::string& storedKey)
{
    if (IsLoaded("modify")) data_->erase(storedKey);
}

// Writes one at a time, or an older write could arrive last. Saves that are requested meanwhile share the next write.
Task<bool> CloudDataProvider::PersistAll(bool)
{
    if (!IsLoaded("access")) co_return false;
    const auto wanted = ++state_;
    const auto player = player_;
    // A loop, because another waiter may have started a new write before this one resumes.
    while (writing_) {
        auto writing = writing_->Task();
        co_await writing;
    }
    if (player_ != player) co_return false;
    // While save 1 is being written, saves 2 and 3 wait. The first to resume writes state 3, and
    // the other finds its number covered and returns. After a failed write written_ stays, so a
    // waiter tries again.
    if (wanted <= written_) co_return true;
    // Checked again, since the provider may have been deinitialized during the wait.
    if (!IsLoaded("access")) co_return false;
    // Taken before the write, because saves requested during it raise state_ without being in the
    // text sent.
    const auto state = state_;
    writing_.emplace();
    bool isWritten = co_await Write(Json::SerializeToString(*data_));
    if (isWritten) written_ = state;
    // Cleared before completion, so that resumed waiters do not see a finished write as a running
    // one.
    std::exchange(writing_, std::nullopt)->Complete();
    co_return isWritten;
}

std::optional<Entries> CloudDataProvider::Parse(const std::string& json) const
{
    try {
        // A text cut off at the end lacks its brace and is refused. The empty result leaves the
        // provider unloaded, so a damaged save is not overwritten with an empty container.
        if (json.starts_with('{') && json.ends_with('}')) return std::move(*Json::DeserializeFromString<Entries>(json));
        Log::ErrorFormat("{0}: the save of provider {1} is no whole JSON object", Name(), DataIdentifier);
    } catch (const std::exception& error) {
        Log::ErrorFormat("{0} LoginSucceeded. Exception during json deserialization of file for provider {1}:\n{2}", Name(), DataIdentifier,
                         error.what());
    }
    return std::nullopt;
}

}  // namespace Halvene::Data

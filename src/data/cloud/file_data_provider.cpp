/*
 * Loads and stores the container as a file of the player's entity through the shared
 * PlayFabDataService. Read remembers the entity from the login answer, and the later write,
 * profile check and deletion address their files with it. The conversion provider has a Read of
 * its own, which chooses between records and file, and inherits writing to records.
 */
#include "data/cloud/file_data_provider.h"

#include "framework/core/core.h"
#include "framework/log/log.h"

namespace Halvene::Data {

using Engine::CompletedTask;
using Engine::Task;
using PlayFab::PlayFabDataService;

namespace {
PlayFabDataService& Files() { return *Core::GetService<PlayFabDataService>(); }
}  // namespace

PlayFabDataService::SaveFile PlayFabDataProvider::File(std::string profileIdentifier) const
{
    return {entity_, DataIdentifier, std::move(profileIdentifier)};
}

Task<std::optional<Entries>> PlayFabDataProvider::Read(PlayFab::LoginAnswer& login)
{
    entity_ = login.Entity;
    auto file = co_await Files().GetSaveFileForProvider(File(ProfileIdentifier));
    if (!file.isSuccessful) co_return std::nullopt;
    Log::InfoFormat("{0} LoginSucceeded. Received save file for provider {1}. File size is '{2}'", Name(), DataIdentifier,
                    file.text ? file.text->size() : 0);
    // A successful answer without text means there is no save yet, so the player starts with an
    // empty container instead of a failed load.
    if (!file.text) co_return Entries{};
    co_return Parse(*file.text);
}

Task<bool> PlayFabDataProvider::Write(std::string json)
{
    return Files().UploadSaveFileForProvider(std::move(json), File(ProfileIdentifier));
}

Task<ProfileEmptiness> PlayFabDataProvider::IsProfileEmpty(std::string profileIdentifier)
{
    // The first value is true because profiles are supported here, unlike in the record providers.
    return CompletedTask(ProfileEmptiness{true, !Files().ContainsFile(File(std::move(profileIdentifier)))});
}

Task<bool> PlayFabDataProvider::DeleteProfileData(std::string profileIdentifier)
{
    return Files().DeleteFile(File(std::move(profileIdentifier)));
}

Task<std::optional<Entries>> ConversionFromFilePlayFabDataProvider::Read(PlayFab::LoginAnswer& login)
{
    // Without the records it is unknown whether newer data exists, so the file must not be used in
    // their place.
    if (!login.UserData) co_return std::nullopt;
    auto record = login.UserData->find("CombinedData");
    // Once a save has written records, they win over the file, which this class leaves as it was.
    if (record != login.UserData->end() && !record->second.empty()) co_return co_await PlayerDataPlayFabDataProvider::Read(login);
    auto file = co_await Files().GetSaveFileForProvider({login.Entity, DataIdentifier, ProfileIdentifier});
    if (!file.isSuccessful) co_return std::nullopt;
    if (!file.text) co_return Entries{};
    co_return Parse(*file.text);
}

}  // namespace Halvene::Data

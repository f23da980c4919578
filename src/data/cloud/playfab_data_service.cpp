/*
 * Keeps save files as PlayFab entity files, one for each pair of data identifier and profile
 * identifier. Reading requests the list of the entity's files, remembers it and downloads from the
 * address found there, while writing goes through initiate, upload and finalize in that order.
 * ContainsFile answers from the remembered list without a request, so it returns false until a
 * list for that data identifier has been read.
 */
#include "data/cloud/playfab_data_service.h"

#include "framework/core/core.h"
#include "framework/log/log.h"

namespace Halvene::PlayFab {

using Engine::Task;

namespace {
IPlayFabClient& Client() { return *Core::GetService<IPlayFabClient>(); }
}  // namespace

// Returns false in every case, so a caller can log, raise SharedFailure and give its own result in
// one expression. Failed transfers of contents, in Download and Upload, are only logged.
bool PlayFabDataService::Fail(const char* what, const PlayFabError& error)
{
    Log::ErrorFormat("PlayFab {0} error: '{1}'", what, error.ErrorMessage);
    SharedFailure.Raise(error);
    return false;
}

Task<PlayFabDataService::Loaded> PlayFabDataService::GetSaveFileForProvider(SaveFile file)
{
    Log::InfoFormat("PlayFab get save files for provider '{0}'.", file.dataIdentifier);
    auto files = co_await Client().GetFiles(file.entity);
    if (!files) {
        Fail("get files metadata", *files.error);
        co_return Loaded{};
    }
    auto& known = files_[file.dataIdentifier] = std::move(files.result);
    auto address = known.find(file.Name());
    if (address == known.end()) {
        Log::InfoFormat("PlayFab file for provider '{0}' does not exist.", file.dataIdentifier);
        // A missing file counts as success without text, which lets the caller tell it from a
        // failed request.
        co_return Loaded{true, std::nullopt};
    }
    auto downloaded = co_await Client().Download(address->second);
    if (downloaded) co_return Loaded{true, std::move(downloaded.result)};
    Log::ErrorFormat("PlayFab file download failed: '{0}'", downloaded.error->ErrorMessage);
    co_return Loaded{};
}

Task<bool> PlayFabDataService::UploadSaveFileForProvider(std::string text, SaveFile file)
{
    constexpr int attempts = 3;
    Answer<std::string> address;
    for (int attempt = 0; attempt < attempts; ++attempt) {
        Log::InfoFormat("PlayFab initiate file '{0}' upload.", file.Name());
        address = co_await Client().InitiateFileUpload(file.entity, file.Name());
        // Only a pending earlier operation is worth another try, after it has been aborted. If all
        // three attempts meet one, the loop ends with the error still in address, and the check
        // below reports it.
        if (address || address.error->Error != PlayFabError::FileOperationPending) break;
        Log::Info("PlayFab abort upload when pending and restart.");
        if (auto aborted = co_await Client().AbortFileUpload(file.entity, file.Name()); !aborted)
            co_return Fail("file upload abort", *aborted.error);
    }
    if (!address) co_return Fail("initiate file upload", *address.error);
    if (auto sent = co_await Client().Upload(address.result, std::move(text)); !sent) {
        Log::ErrorFormat("File upload failed: '{0}'", sent.error->ErrorMessage);
        co_return false;
    }
    auto finalized = co_await Client().FinalizeFileUpload(file.entity, file.Name());
    if (!finalized) co_return Fail("finalize file upload", *finalized.error);
    Log::InfoFormat("PlayFab file '{0}' upload success.", file.Name());
    co_return true;
}

Task<bool> PlayFabDataService::DeleteFile(SaveFile file)
{
    auto deleted = co_await Client().DeleteFile(file.entity, file.Name());
    // Fail runs only when the deletion failed, because || stops at a true left side.
    co_return deleted || Fail("delete file", *deleted.error);
}

bool PlayFabDataService::ContainsFile(const SaveFile& file) const
{
    auto known = files_.find(file.dataIdentifier);
    return known != files_.end() && known->second.contains(file.Name());
}

}  // namespace Halvene::PlayFab

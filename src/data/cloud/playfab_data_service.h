// Reads, writes and deletes the files in which containers are kept in the cloud.
#pragma once
#include "data/cloud/playfab_client.h"
#include "framework/primitives/event.h"

namespace Halvene::PlayFab {

class PlayFabDataService final : public CoreService {
public:
    using RequiredServices = ServiceTypes<>;
    ~PlayFabDataService() override { EndTasks(); }

    // Which file of which player.
    struct SaveFile {
        EntityKey entity;
        std::string dataIdentifier;
        std::string profileIdentifier;
        std::string Name() const { return "data_provider_" + dataIdentifier + "_" + profileIdentifier; }
    };
    struct Loaded {
        bool isSuccessful = false;
        std::optional<std::string> text;  // empty: there is no such file
    };
    Engine::Task<Loaded> GetSaveFileForProvider(SaveFile file);
    Engine::Task<bool> UploadSaveFileForProvider(std::string text, SaveFile file);  // the old file remains if this fails
    Engine::Task<bool> DeleteFile(SaveFile file);
    bool ContainsFile(const SaveFile& file) const;  // as of the last time the provider's files were read

    Event<const PlayFabError&> SharedFailure;

protected:
    void OnInitialize() override {}

private:
    bool Fail(const char* what, const PlayFabError& error);

    std::map<std::string, Records> files_;  // by data identifier
};

}  // namespace Halvene::PlayFab

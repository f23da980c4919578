// Base class of the providers that keep a container in the cloud. They load it after the login and again when another player logs in, and
// write all of it with every save.
#pragma once
#include "data/cloud/player_login.h"
#include "data/stores/dictionary_data_provider.h"

namespace Halvene::Data {

class CloudDataProvider : public DictionaryDataProvider {
public:
    std::string Owner() const override { return ProfileIdentifier + "/" + player_; }
    bool IsAvailable() const override { return true; }
    Engine::Task<bool> Initialize() override;  // waits for the login, however long that takes
    void Deinitialize() override;
    Engine::Task<bool> CanSave() override;

protected:
    void End();  // derived classes must call it in their destructors
    virtual Engine::Task<std::optional<Entries>> Read(PlayFab::LoginAnswer& login) = 0;  // empty if the data is not available
    virtual Engine::Task<bool> Write(std::string json) = 0;

    std::vector<std::string> GetAllDataKeys() override;
    std::string GetString(const std::string& storedKey) override;
    void SetString(const std::string& storedKey, std::string value) override;
    void DeleteKey(const std::string& storedKey) override;
    Engine::Task<bool> PersistAll(bool immediately) override;

    static PlayFab::IPlayerLogin* Login();
    static PlayFab::IPlayFabClient* Client();
    std::string Name() const;                                     // the class's, for the log
    std::optional<Entries> Parse(const std::string& json) const;  // empty, with a logged error, unless it is a complete object of strings

private:
    void OnPlayerLoggedIn();
    Engine::Task<> Load();
    bool IsLoaded(const char* attempt) const;  // logs a warning if it is not

    std::optional<Entries> data_;  // by stored keys
    std::string player_;           // whose data it is
    Engine::Completion<bool> initialized_;
    bool isInitializing_ = false;
    bool isReplacing_ = false;  // the data of the previous player

    std::uint64_t state_ = 0;  // grows with every save
    std::uint64_t written_ = 0;
    std::optional<Engine::Completion<>> writing_;
};

}  // namespace Halvene::Data

// Providers that keep a container in a file of the player's entity.
#pragma once
#include "data/cloud/player_data_provider.h"
#include "data/cloud/playfab_data_service.h"

namespace Halvene::Data {

class PlayFabDataProvider final : public CloudDataProvider {
public:
    ~PlayFabDataProvider() override { End(); }
    Engine::Task<ProfileEmptiness> IsProfileEmpty(std::string profileIdentifier) override;
    Engine::Task<bool> DeleteProfileData(std::string profileIdentifier) override;

protected:
    Engine::Task<std::optional<Entries>> Read(PlayFab::LoginAnswer& login) override;
    Engine::Task<bool> Write(std::string json) override;

private:
    PlayFab::PlayFabDataService::SaveFile File(std::string profileIdentifier) const;
    PlayFab::EntityKey entity_;
};

// Moves such a container to the player's records: it reads the file until there are records, and writes only records.
class ConversionFromFilePlayFabDataProvider final : public PlayerDataPlayFabDataProvider {
public:
    ~ConversionFromFilePlayFabDataProvider() override { End(); }

protected:
    Engine::Task<std::optional<Entries>> Read(PlayFab::LoginAnswer& login) override;
};

}  // namespace Halvene::Data

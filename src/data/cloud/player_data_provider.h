// Providers that keep a container in the player's records: the first 275,000 characters under "CombinedData", the rest under
// "CombinedData_0" to "CombinedData_2".
#pragma once
#include "data/cloud/cloud_data_provider.h"

namespace Halvene::Data {

class PlayerDataPlayFabDataProvider : public CloudDataProvider {
public:
    ~PlayerDataPlayFabDataProvider() override { End(); }
    static constexpr std::size_t SplitDataSize = 275'000;  // in UTF-16 units
    static constexpr std::size_t MaxSplitDataParts = 3;    // besides the first

    Engine::Task<ProfileEmptiness> IsProfileEmpty(std::string profileIdentifier) override;
    Engine::Task<bool> DeleteProfileData(std::string profileIdentifier) override;

protected:
    Engine::Task<std::optional<Entries>> Read(PlayFab::LoginAnswer& login) override;
    Engine::Task<bool> Write(std::string json) override;
    // Convert the data to the text that the records hold together, and back.
    virtual std::string Pack(std::string json) const { return json; }
    virtual std::optional<Entries> Unpack(const std::string& text) const { return Parse(text); }

private:
    Engine::Task<bool> Update(PlayFab::Records records);  // also removes the other parts
};

// The same with the data compressed, in an object of "ENC" (whether it is) and "DATA". It can also read what the uncompressed provider has
// written.
class PlayerDataPlayFabCompressedDataProvider final : public PlayerDataPlayFabDataProvider {
protected:
    std::string Pack(std::string json) const override;
    std::optional<Entries> Unpack(const std::string& text) const override;
};

}  // namespace Halvene::Data

// Where this device keeps what the player has answered. The configuration chooses one of the classes.
#pragma once
#include "engine/flows/completion.h"
#include "publisher/consent/consent_types.h"

namespace Halvene::Privacy {

struct IConsentStatusData {
    virtual ~IConsentStatusData() = default;
    virtual Engine::Task<> WaitForInitialization() = 0;
    virtual ConsentStatus GetConsentStatus(ConsentType type) const = 0;
    virtual void SetConsentStatus(ConsentType type, ConsentStatus status) = 0;  // not kept until all are saved
    virtual Engine::Task<bool> SaveConsentStatuses() = 0;
};

// In the device's preferences, which can be read at once.
struct PreferencesConsentStatusData final : IConsentStatusData {
    Engine::Task<> WaitForInitialization() override { return Engine::CompletedTask(); }
    ConsentStatus GetConsentStatus(ConsentType type) const override;
    void SetConsentStatus(ConsentType type, ConsentStatus status) override;
    Engine::Task<bool> SaveConsentStatuses() override;
};

void GrantEverything();  // there, for runs without a player who could be asked

// Beside the player's settings, in the container of this device.
class DataServiceConsentStatusData final : public IConsentStatusData, public Engine::TaskOwner {
public:
    DataServiceConsentStatusData();  // an error when there is no data service
    Engine::Task<> WaitForInitialization() override;
    ConsentStatus GetConsentStatus(ConsentType type) const override;
    void SetConsentStatus(ConsentType type, ConsentStatus status) override;
    Engine::Task<bool> SaveConsentStatuses() override;
};

}  // namespace Halvene::Privacy

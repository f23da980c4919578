// Saves the player's answers on this device. The configuration chooses the class.
#pragma once
#include "engine/flows/completion.h"
#include "publisher/consent/consent_types.h"

namespace Halvene::Privacy {

struct IConsentStatusData {
    virtual ~IConsentStatusData() = default;
    virtual Engine::Task<> WaitForInitialization() = 0;
    virtual ConsentStatus GetConsentStatus(ConsentType type) const = 0;
    virtual void SetConsentStatus(ConsentType type, ConsentStatus status) = 0;  // call SaveConsentStatuses afterwards
    virtual Engine::Task<bool> SaveConsentStatuses() = 0;
};

// In the device's preferences, which are available immediately.
struct PreferencesConsentStatusData final : IConsentStatusData {
    Engine::Task<> WaitForInitialization() override { return Engine::CompletedTask(); }
    ConsentStatus GetConsentStatus(ConsentType type) const override;
    void SetConsentStatus(ConsentType type, ConsentStatus status) override;
    Engine::Task<bool> SaveConsentStatuses() override;
};

void GrantEverything();  // in these preferences, for runs without a player to ask

// With the player's settings, in the local data container.
class DataServiceConsentStatusData final : public IConsentStatusData, public Engine::TaskOwner {
public:
    DataServiceConsentStatusData();  // throws if there is no data service
    Engine::Task<> WaitForInitialization() override;
    ConsentStatus GetConsentStatus(ConsentType type) const override;
    void SetConsentStatus(ConsentType type, ConsentStatus status) override;
    Engine::Task<bool> SaveConsentStatuses() override;
};

}  // namespace Halvene::Privacy

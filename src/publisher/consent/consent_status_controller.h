#pragma once
#include "publisher/consent/advertising_id.h"
#include "publisher/consent/consent_status_data.h"

#include <map>

namespace Halvene::Privacy {

// Knows each answer, wherever it is kept: that about the advertising identifier belongs to the device, all others are stored.
class ConsentStatusController : public Engine::TaskOwner {
public:
    explicit ConsentStatusController(const std::string& statusDataTypeName);
    ~ConsentStatusController() { EndTasks(); }

    Engine::Task<> WaitForInitialization();  // before it, answers may be missing
    ConsentStatus GetConsentStatus(ConsentType type) const;
    std::map<ConsentType, ConsentStatus> AllStatuses() const;
    void SetConsentStatus(ConsentType type, ConsentStatus status);
    Engine::Task<bool> SaveConsentStatuses();

    Event<ConsentType, ConsentStatus> ConsentStatusChanged;  // by the device

private:
    void FollowDevice(ConsentStatus status) { ConsentStatusChanged.Raise(ConsentType::AdvertisingIdentifier, status); }

    std::shared_ptr<IConsentStatusData> data_;  // none when the configuration names no such class: then nothing is kept
};

}  // namespace Halvene::Privacy

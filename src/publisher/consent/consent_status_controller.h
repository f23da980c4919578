#pragma once
#include "publisher/consent/advertising_id.h"
#include "publisher/consent/consent_status_data.h"

#include <map>

namespace Halvene::Privacy {

// Gives access to all answers. The one about the advertising identifier belongs to the device, the others are saved by the game.
class ConsentStatusController : public Engine::TaskOwner {
public:
    explicit ConsentStatusController(const std::string& statusDataTypeName);
    ~ConsentStatusController() { EndTasks(); }

    Engine::Task<> WaitForInitialization();  // until it ends, answers may be missing
    ConsentStatus GetConsentStatus(ConsentType type) const;
    std::map<ConsentType, ConsentStatus> AllStatuses() const;
    void SetConsentStatus(ConsentType type, ConsentStatus status);
    Engine::Task<bool> SaveConsentStatuses();

    Event<ConsentType, ConsentStatus> ConsentStatusChanged;  // by the device

private:
    void FollowDevice(ConsentStatus status) { ConsentStatusChanged.Raise(ConsentType::AdvertisingIdentifier, status); }

    std::shared_ptr<IConsentStatusData> data_;  // null if the configuration names no such class: then nothing is saved
};

}  // namespace Halvene::Privacy

#pragma once
#include "publisher/consent/advertising_id.h"

namespace Halvene::Advertisements {

struct AdvertisingIdentifierStatus {
    std::string AdvertisingIdentifier;
    std::string ErrorMessage;
    bool IsSupported = false;
};

// Only the advertising identifier, for plug-ins that do not know the consent service. The service exists if the configuration names it.
struct IAdvertisementsService {
    static constexpr ServiceTypeKey TypeKey{"advertisementsServiceType", ""};
    virtual ~IAdvertisementsService() = default;
    virtual Engine::Task<AdvertisingIdentifierStatus> GetAdvertisingIdentifierStatusAsync() = 0;
};

class AdvertisementsService final : public CoreService, public IAdvertisementsService {
public:
    using RequiredServices = ServiceTypes<AdvertisingId::AdvertisingIdService>;
    ~AdvertisementsService() override { EndTasks(); }
    Engine::Task<AdvertisingIdentifierStatus> GetAdvertisingIdentifierStatusAsync() override;

protected:
    void OnInitialize() override {}
};

}  // namespace Halvene::Advertisements

// The device's identifier for advertisers. Whether they may use it is a setting of the device, which counts as the player's consent.
#pragma once
#include "framework/configuration/config_node.h"
#include "framework/core/service_class.h"
#include "publisher/consent/consent_types.h"

#include <optional>

namespace Halvene::AdvertisingId {

struct AdvertisingIdInfo {
    bool IsSupported = false;
    std::string Id;
    Privacy::ConsentStatus ConsentStatus = Privacy::ConsentStatus::Denied;  // Granted unless the device limits tracking
    std::string ErrorMessage;
};

struct IAdvertisingIdDevice {
    static constexpr ServiceTypeKey TypeKey{"advertisingIdDeviceType", "Halvene.AdvertisingId.LocalAdvertisingIdDevice"};
    virtual ~IAdvertisingIdDevice() = default;
    virtual Engine::Task<AdvertisingIdInfo> FetchAdvertisingIdInfo() = 0;
};

class AdvertisingIdService final : public CoreService {
public:
    using RequiredServices = ServiceTypes<>;
    using InitializeAfterServices = ServiceTypes<IAdvertisingIdDevice>;
    ~AdvertisingIdService() override { EndTasks(); }

    Engine::Task<AdvertisingIdInfo> GetAdvertisingIdInfoAsync();  // always completes; concurrent calls share the result
    Privacy::ConsentStatus GetCachedConsentStatus() const;        // Unknown until the first answer
    Event<Privacy::ConsentStatus> ConsentStatusChanged;

protected:
    void OnInitialize() override {}

private:
    Engine::Task<> Fetch(Engine::Completion<AdvertisingIdInfo> answer);

    std::optional<Engine::Completion<AdvertisingIdInfo>> pending_;
    std::optional<AdvertisingIdInfo> cached_;
};

struct AdvertisingIdConfigNode final : Config::ConfigNode {
    static constexpr std::string_view ConfigKey = "advertising_id";
    std::string_view Key() const override { return ConfigKey; }
    Privacy::ConsentStatus editorAdvertisingIdConsentStatus = Privacy::ConsentStatus::Granted;
    FIELDS(AdvertisingIdConfigNode, editorAdvertisingIdConsentStatus)
};

// Stands in for phones, which have such an identifier: generates one and saves it.
class LocalAdvertisingIdDevice final : public CoreService, public IAdvertisingIdDevice {
public:
    using RequiredServices = ServiceTypes<>;
    Engine::Task<AdvertisingIdInfo> FetchAdvertisingIdInfo() override;

protected:
    void OnInitialize() override {}
};

}  // namespace Halvene::AdvertisingId

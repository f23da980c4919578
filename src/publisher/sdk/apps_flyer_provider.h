#pragma once
#include "framework/tree/property_tree.h"
#include "publisher/sdk/attribution_sdk.h"

namespace Dravendt::Vantaplay {

// Finds out which of the game's ads has brought the player, and tells analytics if the player allows it. There is always a result, even if
// it is "unknown".
class AppsFlyerProvider : public Engine::TaskOwner {
public:
    AppsFlyerProvider(IAttributionSdk& sdk, AttributionStart start);
    ~AppsFlyerProvider() { EndTasks(); }

    static constexpr auto service = "AppsFlyer";  // its name in reports
    static std::string DeviceIdentifier();        // by which the service knows this device

    void SendAdditionalData();  // versions of the game's modules; call at every start of the framework

    // For a player who follows an ad to another game: counts it for that game's campaign and opens its page in the store.
    void AttributeAndOpenStore(const std::string& application, const std::string& campaign,
                               const std::map<std::string, std::string>& parameters) const;

    bool HasConversionData() const { return hasConversionData_; }
    const Halvene::PropertyTree* ConversionData() const { return conversionData_.get(); }  // null until it is known
    Halvene::Event<> ReceivedConversionData;                                               // raised again if the answer comes late

private:
    Engine::Task<> Hear(Engine::Task<std::optional<std::string>> answer);
    Engine::Task<> StopWaiting();
    void OnConversionDataSuccess(const std::string& conversionData);
    void OnConversionDataFail();
    void GoOn();

    bool hasConversionData_ = false;
    std::shared_ptr<Halvene::PropertyTree> conversionData_;
};

}  // namespace Dravendt::Vantaplay

#pragma once
#include "framework/tree/property_tree.h"
#include "publisher/sdk/attribution_sdk.h"

namespace Dravendt::Vantaplay {

// Finds out through which of its ads the player has come to the game, and tells analytics as far as the player allows it. There is always
// an answer, if only that nobody knows.
class AppsFlyerProvider : public Engine::TaskOwner {
public:
    AppsFlyerProvider(IAttributionSdk& sdk, AttributionStart start);
    ~AppsFlyerProvider() { EndTasks(); }

    static constexpr auto service = "AppsFlyer";  // for those who report to it
    static std::string DeviceIdentifier();        // under which the service knows this device

    void SendAdditionalData();  // what the game consists of: at every start of the framework

    // The player follows an ad to another game: counts for that one's campaign, and opens its page in the store.
    void AttributeAndOpenStore(const std::string& application, const std::string& campaign,
                               const std::map<std::string, std::string>& parameters) const;

    bool HasConversionData() const { return hasConversionData_; }
    const Halvene::PropertyTree* ConversionData() const { return conversionData_.get(); }  // none while it has not been found out
    Halvene::Event<> ReceivedConversionData;                                               // a second time when the answer comes late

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

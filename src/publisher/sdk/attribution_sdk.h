// The service that knows which ad has brought a player to the game. The configuration chooses the implementation.
#pragma once
#include "framework/core/service_class.h"
#include "publisher/answer_later.h"

#include <optional>
#include <string>

namespace Dravendt::Vantaplay {

struct AttributionStart {
    std::string applicationIdentifier, developerKey;  // if either is empty, the service stays off
    std::string customerIdentifier;                   // to recognise the player; empty unless they allow it
};

struct IAttributionSdk {
    static constexpr Halvene::ServiceTypeKey TypeKey{"attributionSdkType", "Dravendt.Vantaplay.LocalAttributionSdk"};
    virtual ~IAttributionSdk() = default;

    // Call once. Returns a JSON object, in a later frame or never; empty if the ad cannot be found out.
    virtual Engine::Task<std::optional<std::string>> Start(const AttributionStart& start) = 0;
    // The address for messages to this device. When they no longer arrive, the service knows that the game was removed. Never log it.
    virtual void SetUninstallToken(const std::string& token) = 0;
};

// Stands in for the service: no player has come through an ad.
class LocalAttributionSdk final : public Halvene::CoreService, public IAttributionSdk {
public:
    using RequiredServices = Halvene::ServiceTypes<>;
    static constexpr bool LastsThroughRestarts = true;
    Engine::Task<std::optional<std::string>> Start(const AttributionStart&) override
    {
        return Halvene::AnswerLater(std::optional<std::string>(R"({"af_status": "Organic"})"));
    }
    void SetUninstallToken(const std::string&) override {}

protected:
    void OnInitialize() override {}
};

}  // namespace Dravendt::Vantaplay

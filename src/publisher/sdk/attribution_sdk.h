// The service that knows which ad has brought a player to the game. The configuration chooses who answers.
#pragma once
#include "framework/core/service_class.h"
#include "publisher/answer_later.h"

#include <optional>
#include <string>

namespace Dravendt::Vantaplay {

struct AttributionStart {
    std::string applicationIdentifier, developerKey;  // an empty one: the service stays off
    std::string customerIdentifier;                   // to know the player again; empty unless he allows it
};

struct IAttributionSdk {
    static constexpr Halvene::ServiceTypeKey TypeKey{"attributionSdkType", "Dravendt.Vantaplay.LocalAttributionSdk"};
    virtual ~IAttributionSdk() = default;

    // Once. Answers in a later frame, or never, with a JSON object; none when it cannot be found out.
    virtual Engine::Task<std::optional<std::string>> Start(const AttributionStart& start) = 0;
    // Messages reach this device by it, until the game is gone: so the service learns of that. It never stands in a log.
    virtual void SetUninstallToken(const std::string& token) = 0;
};

// Without such a service, every player has come by himself.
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

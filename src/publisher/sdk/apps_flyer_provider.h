#pragma once
#include "engine/flows/task.h"
#include "framework/primitives/event.h"

#include <string>

namespace Dravendt::Vantaplay {

struct AttributionStart {
    std::string applicationIdentifier, developerKey;  // an empty one: the service stays off
    bool hasConsent = false;                          // to know the player again, by an identifier and what he is like
};

// Finds out through which of its ads the player has come to the game. There is always an answer, if only that nobody knows.
class AppsFlyerProvider : public Engine::TaskOwner {
public:
    explicit AppsFlyerProvider(const AttributionStart& start);

    static constexpr auto service = "AppsFlyer";  // for those who report to it
    static std::string DeviceIdentifier();        // under which the service knows this device

    bool HasConversionData() const { return hasConversionData_; }
    Halvene::Event<> ReceivedConversionData;

private:
    Engine::Task<> Answer();
    bool hasConversionData_ = false;
};

}  // namespace Dravendt::Vantaplay

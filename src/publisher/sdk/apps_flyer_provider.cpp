#include "publisher/sdk/apps_flyer_provider.h"

#include "engine/flows/waits.h"
#include "framework/utilities/kept_identifier.h"

namespace Dravendt::Vantaplay {

AppsFlyerProvider::AppsFlyerProvider(const AttributionStart&) { Answer().Forget(); }

std::string AppsFlyerProvider::DeviceIdentifier() { return Halvene::Utility::KeptIdentifier("attributionIdentifier"); }

Engine::Task<> AppsFlyerProvider::Answer()
{
    co_await Engine::NextFrame{};
    hasConversionData_ = true;
    ReceivedConversionData.Raise();
}

}  // namespace Dravendt::Vantaplay

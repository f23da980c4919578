#include "publisher/sdk/apps_flyer_provider.h"

#include "engine/flows/waits.h"

namespace Dravendt::Vantaplay {

AppsFlyerProvider::AppsFlyerProvider(const AttributionStart&) { Answer().Forget(); }

Engine::Task<> AppsFlyerProvider::Answer()
{
    co_await Engine::NextFrame{};
    hasConversionData_ = true;
    ReceivedConversionData.Raise();
}

}  // namespace Dravendt::Vantaplay

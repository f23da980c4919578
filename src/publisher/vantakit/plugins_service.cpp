/*
 * Hands the publisher's parameters to the framework and builds the Facebook helper on the social
 * SDK, which RequiredServices names as a requirement.
 */
#include "publisher/vantakit/plugins_service.h"

#include "framework/core/core.h"

namespace Halvene::VantakitPlugins {

void VantakitPluginsService::OnInitialize() { facebook_.emplace(*Core::GetService<ISocialSdk>()); }

std::string VantakitPluginsService::GetParameter(const std::string& key)
{
    return Core::GetService<Dravendt::Vantaplay::Vantakit>()->Parameters().GetParameter(key);
}

std::string VantakitPluginsService::GetParameter(const std::string& key, const std::string& defaultValue)
{
    auto value = GetParameter(key);
    // A parameter that is set but empty also yields the default, as the two cases look the same
    // here.
    return value.empty() ? defaultValue : value;
}

}  // namespace Halvene::VantakitPlugins

/*
 * Answers a start request locally, from the configured switches and the caller's defaults.
 */
#include "publisher/analytics/analytics_sdk.h"

#include "framework/core/core.h"
#include "publisher/answer_later.h"

namespace Tarnwick::Pellaro::Analytics {

Engine::Task<RemoteConfig::AbTests> LocalAnalyticsSdk::StartWithAbTests(AnalyticsStart start)
{
    auto settings = Halvene::Core::Config().GetDeserializedPropertyTree<AnalyticsConfigNode>(AnalyticsConfigNode::ConfigKey);
    auto switches = settings->switches;
    // merge keeps keys that are already there, so the configuration wins: a=true with defaults
    // a=false, b=false gives a=true, b=false.
    switches.merge(start.defaults);
    return Halvene::AnswerLater(RemoteConfig::AbTests{.switches = std::move(switches)});
}

}  // namespace Tarnwick::Pellaro::Analytics

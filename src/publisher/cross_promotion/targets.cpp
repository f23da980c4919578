/*
 * Reports impressions and opens the pages that taps lead to. A false result or an exception passes
 * the event to the next target in the service's list. OpenStorePage resolves the redirection
 * itself when there is only a tracking address; OpenClickUrl opens an alternative address, or the
 * tracking address as a last resort.
 */
#include "publisher/cross_promotion/targets.h"

#include "engine/network/http_client.h"
#include "framework/core/core.h"
#include "framework/log/log.h"
#include "publisher/cross_promotion/ad_device.h"

namespace Halvene::CrossPromo {

using Engine::Task;

namespace {
// Such requests only count events, so the page that they return does not matter. The time limit is short because the player may be waiting.
Task<Engine::HttpResponse> Call(std::string url, bool followsRedirections = true)
{
    return Engine::HttpClient::Current().Send(
        {.url = std::move(url), .timeLimit = 5, .sizeLimit = 1 << 16, .followsRedirections = followsRedirections});
}
}  // namespace

Task<bool> SendImpression(AdUnit, DisplayedAdInfo info)
{
    if (info.impressionTrackingUrl.empty()) co_return false;
    for (int attempt = 1; attempt <= 3; ++attempt) {
        auto response = co_await Call(info.impressionTrackingUrl);
        // The division accepts 200 to 299; a code of 0 or 404 leads to the next attempt. Attempts
        // follow without a pause, so three time-outs take about 15 seconds.
        if (response.code / 100 == 2) co_return true;
        Log::WarningFormat("[cp] Can't execute impression request on attempt {0} of 3.", attempt);
    }
    co_return false;
}

Task<bool> OpenStorePage(AdUnit, DisplayedAdInfo info)
{
    if (!info.alternativeClickUrl.empty() || info.clickTrackingUrl.empty()) co_return false;
    auto response = co_await Call(info.clickTrackingUrl, false);
    if (response.code == 0) co_return false;
    // Redirections are not followed in this request, so the target can be read here and opened on
    // the device. Other answers, even 301 or 404, open the tracking address itself.
    auto* location = response.code == 302 ? response.FindHeader("Location") : nullptr;
    co_return Core::GetService<IAdDevice>()->OpenLink(location ? *location : info.clickTrackingUrl);
}

Task<bool> OpenClickUrl(AdUnit, DisplayedAdInfo info)
{
    auto& device = *Core::GetService<IAdDevice>();
    if (info.alternativeClickUrl.empty()) co_return !info.clickTrackingUrl.empty() && device.OpenLink(info.clickTrackingUrl);
    // The page opens first, and the click is counted only if that worked.
    if (!device.OpenLink(info.alternativeClickUrl)) co_return false;
    auto response = co_await Call(info.clickTrackingUrl);
    // Thrown so that Handle logs the message.
    if (response.code == 0) throw std::runtime_error(response.message);
    co_return true;
}

}  // namespace Halvene::CrossPromo

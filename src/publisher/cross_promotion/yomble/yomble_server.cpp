/*
 * Builds addresses on the configured server, posts JSON to them and obtains the player's
 * advertising identifier. AddressOf gives an empty text for an unusable setting, so callers check
 * it before they call Post. FetchAdvertisingIdentifier returns nobody when consent or the
 * identifier is missing, and WithoutIdentifier leaves that value readable in the log.
 */
#include "publisher/cross_promotion/yomble/yomble_server.h"

#include "framework/core/core.h"
#include "framework/log/log.h"
#include "framework/web/addresses.h"
#include "publisher/consent/advertising_id.h"

#include <algorithm>

namespace Halvene::CrossPromo::Yomble {

using Engine::Task;

namespace {
const std::string nobody = "00000000-0000-0000-0000-000000000000";
}

std::shared_ptr<const YombleConfigNode> ReadSettings()
{
    return Core::Config().GetDeserializedPropertyTree<YombleConfigNode>(YombleConfigNode::ConfigKey);
}

std::string AddressOf(std::string_view path)
{
    auto server = ReadSettings()->serviceUrl;
    // The search for "://" below does not check its result and relies on this test.
    if (!Web::IsSafeAddress(server)) return {};
    // Skips the slashes of the scheme: for https the mark is at 5, so the search for the end of
    // the host starts at 8. If no path follows, find_first_of returns npos and substr keeps the
    // whole text.
    auto host = server.find("://") + 3;
    return fmt::format("{}/{}", server.substr(0, server.find_first_of("/?#", host)), path);
}

Task<Engine::HttpResponse> Post(std::string address, std::string json)
{
    // Without redirections, the body, which can contain the player's identifier, goes to no other
    // address.
    return Engine::HttpClient::Current().Send({.url = std::move(address),
                                               .method = "POST",
                                               .headers = {{"Content-Type", "application/json"}},
                                               .body = std::move(json),
                                               .timeLimit = 60,
                                               .sizeLimit = 1 << 18,
                                               .followsRedirections = false});
}

Task<std::string> FetchAdvertisingIdentifier()
{
    auto* consent = Core::GetService<Privacy::IConsentService>();
    // A missing service only causes a warning and the identifier is still fetched; an existing one
    // must say Granted.
    if (!consent)
        Log::Warning(
            "[yomble] Consent Service implementation is not available in project. App might be liable for using IDFA w/o consent.");
    else if (consent->GetConsentStatus(Privacy::ConsentType::AdvertisingIdentifier) != Privacy::ConsentStatus::Granted) co_return nobody;

    auto* service = Core::GetService<AdvertisingId::AdvertisingIdService>();
    if (!service) co_return nobody;
    auto info = co_await service->GetAdvertisingIdInfoAsync();
    // A device that does not support identifiers gives nobody without an error in the log.
    if (info.ErrorMessage.empty() && info.IsSupported) co_return info.Id;
    if (!info.ErrorMessage.empty()) Log::ErrorFormat("[yomble] There was an error fetching advertising identifier {0}", info.ErrorMessage);
    co_return nobody;
}

std::string WithoutIdentifier(std::string text, const std::string& identifier)
{
    if (identifier == nobody || identifier.empty()) return text;
    // std::tolower is undefined for negative values, which a plain char outside ASCII can have.
    auto isSame = [](char a, char b) { return std::tolower(static_cast<unsigned char>(a)) == std::tolower(static_cast<unsigned char>(b)); };
    // Case is ignored because an answer may repeat the identifier in other letters. Overwriting a
    // match lets the next search find a later one, and the text keeps its length.
    for (auto rest = std::ranges::search(text, identifier, isSame); !rest.empty(); rest = std::ranges::search(text, identifier, isSame))
        std::ranges::fill(rest, '*');
    return text;
}

}  // namespace Halvene::CrossPromo::Yomble

// The server that provides the ads. Its settings are the node "CrossPromo.Yomble"; without an address, nothing is requested or sent.
#pragma once
#include "engine/flows/task.h"
#include "engine/network/http_client.h"
#include "framework/configuration/config_node.h"

namespace Halvene::CrossPromo::Yomble {

struct YombleConfigNode final : Config::ConfigNode {
    static constexpr std::string_view ConfigKey = "CrossPromo.Yomble";
    std::string_view Key() const override { return ConfigKey; }

    std::string serviceUrl;           // its path is ignored
    std::string bannerHtmlContainer;  // the page in which phones show banners
    bool queryForBanners = true;
    bool queryForEmbeddedSquare = true;
    bool queryForInterstitials = true;
    bool queryForRewarded = true;
    FIELDS(YombleConfigNode, serviceUrl, bannerHtmlContainer, queryForBanners, queryForEmbeddedSquare, queryForInterstitials,
           queryForRewarded)
};

std::shared_ptr<const YombleConfigNode> ReadSettings();
std::string AddressOf(std::string_view path);  // on the server; empty if there is none
Engine::Task<Engine::HttpResponse> Post(std::string address, std::string json);

Engine::Task<std::string> FetchAdvertisingIdentifier();                          // all zeros unless the player allows its use
std::string WithoutIdentifier(std::string text, const std::string& identifier);  // for the log

}  // namespace Halvene::CrossPromo::Yomble

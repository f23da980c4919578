// The node "CoreAssets" of the configuration: files that come from a server, because they are newer than the game or too large for it.
#pragma once
#include "framework/configuration/config_node.h"

namespace Halvene::Assets {

struct AssetsServerConfig {
    std::string url;
    FIELDS(AssetsServerConfig, url)
};

// One form of a resource, as for one language.
struct AssetsResourceVariant {
    std::string identifier;
    std::string resourceName;  // of a bundle, which is loaded once under this name
    std::uint32_t requiredVersion = 1;
    std::string serverRelativePath;
    AssetsServerConfig customServerConfig;  // in place of the node's, when it has an address
    std::string streamingAssetsPath;        // of the copy that the game brings along, if it does
    std::uint32_t versionInStreamingAssets = 1;
    FIELDS(AssetsResourceVariant, identifier, resourceName, requiredVersion, serverRelativePath, customServerConfig, streamingAssetsPath,
           versionInStreamingAssets)
};

struct AssetsResource {
    std::string identifier;
    AssetsResourceVariant defaultVariant;  // stands alone where there are no others
    std::vector<AssetsResourceVariant> variants;
    FIELDS(AssetsResource, identifier, defaultVariant, variants)
};

struct AssetsConfigNode final : Config::ConfigNode {
    static constexpr std::string_view ConfigKey = "CoreAssets";
    std::string_view Key() const override { return ConfigKey; }

    int timeout = 60000;                  // milliseconds
    int temporaryResourcesRetention = 7;  // days without being used
    AssetsServerConfig serverConfig;
    std::vector<AssetsResource> resources;
    FIELDS(AssetsConfigNode, timeout, temporaryResourcesRetention, serverConfig, resources)
};

}  // namespace Halvene::Assets

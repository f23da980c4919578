// The configuration node "CoreAssets": files that come from a server, because they are newer than the game or too large to ship with it.
#pragma once
#include "framework/configuration/config_node.h"

namespace Halvene::Assets {

struct AssetsServerConfig {
    std::string url;
    FIELDS(AssetsServerConfig, url)
};

// One form of a resource, for example for one language.
struct AssetsResourceVariant {
    std::string identifier;
    std::string resourceName;  // of a bundle: while one with this name is in use, it is not loaded again
    std::uint32_t requiredVersion = 1;
    std::string serverRelativePath;
    AssetsServerConfig customServerConfig;  // replaces the node's if it has a URL
    std::string streamingAssetsPath;        // of the copy shipped with the game, if there is one
    std::uint32_t versionInStreamingAssets = 1;
    FIELDS(AssetsResourceVariant, identifier, resourceName, requiredVersion, serverRelativePath, customServerConfig, streamingAssetsPath,
           versionInStreamingAssets)
};

struct AssetsResource {
    std::string identifier;
    AssetsResourceVariant defaultVariant;  // used if there are no others
    std::vector<AssetsResourceVariant> variants;
    FIELDS(AssetsResource, identifier, defaultVariant, variants)
};

struct AssetsConfigNode final : Config::ConfigNode {
    static constexpr std::string_view ConfigKey = "CoreAssets";
    std::string_view Key() const override { return ConfigKey; }

    int timeout = 60000;                  // milliseconds
    int temporaryResourcesRetention = 7;  // days without use
    AssetsServerConfig serverConfig;
    std::vector<AssetsResource> resources;
    FIELDS(AssetsConfigNode, timeout, temporaryResourcesRetention, serverConfig, resources)
};

}  // namespace Halvene::Assets

// Downloaded files, in two folders among the player's files. Each has a name within its folder, to which its content adds an extension;
// beside "banner_17.png" stands "banner_17.meta", which says what it is. Without that, a file counts as missing.
#pragma once
#include "engine/description/fields.h"

#include <filesystem>
#include <optional>
#include <string>
#include <vector>

namespace Halvene::Assets {

struct AssetMetadata {
    std::uint32_t fileVersion = 0;
    std::string mimeType;
    std::string fileExtension;  // ".png", or none
    FIELDS(AssetMetadata, fileVersion, mimeType, fileExtension)
};

struct CachedAsset {
    std::filesystem::path path;
    AssetMetadata metadata;
};

class AssetCache {
public:
    // Names that lead out of the folder raise std::invalid_argument.
    explicit AssetCache(std::string_view folder);

    std::optional<CachedAsset> Find(const std::string& name) const;
    bool IsCachedVersionUpToDate(const std::string& name, std::uint32_t requiredVersion) const;
    std::vector<std::string> AllNames() const;

    std::filesystem::path PathFor(const std::string& name) const;  // where its next version is to be downloaded to
    CachedAsset Keep(const std::string& name, std::uint32_t version, std::string_view mimeType) const;  // that version, from then on

    void Move(const std::string& name, const std::string& newName) const;
    void Delete(const std::string& name) const;  // with the folders that it leaves empty
    void DeleteRemains() const;                  // of downloads that the end of the game has interrupted
    // Files last as long as somebody uses them.
    void MarkAsUsed(const std::string& name) const;
    std::chrono::hours UnusedFor(const std::string& name) const;

private:
    std::vector<std::filesystem::path> AllFiles() const;
    std::filesystem::path MetadataPath(const std::string& name) const { return PathFor(name) += ".meta"; }
    void DeleteEmptyFolders(std::filesystem::path folder) const;

    std::filesystem::path folder_;
};

std::string TemporaryNameFor(std::string_view url);  // readable, and another one for each address

}  // namespace Halvene::Assets

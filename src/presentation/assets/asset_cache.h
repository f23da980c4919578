// Downloaded files, in two folders among the player's files. Each has a name within its folder and an extension for its type of content;
// next to "banner_17.png" is "banner_17.meta", which describes it. Without that, a file counts as missing.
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
    std::string fileExtension;  // ".png", or empty
    FIELDS(AssetMetadata, fileVersion, mimeType, fileExtension)
};

struct CachedAsset {
    std::filesystem::path path;
    AssetMetadata metadata;
};

class AssetCache {
public:
    // The functions below throw std::invalid_argument for names that lead out of the folder.
    explicit AssetCache(std::string_view folder);

    std::optional<CachedAsset> Find(const std::string& name) const;
    bool IsCachedVersionUpToDate(const std::string& name, std::uint32_t requiredVersion) const;
    std::vector<std::string> AllNames() const;

    std::filesystem::path PathFor(const std::string& name) const;  // where to download its next version
    CachedAsset Keep(const std::string& name, std::uint32_t version, std::string_view mimeType) const;  // makes it the current one

    void Move(const std::string& name, const std::string& newName) const;
    void Delete(const std::string& name) const;  // including folders that become empty
    void DeleteRemains() const;                  // of downloads that were interrupted when the game ended
    // Temporary files are deleted after some time without use.
    void MarkAsUsed(const std::string& name) const;
    std::chrono::hours UnusedFor(const std::string& name) const;

private:
    std::vector<std::filesystem::path> AllFiles() const;
    std::filesystem::path MetadataPath(const std::string& name) const { return PathFor(name) += ".meta"; }
    void DeleteEmptyFolders(std::filesystem::path folder) const;

    std::filesystem::path folder_;
};

std::string TemporaryNameFor(std::string_view url);  // readable, and different for each address

}  // namespace Halvene::Assets

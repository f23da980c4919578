/*
 * Keeps each download on disk as a pair, the content and its metadata, and reports a file only
 * when both halves are there. New content arrives at the bare path from PathFor; Keep then gives
 * it its extension and describes it. The object holds nothing but its folder, so lookups read the
 * disk anew. Cleaning works from the same pairs: whatever belongs to none of them is removed.
 */
#include "presentation/assets/asset_cache.h"

#include "engine/files/files.h"
#include "framework/json/json.h"
#include "framework/log/log.h"

#include <algorithm>
#include <array>
#include <set>

namespace Halvene::Assets {

namespace fs = std::filesystem;

namespace {
constexpr std::string_view metaExtension = ".meta";

struct ContentType {
    std::string_view mimeType, extension;
};
// Also the list of extensions that metadata may name, see IsKnown. A type added here is both
// recognised on download and accepted on reading.
constexpr std::array<ContentType, 6> contentTypes{{{"video/mp4", ".mp4"},
                                                   {"text/html", ".html"},
                                                   {"image/png", ".png"},
                                                   {"image/gif", ".gif"},
                                                   {"image/jpg", ".jpg"},
                                                   {"image/jpeg", ".jpg"}}};

// Parameters are cut off first: "text/html; charset=utf-8" gives ".html". A type outside the table
// gives an empty extension, and the file is kept without one.
std::string_view ExtensionOf(std::string_view mimeType)
{
    auto found = std::ranges::find(contentTypes, mimeType.substr(0, mimeType.find(';')), &ContentType::mimeType);
    return found == contentTypes.end() ? "" : found->extension;
}

// The extension read from disk is appended to a path that is later opened or deleted, so nothing
// but the table's values or an empty text may pass.
bool IsKnown(std::string_view extension)
{
    return extension.empty() || std::ranges::find(contentTypes, extension, &ContentType::extension) != contentTypes.end();
}

// Missing, empty, unreadable and unknown metadata all give the same result, so one damaged file
// cannot stop a walk through the cache.
std::optional<AssetMetadata> ReadMetadata(const fs::path& path)
{
    try {
        auto text = Engine::ReadFile(path);
        auto metadata = text && !text->empty() ? Serialization::Json::DeserializeFromString<AssetMetadata>(*text) : nullptr;
        if (metadata && IsKnown(metadata->fileExtension)) return *metadata;
    } catch (const std::exception& error) {
        Log::WarningFormat("{0}", error.what());
    }
    return std::nullopt;
}

// A file that is already gone is not an error for fs::remove; other failures are logged and the
// caller goes on.
void Remove(const fs::path& path)
{
    std::error_code error;
    fs::remove(path, error);
    if (error) Log::WarningFormat("Error while deleting file '{0}', because of I/O Exception.", path.string());
}
}  // namespace

AssetCache::AssetCache(std::string_view folder) : folder_(Engine::Directories::Current().persistent / folder) {}

// Normalises before checking, so "a/../b" is kept as "b" while "a/../../b" becomes "../b" and is
// refused. Names that are empty, absolute or end in a slash are refused too. The disk is not
// touched.
fs::path AssetCache::PathFor(const std::string& name) const
{
    auto inner = fs::path(name).lexically_normal();
    bool isWithin = !inner.empty() && !inner.is_absolute() && inner.has_filename() && *inner.begin() != ".." && inner != "." &&
                    name.find('\0') == name.npos;
    if (!isWithin) throw std::invalid_argument(fmt::format("An asset cannot be kept as \"{}\".", name));
    return folder_ / inner;
}

std::optional<CachedAsset> AssetCache::Find(const std::string& name) const
{
    auto metadata = ReadMetadata(MetadataPath(name));
    if (!metadata) return std::nullopt;
    // Appends to the text of the last part. With replace_extension, a name such as "v1.2" would
    // lose its ".2".
    auto path = PathFor(name) += metadata->fileExtension;
    std::error_code ignored;
    if (!fs::is_regular_file(path, ignored)) return std::nullopt;
    return CachedAsset{path, *metadata};
}

// A newer file also counts: if 3 is required, 2 fails, 3 passes, and 5 passes with a warning.
bool AssetCache::IsCachedVersionUpToDate(const std::string& name, std::uint32_t requiredVersion) const
{
    auto cached = Find(name);
    if (!cached) return false;
    if (cached->metadata.fileVersion > requiredVersion)
        Log::WarningFormat("Cached resource '{0}' version is higher than required. It can cause unexpected error in future updates.", name);
    return cached->metadata.fileVersion >= requiredVersion;
}

// Returns a finished list, so callers can delete files while they go through it. A folder that
// does not exist yet gives an empty list.
std::vector<fs::path> AssetCache::AllFiles() const
{
    std::vector<fs::path> files;
    std::error_code error;
    for (fs::recursive_directory_iterator entry(folder_, error), end; entry != end; entry.increment(error))
        if (entry->is_regular_file(error)) files.push_back(entry->path());
    std::ranges::sort(files);
    return files;
}

std::vector<std::string> AssetCache::AllNames() const
{
    std::vector<std::string> names;
    // The name is the path within the folder without ".meta": "lobby/en.meta" gives "lobby/en".
    for (auto& file : AllFiles())
        if (file.extension() == metaExtension) names.push_back(file.lexically_relative(folder_).replace_extension().string());
    return names;
}

// Collects the paths of all complete pairs first, then removes every other file: half-written
// downloads as well as metadata without its content. It must not run during a download, whose file
// is not yet part of a pair.
void AssetCache::DeleteRemains() const
{
    std::set<fs::path> whole;
    for (auto& name : AllNames())
        if (auto cached = Find(name)) whole.insert({cached->path, MetadataPath(name)});
    for (auto& file : AllFiles()) {
        if (whole.contains(file)) continue;
        Remove(file);
        DeleteEmptyFolders(file.parent_path());
    }
}

// The file is moved first and its metadata written last: whenever the game ends, the file that the metadata describes is complete.
CachedAsset AssetCache::Keep(const std::string& name, std::uint32_t version, std::string_view mimeType) const
{
    // Read before the new metadata overwrites it, since only the old metadata knows the old
    // extension.
    auto old = Find(name);
    AssetMetadata metadata{version, std::string(mimeType), std::string(ExtensionOf(mimeType))};
    auto downloaded = PathFor(name), path = PathFor(name) += metadata.fileExtension;
    fs::rename(downloaded, path);
    Engine::WriteFile(MetadataPath(name), Serialization::Json::SerializeToString(metadata));
    // Needed when the type changed, for example from ".png" to ".jpg". With the same extension,
    // the rename has already replaced the old file.
    if (old && old->path != path) Remove(old->path);
    return {path, metadata};
}

// The two names must lead to different files, because whatever is stored under the new name is
// deleted before the move.
void AssetCache::Move(const std::string& name, const std::string& newName) const
{
    auto cached = Find(name);
    if (!cached) return;
    Delete(newName);
    auto path = PathFor(newName);
    // Has to follow Delete, which may have removed this very folder as empty.
    fs::create_directories(path.parent_path());
    fs::rename(cached->path, path += cached->metadata.fileExtension);
    fs::rename(MetadataPath(name), MetadataPath(newName));
    DeleteEmptyFolders(PathFor(name).parent_path());
}

void AssetCache::Delete(const std::string& name) const
{
    if (auto metadata = ReadMetadata(MetadataPath(name))) Remove(PathFor(name) += metadata->fileExtension);
    Remove(MetadataPath(name));
    DeleteEmptyFolders(PathFor(name).parent_path());
}

// Climbs towards the cache's root, which is kept. Removing a folder that still has contents fails,
// and that ends the climb. The folder passed in must lie within the root.
void AssetCache::DeleteEmptyFolders(fs::path folder) const
{
    std::error_code error;
    while (folder != folder_ && fs::remove(folder, error)) folder = folder.parent_path();
}

// The write time of the metadata serves as the time of last use, so Keep renews it too.
void AssetCache::MarkAsUsed(const std::string& name) const
{
    std::error_code ignored;
    fs::last_write_time(MetadataPath(name), fs::file_time_type::clock::now(), ignored);
}

std::chrono::hours AssetCache::UnusedFor(const std::string& name) const
{
    std::error_code error;
    auto used = fs::last_write_time(MetadataPath(name), error);
    // Without a readable time the file counts as just used, so it is not deleted for age.
    if (error) return {};
    return std::chrono::duration_cast<std::chrono::hours>(fs::file_time_type::clock::now() - used);
}

std::string TemporaryNameFor(std::string_view url)
{
    constexpr std::size_t longest = 60;
    auto path = url.substr(0, url.find_first_of("?#"));
    auto stem = fs::path(path.substr(path.rfind('/') + 1)).stem().string().substr(0, longest);
    std::ranges::replace_if(stem, [](unsigned char letter) { return !std::isalnum(letter) && letter != '-'; }, '_');
    // The hash covers the whole address, including the query that the stem leaves out, so
    // addresses that differ only there get different hashes. Unsigned arithmetic wraps as
    // intended.
    std::uint32_t hash = 2166136261;
    for (unsigned char letter : url) hash = (hash ^ letter) * 16777619;
    // Widened before abs, because the lowest 32-bit value has no positive counterpart in 32 bits:
    // hash 0x80000000 gives 2147483648.
    return fmt::format("{}_{}", stem, std::abs(std::int64_t{static_cast<std::int32_t>(hash)}));
}

}  // namespace Halvene::Assets

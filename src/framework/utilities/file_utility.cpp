#include "framework/utilities/file_utility.h"

#include "engine/files/files.h"
#include "engine/threads/workers.h"
#include "framework/log/log.h"

#include <algorithm>

namespace Halvene::Utility::FileUtility {

namespace {
namespace fs = std::filesystem;

const fs::path& Root(TargetDirectory directory)
{
    auto& directories = Engine::Directories::Current();
    if (directory == TargetDirectory::PersistentDataPath) return directories.persistent;
    return directory == TargetDirectory::Cache ? directories.cache : directories.assets;
}

bool IsRoot(std::string_view relativePath)
{
    return std::ranges::all_of(fs::path(relativePath).lexically_normal(), [](auto& name) { return name.empty() || name == "."; });
}

// Runs a change to files if it is allowed, and logs its errors.
template <class Change> bool Try(std::string_view relativePath, TargetDirectory directory, Change change)
{
    if (directory == TargetDirectory::StreamingAssets) {
        Log::Error("You can't modify Streaming Assets in runtime!");
        return false;
    }
    auto path = GetGlobalPathToFile(relativePath, directory);
    if (!path) return false;
    try {
        return change(*path);
    } catch (const std::exception& error) {
        Log::ErrorFormat("{0}", error.what());
        return false;
    }
}
}  // namespace

std::optional<fs::path> GetGlobalPathToFile(std::string_view relativePath, TargetDirectory directory)
{
    if (directory == TargetDirectory::Global) return fs::path(relativePath);
    auto path = fs::path(relativePath).lexically_normal();
    if (!path.is_absolute() && (path.empty() || *path.begin() != "..")) return Root(directory) / path;
    Log::ErrorFormat("The path '{0}' leads out of its directory and is refused", relativePath);
    return std::nullopt;
}

bool FileExists(std::string_view relativePath, TargetDirectory directory)
{
    std::error_code ignored;
    auto path = GetGlobalPathToFile(relativePath, directory);
    return path && fs::is_regular_file(*path, ignored);
}

bool DirectoryExists(std::string_view relativePath, TargetDirectory directory)
{
    std::error_code ignored;
    auto path = GetGlobalPathToFile(relativePath, directory);
    return path && fs::is_directory(*path, ignored);
}

std::optional<std::string> ReadTextFile(std::string_view relativePath, TargetDirectory directory)
{
    auto path = GetGlobalPathToFile(relativePath, directory);
    if (!path) return std::nullopt;
    try {
        return Engine::ReadFile(*path);
    } catch (const Engine::FileError& error) {
        Log::Error(error);
        return std::nullopt;
    }
}

bool WriteTextFile(std::string_view relativePath, std::string_view data, TargetDirectory directory)
{
    return Try(relativePath, directory, [&](const fs::path& path) {
        Engine::WriteFile(path, data);
        return true;
    });
}

Engine::Task<bool> WriteTextFileAsync(std::string relativePath, std::string data, TargetDirectory directory)
{
    auto path = directory == TargetDirectory::StreamingAssets ? std::nullopt : GetGlobalPathToFile(relativePath, directory);
    if (!path) co_return WriteTextFile(relativePath, data, directory);  // which logs why it is refused
    co_return co_await Engine::Workers::Current().Run(
        [path = path->string(), data = std::move(data)] { return WriteTextFile(path, data, TargetDirectory::Global); });
}

bool CreateDirectory(std::string_view relativePath, TargetDirectory directory)
{
    return Try(relativePath, directory, [](const fs::path& path) {
        fs::create_directories(path);
        return true;
    });
}

bool DeleteFile(std::string_view relativePath, TargetDirectory directory)
{
    return Try(relativePath, directory, [](const fs::path& path) {
        if (!fs::is_directory(path)) fs::remove(path);
        return true;
    });
}

bool DeleteDirectory(std::string_view relativePath, TargetDirectory directory)
{
    return Try(relativePath, directory, [&](const fs::path& path) {
        if (directory != TargetDirectory::Global && IsRoot(relativePath))
            throw std::invalid_argument(fmt::format("'{}' names no folder within {}", relativePath, path.string()));
        if (fs::is_directory(path)) fs::remove_all(path);
        return true;
    });
}

bool MoveFile(std::string_view oldPath, std::string_view newPath, TargetDirectory directory)
{
    return Try(newPath, directory, [&](const fs::path& to) {
        auto from = GetGlobalPathToFile(oldPath, directory);
        if (!from || !fs::exists(*from)) return false;
        if (fs::exists(to)) {
            Log::Error("Cannot move file to the occupied path.");
            return false;
        }
        fs::create_directories(to.parent_path());
        fs::rename(*from, to);
        return true;
    });
}

std::string CombinePath(std::initializer_list<std::string_view> parts)
{
    std::string path;
    for (auto part : parts) {
        if (part.empty()) continue;
        if (!path.empty() && !path.ends_with('/')) path += '/';
        path += part;
    }
    return path;
}

std::string FixPathFileProtocol(std::string_view path)
{
    return path.find("://") == path.npos ? fmt::format("file://{}", path) : std::string(path);
}

}  // namespace Halvene::Utility::FileUtility

// The framework's files, each by a path within one of its directories. Texts and other bytes are read and written alike.
#pragma once
#include "engine/flows/task.h"

#include <filesystem>
#include <optional>

namespace Halvene::Utility {

enum class TargetDirectory {
    Global,              // the path is a whole one
    DataPath,            // what the program brings along
    PersistentDataPath,  // survives updates
    Cache,               // may be emptied at any time
    StreamingAssets      // what the program brings along, read only
};

namespace FileUtility {

// None, with an error logged, when the path leads out of the directory: names of files come from configuration and from the web.
std::optional<std::filesystem::path> GetGlobalPathToFile(std::string_view relativePath, TargetDirectory directory);

bool FileExists(std::string_view relativePath, TargetDirectory directory);
bool DirectoryExists(std::string_view relativePath, TargetDirectory directory);
std::optional<std::string> ReadTextFile(std::string_view relativePath, TargetDirectory directory);  // none when it cannot be read

// Each answers false, with an error logged, when it could not be done. Missing parent directories are made.
bool WriteTextFile(std::string_view relativePath, std::string_view data, TargetDirectory directory);  // whole or not at all
Engine::Task<bool> WriteTextFileAsync(std::string relativePath, std::string data, TargetDirectory directory);
bool CreateDirectory(std::string_view relativePath, TargetDirectory directory);
bool DeleteFile(std::string_view relativePath, TargetDirectory directory);                     // true as well when there was none
bool DeleteDirectory(std::string_view relativePath, TargetDirectory directory);                // with all that is in it
bool MoveFile(std::string_view oldPath, std::string_view newPath, TargetDirectory directory);  // never onto another file

std::string CombinePath(std::initializer_list<std::string_view> parts);
std::string FixPathFileProtocol(std::string_view path);  // "file://" before a path that names no protocol

}  // namespace FileUtility
}  // namespace Halvene::Utility

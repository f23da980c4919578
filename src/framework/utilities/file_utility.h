// The framework's files, each by a path within one of its directories. Texts are read and written like any other bytes.
#pragma once
#include "engine/flows/task.h"

#include <filesystem>
#include <optional>

namespace Halvene::Utility {

enum class TargetDirectory {
    Global,              // the path is absolute
    DataPath,            // shipped with the program
    PersistentDataPath,  // survives updates
    Cache,               // may be emptied at any time
    StreamingAssets      // shipped with the program, read-only
};

namespace FileUtility {

// Empty, with an error logged, if the path leads out of the directory: file names can come from the configuration and the web.
std::optional<std::filesystem::path> GetGlobalPathToFile(std::string_view relativePath, TargetDirectory directory);

bool FileExists(std::string_view relativePath, TargetDirectory directory);
bool DirectoryExists(std::string_view relativePath, TargetDirectory directory);
std::optional<std::string> ReadTextFile(std::string_view relativePath, TargetDirectory directory);  // empty if it cannot be read

// If they fail, these log an error and return false. Missing parent directories are created. Moving a missing file logs nothing.
bool WriteTextFile(std::string_view relativePath, std::string_view data, TargetDirectory directory);  // completely or not at all
Engine::Task<bool> WriteTextFileAsync(std::string relativePath, std::string data, TargetDirectory directory);
bool CreateDirectory(std::string_view relativePath, TargetDirectory directory);
bool DeleteFile(std::string_view relativePath, TargetDirectory directory);                     // also true if there was none
bool DeleteDirectory(std::string_view relativePath, TargetDirectory directory);                // with everything in it
bool MoveFile(std::string_view oldPath, std::string_view newPath, TargetDirectory directory);  // never overwrites a file

std::string CombinePath(std::initializer_list<std::string_view> parts);
std::string FixPathFileProtocol(std::string_view path);  // adds "file://" to a path without a protocol

}  // namespace FileUtility
}  // namespace Halvene::Utility

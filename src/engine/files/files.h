// Reads and writes whole files; a crash never leaves a partly written one.
#pragma once
#include <filesystem>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>

namespace Engine {

class FileError : public std::runtime_error {
    using std::runtime_error::runtime_error;
};

std::optional<std::string> ReadFile(const std::filesystem::path& path);  // empty if there is no such file; other failures throw a FileError
// Writes a new file beside the old one and then renames it; creates missing folders. After a FileError, the old file is unchanged. With a
// `former` path, the old file is moved there first; if the program ends in between, there is no file at `path`.
void WriteFile(const std::filesystem::path& path, std::string_view bytes, const std::filesystem::path& former = {});
// The second half of WriteFile, for a file that has already been written in the same folder.
void PutInPlace(const std::filesystem::path& written, const std::filesystem::path& path, const std::filesystem::path& former = {});

// Where the game keeps its files.
struct Directories {
    static const Directories& Current();

    std::filesystem::path assets;      // read-only: everything that the program loads
    std::filesystem::path persistent;  // survives updates and restarts
    std::filesystem::path cache;       // may be emptied at any time

    // The user's XDG folders, and assets/ beside the program's source or installation.
    static Directories OfTheUser();
};

// A packaged text by its path below assets/, without extension ("Core/config"). Empty if there is no such file.
std::optional<std::string> ReadResource(std::string_view path);

}  // namespace Engine

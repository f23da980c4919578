// Whole files, read and written so that a crash never leaves a torn one.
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

std::optional<std::string> ReadFile(const std::filesystem::path& path);  // none when there is no such file; other failures are a FileError
// Writes beside the file and renames; makes missing folders. Raises a FileError, and then the old file is as it was. With a `former` path
// the old file goes there; if the program ends in between, it is the only one.
void WriteFile(const std::filesystem::path& path, std::string_view bytes, const std::filesystem::path& former = {});
// The second half of it, for a file that somebody else has written in the same folder.
void PutInPlace(const std::filesystem::path& written, const std::filesystem::path& path, const std::filesystem::path& former = {});

// Where the game keeps its files.
struct Directories {
    static const Directories& Current();

    std::filesystem::path assets;      // read only: all that the program loads
    std::filesystem::path persistent;  // survives updates and restarts
    std::filesystem::path cache;       // may be emptied at any time

    // The user's XDG folders, and assets/ beside the program's source or installation.
    static Directories OfTheUser();
};

// A packaged text by its path below assets/, without extension ("Core/config"). None when there is no such file.
std::optional<std::string> ReadResource(std::string_view path);

}  // namespace Engine

/*
 * Puts a line with a CRC-32 before the text and checks it when reading. Read tries the file and
 * then its .former neighbour; Take returns false for a missing file as well as a damaged one, so
 * both lead to the older version. The file may be missing because the program ended between the
 * two renames in PutInPlace.
 */
#include "engine/files/safe_file.h"

#include "engine/files/files.h"
#include "engine/log/console.h"

#include <fmt/format.h>

#include <zlib.h>

namespace Engine {

namespace fs = std::filesystem;

namespace {
constexpr std::string_view mark = "checksum ";

std::string SumLine(std::string_view text)
{
    return fmt::format("{}{:08x}\n", mark, ::crc32_z(0, reinterpret_cast<const Bytef*>(text.data()), text.size()));
}

std::string_view WithoutSum(std::string_view text)
{
    if (text.empty()) throw FileError("the file is empty");
    if (!text.starts_with(mark)) return text;  // files from older versions have no checksum
    // The line has 9 + 8 + 1 = 18 bytes for any text, because the sum is padded to eight digits.
    // If the file is cut off within it, rest is empty and the comparison fails.
    auto rest = text.substr(std::min(text.size(), SumLine("").size()));
    if (!text.starts_with(SumLine(rest))) throw FileError("the checksum is wrong");
    return rest;
}

// Takes the first free number: if .damaged-1 exists, the file becomes .damaged-2. Moving it away
// also keeps the next write from renaming it over the good former version.
fs::path KeepAside(const fs::path& path)
{
    fs::path aside;
    std::error_code error;
    for (int number = 1; number == 1 || fs::exists(aside, error); ++number) aside = fmt::format("{}.damaged-{}", path.string(), number);
    fs::rename(path, aside, error);
    if (error) throw FileError(fmt::format("{} is damaged and cannot be renamed: {}", path.string(), error.message()));
    return aside;
}
}  // namespace

SafeFile::SafeFile(fs::path path) : path_(std::move(path)), former_(path_) { former_ += ".former"; }

bool SafeFile::Take(const fs::path& path, const std::function<void(std::string_view text)>& take) const
{
    // Outside the try block, since a failure to read is no proof of damage and must not get the
    // file renamed.
    const auto text = ReadFile(path);
    if (!text) return false;
    try {
        take(WithoutSum(*text));
        return true;
    } catch (const std::exception& error) {
        Console::Error(fmt::format("{} is damaged: {}. It was renamed to {}, and the previous version is used if there is one",
                                   path.string(), error.what(), KeepAside(path).string()));
        return false;
    }
}

void SafeFile::Read(const std::function<void(std::string_view text)>& take) const
{
    if (!Take(path_, take)) Take(former_, take);
}

void SafeFile::Write(std::string_view text) const { WriteFile(path_, SumLine(text).append(text), former_); }

}  // namespace Engine

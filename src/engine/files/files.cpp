/*
 * Reads whole files into strings and replaces them by way of a temporary neighbour instead of
 * overwriting them. WriteFile fills that neighbour and hands it to PutInPlace, which flushes it to
 * disk, moves the old file away if asked and renames the new one to the final path. System errors
 * stay in errno until Fail turns them into a FileError, so nothing may disturb errno in between.
 */
#include "engine/files/files.h"

#include <fmt/format.h>
#include <sys/stat.h>

#include <cerrno>
#include <cstring>
#include <fcntl.h>
#include <unistd.h>
#include <utility>

namespace Engine {

namespace {
namespace fs = std::filesystem;

[[noreturn]] void Fail(std::string_view what, const fs::path& path)
{
    throw FileError(fmt::format("cannot {} {}: {}", what, path.string(), std::strerror(errno)));
}

// Deletes the useless file, then reports the earlier failure; unlink may overwrite errno, so the
// reason is kept across it.
[[noreturn]] void FailWithout(const fs::path& useless, std::string_view what, const fs::path& path)
{
    int reason = errno;
    ::unlink(useless.c_str());
    errno = reason;
    Fail(what, path);
}

class Descriptor {
public:
    explicit Descriptor(int number) : number_(number) {}
    Descriptor(const Descriptor&) = delete;
    Descriptor& operator=(const Descriptor&) = delete;
    ~Descriptor()
    {
        if (number_ >= 0) ::close(number_);
    }
    operator int() const { return number_; }
    // The exchange leaves -1 behind, so the destructor doesn't close the number again. The result
    // counts because close may be the first to report a failed write.
    bool Close() { return ::close(std::exchange(number_, -1)) == 0; }

private:
    int number_;
};

bool WriteAll(int file, std::string_view bytes)
{
    while (!bytes.empty()) {
        auto written = ::write(file, bytes.data(), bytes.size());
        if (written < 0 && errno == EINTR) continue;
        if (written < 0) return false;
        // write may accept fewer bytes than it was given; the rest goes into the next round.
        bytes.remove_prefix(static_cast<std::size_t>(written));
    }
    return true;
}

fs::path UserFolder(const char* variable, const char* underHome)
{
    const char* given = std::getenv(variable);
    // Only an absolute path counts: /data gives /data/pellaro, while an unset, empty or relative
    // value falls back to HOME.
    if (given && *given == '/') return fs::path(given) / "pellaro";
    const char* home = std::getenv("HOME");
    return fs::path(home ? home : ".") / underHome / "pellaro";
}
}  // namespace

std::optional<std::string> ReadFile(const fs::path& path)
{
    Descriptor file(::open(path.c_str(), O_RDONLY | O_CLOEXEC));
    if (file < 0) {
        if (errno == ENOENT || errno == ENOTDIR) return std::nullopt;
        Fail("open", path);
    }
    std::string bytes;
    struct stat status{};
    // The size is only a hint that saves reallocations; the loop below goes on until read returns
    // 0, whatever size was reported.
    if (::fstat(file, &status) == 0 && status.st_size > 0) bytes.reserve(static_cast<std::size_t>(status.st_size) + 1);
    char block[16384];
    while (true) {
        auto count = ::read(file, block, sizeof block);
        if (count < 0 && errno == EINTR) continue;
        if (count < 0) Fail("read", path);
        if (count == 0) return bytes;
        bytes.append(block, static_cast<std::size_t>(count));
    }
}

void WriteFile(const fs::path& path, std::string_view bytes, const fs::path& former)
{
    std::error_code error;
    // An error is ignored here because the open below then fails and gives the reason.
    if (path.has_parent_path()) fs::create_directories(path.parent_path(), error);
    fs::path beside = path;
    beside += ".new";
    {
        Descriptor file(::open(beside.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600));
        if (file < 0) Fail("write", beside);
        if (!WriteAll(file, bytes) || !file.Close()) FailWithout(beside, "write", beside);
    }
    PutInPlace(beside, path, former);
}

void PutInPlace(const fs::path& written, const fs::path& path, const fs::path& former)
{
    // The content must reach the disk before the rename does, or a power cut could leave the new
    // name on an incomplete file.
    if (Descriptor file(::open(written.c_str(), O_RDONLY | O_CLOEXEC)); file < 0 || ::fsync(file) != 0)
        FailWithout(written, "write", written);
    if (!former.empty() && ::rename(path.c_str(), former.c_str()) != 0 && errno != ENOENT) Fail("replace", former);
    if (::rename(written.c_str(), path.c_str()) != 0) {
        int reason = errno;
        if (!former.empty()) ::rename(former.c_str(), path.c_str());
        errno = reason;
        Fail("replace", path);
    }
    Descriptor folder(::open(path.has_parent_path() ? path.parent_path().c_str() : ".", O_RDONLY | O_DIRECTORY | O_CLOEXEC));
    if (folder >= 0) ::fsync(folder);  // so that the new name survives a power cut
}

Directories Directories::OfTheUser()
{
    return {PELLARO_ASSETS, UserFolder("XDG_DATA_HOME", ".local/share"), UserFolder("XDG_CACHE_HOME", ".cache")};
}

std::optional<std::string> ReadResource(std::string_view path)
{
    // The first file that exists wins, so a .json hides a .yaml of the same name; the last entry
    // takes the path as it is.
    for (auto* extension : {".json", ".txt", ".yaml", ""})
        if (auto text = ReadFile(Directories::Current().assets / (std::string(path) + extension))) return text;
    return std::nullopt;
}

}  // namespace Engine

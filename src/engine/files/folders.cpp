/*
 * Ties two kinds of folder to the lifetime of an object: one is held by a lock on a file inside
 * it, the other gets a fresh name and is deleted at the end.
 */
#include "engine/files/folders.h"

#include "engine/files/files.h"

#include <fmt/format.h>
#include <sys/file.h>

#include <cerrno>
#include <cstdlib>
#include <cstring>
#include <fcntl.h>
#include <unistd.h>

namespace Engine {

namespace fs = std::filesystem;

FolderLock::FolderLock(const fs::path& folder)
{
    std::error_code error;
    fs::create_directories(folder, error);
    file_ = ::open((folder / "lock").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0644);
    if (file_ < 0) {
        bool isReason = error && error != std::errc::file_exists;  // "File exists" doesn't explain a dangling link
        throw FileError(
            fmt::format("the game cannot save anything in {}: {}", folder.string(), isReason ? error.message() : std::strerror(errno)));
    }
    // The lock belongs to the open descriptor and ends with it, even after a crash, so a lock file
    // left on disk blocks nobody. Only EWOULDBLOCK means that someone else holds it.
    if (::flock(file_, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK) return;  // some file systems have no locks
    ::close(file_);
    throw FileError(fmt::format("the game is already running and uses {}; close it first", folder.string()));
}

FolderLock::~FolderLock() { ::close(file_); }

TemporaryFolder::TemporaryFolder()
{
    std::string name = (fs::temp_directory_path() / "pellaro-XXXXXX").string();
    // mkdtemp replaces the six X in the name itself, so path is set only afterwards.
    if (!::mkdtemp(name.data())) throw FileError(fmt::format("cannot create the folder {}: {}", name, std::strerror(errno)));
    path = name;
}

TemporaryFolder::~TemporaryFolder()
{
    std::error_code ignored;
    fs::remove_all(path, ignored);
}

}  // namespace Engine

// A file that must not be lost. It has a checksum, and the previous version is kept in case the checksum is wrong.
#pragma once
#include <filesystem>
#include <functional>
#include <string_view>

namespace Engine {

class SafeFile {
public:
    explicit SafeFile(std::filesystem::path path);

    // Passes the text to `take` if there is one. If the file is damaged or `take` throws, it is kept under another name, an error is
    // logged, and the previous version is tried. A file that cannot be read for other reasons causes a FileError.
    void Read(const std::function<void(std::string_view text)>& take) const;
    void Write(std::string_view text) const;  // as WriteFile does

private:
    bool Take(const std::filesystem::path& path, const std::function<void(std::string_view text)>& take) const;

    std::filesystem::path path_, former_;
};

}  // namespace Engine

// A file that must not be lost. It carries a checksum, and the one before it is kept for the day when the sum is wrong.
#pragma once
#include <filesystem>
#include <functional>
#include <string_view>

namespace Engine {

class SafeFile {
public:
    explicit SafeFile(std::filesystem::path path);

    // Hands over the text, unless there is none. When it is damaged, or `take` raises an error, it is kept under another name, an error is
    // logged, and the text before it is the next to be taken. A file that cannot be read for other reasons is a FileError.
    void Read(const std::function<void(std::string_view text)>& take) const;
    void Write(std::string_view text) const;  // as WriteFile does

private:
    bool Take(const std::filesystem::path& path, const std::function<void(std::string_view text)>& take) const;

    std::filesystem::path path_, former_;
};

}  // namespace Engine

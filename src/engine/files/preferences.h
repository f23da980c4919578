// Small texts that the device keeps by key. Changes reach the disk with Flush, all together or not at all.
#pragma once
#include <filesystem>
#include <map>
#include <optional>
#include <string>
#include <string_view>

namespace Engine {

class Preferences {
public:
    explicit Preferences(std::filesystem::path file);
    static Preferences& Current();

    std::optional<std::string> Get(std::string_view key) const;
    void Set(std::string_view key, std::string value);
    void Remove(std::string_view key);
    void Clear();
    void Flush();  // raises a FileError when it cannot be written

private:
    void Load();
    std::filesystem::path file_;
    std::map<std::string, std::string, std::less<>> values_;
    bool changed_ = false;
};

}  // namespace Engine

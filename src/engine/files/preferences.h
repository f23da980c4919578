// Small texts and numbers that the device keeps by key. Changes reach the disk with a flush, all together or not at all.
#pragma once
#include "engine/flows/task.h"

#include <filesystem>
#include <map>
#include <optional>
#include <string>
#include <string_view>

namespace Engine {

class Preferences {
public:
    explicit Preferences(std::filesystem::path file);  // a FileError says that there is one which cannot be read now
    static Preferences& Current();

    std::optional<std::string> Get(std::string_view key) const;
    void Set(std::string_view key, std::string value);
    std::optional<double> GetNumber(std::string_view key) const;  // none also when a text stands there
    void SetNumber(std::string_view key, double number);
    void Remove(std::string_view key);
    void Clear();

    // Once a flush is over, everything that was set before it is on disk; a FileError says that it is not. Then the old file stands.
    void Flush();
    Task<> FlushOnWorker();

private:
    using Values = std::map<std::string, std::shared_ptr<const std::string>, std::less<>>;
    class Disk;

    Values values_;
    std::uint64_t state_ = 0;  // grows with every change
    std::shared_ptr<Disk> disk_;
};

}  // namespace Engine

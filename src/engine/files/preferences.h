// Small texts and numbers, stored on the device by key. A flush writes the changes to disk, either all or none.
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
    explicit Preferences(std::filesystem::path file);  // throws a FileError if it exists but cannot be read
    static Preferences& Current();

    std::optional<std::string> Get(std::string_view key) const;
    void Set(std::string_view key, std::string value);
    std::optional<double> GetNumber(std::string_view key) const;  // empty also if the value is not a number
    void SetNumber(std::string_view key, double number);
    void Remove(std::string_view key);
    void Clear();

    // After a flush, everything that was set before it is on disk. If it fails with a FileError, the old file is unchanged.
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

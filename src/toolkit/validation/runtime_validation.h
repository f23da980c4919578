// The errors found when settings and scenes are checked.
//     result.Assert(offer.Price > 0, {Engine::FullName<ShopSettings>(), "an offer costs nothing", "Settings/Shop"});
#pragma once
#include <string>
#include <vector>

namespace Tarnwick::Validation {

struct RuntimeValidationError {
    std::string ValidationType;  // the class that reports it
    std::string Message;
    std::string AssetObject;  // the file or object concerned; may be empty

    std::string ToString() const { return AssetObject + " -> " + Message; }
};

class RuntimeValidationResult {
public:
    explicit RuntimeValidationResult(std::string name) : name_(std::move(name)) {}

    void Add(RuntimeValidationError error) { errors_.push_back(std::move(error)); }
    void Assert(bool condition, RuntimeValidationError error)
    {
        if (!condition) Add(std::move(error));
    }

    const std::vector<RuntimeValidationError>& ValidationErrors() const { return errors_; }
    int ErrorsCount() const { return static_cast<int>(errors_.size()); }
    bool Success() const { return errors_.empty(); }
    std::vector<std::string> GetLogs() const;
    std::string ToString() const;

private:
    std::string name_;  // of the check
    std::vector<RuntimeValidationError> errors_;
};

}  // namespace Tarnwick::Validation

// Balancing tables: assets/Tables/NAME.json contains a list of rows, or a single record of settings. The file is read on first use.
#pragma once
#include "engine/json/json.h"

#include <optional>
#include <string>
#include <vector>

namespace Tarnwick::Pellaro::BackendLogic {

std::string ReadTableText(const std::string& name);  // throws std::runtime_error if there is no such table

template <class T> class LazySettingsProvider {
public:
    explicit LazySettingsProvider(std::string name) : name_(std::move(name)) {}
    const std::string& Name() const { return name_; }
    const T& Value() const
    {
        if (!value_) value_ = Engine::FromJson<T>(ReadTableText(name_));
        return *value_;
    }
    const T* operator->() const { return &Value(); }

private:
    std::string name_;
    mutable std::optional<T> value_;
};

template <class Row> using LazyBalancingProvider = LazySettingsProvider<std::vector<Row>>;

}  // namespace Tarnwick::Pellaro::BackendLogic

// How the records of the player's state report what has changed.
#pragma once
#include "framework/log/log.h"

#include <concepts>
#include <optional>
#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>
#include <vector>

namespace Tarnwick::BackendModel {

// A record whose CreateDiff compares it with its earlier state and returns what has changed, or nothing.
template <class T>
concept IDiffCreator = requires(const T& record) {
    { record.CreateDiff(record) } -> std::same_as<std::optional<T>>;
};

// The entries that are new or changed, in their current order. If several entries of the earlier list have the same key, the first one
// counts.
template <class Entry, class Key, class IsChanged>
std::vector<Entry> ChangedEntries(const std::vector<Entry>& previous, const std::vector<Entry>& current, Key Entry::* key,
                                  IsChanged isChanged)
{
    using Lookup = std::conditional_t<std::is_same_v<Key, std::string>, std::string_view, Key>;
    std::unordered_map<Lookup, const Entry*> before(previous.size());
    for (auto& entry : previous) {
        static bool isReported = false;
        if (before.emplace(entry.*key, &entry).second || std::exchange(isReported, true)) continue;
        Halvene::Log::Error("Two entries of the player's state have the same key; the first one counts");
    }
    std::vector<Entry> changed;
    for (auto& entry : current) {
        auto found = before.find(entry.*key);
        if (found == before.end() || isChanged(*found->second, entry)) changed.push_back(entry);
    }
    return changed;
}

}  // namespace Tarnwick::BackendModel

#pragma once
#include <algorithm>
#include <stdexcept>
#include <vector>

namespace Halvene {

class CycleError : public std::runtime_error {
    using std::runtime_error::runtime_error;
};

// Returns every item after those it depends on, otherwise in the given order. `dependencies` returns the items that one depends on, `name`
// its name for the CycleError that a cycle throws.
template <class T, class Dependencies, class Name>
std::vector<T> TopologicalSort(const std::vector<T>& items, Dependencies dependencies, Name name)
{
    std::vector<T> sorted, visited;
    auto visit = [&](auto& self, const T& item) -> void {
        if (std::ranges::find(visited, item) != visited.end()) {
            if (std::ranges::find(sorted, item) == sorted.end()) throw CycleError("Cyclic dependency found on item '" + name(item) + "'");
            return;
        }
        visited.push_back(item);
        for (const T& dependency : dependencies(item)) self(self, dependency);
        sorted.push_back(item);
    };
    for (auto& item : items) visit(visit, item);
    return sorted;
}

}  // namespace Halvene

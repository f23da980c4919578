#pragma once
#include <algorithm>
#include <stdexcept>
#include <vector>

namespace Halvene {

class CycleError : public std::runtime_error {
    using std::runtime_error::runtime_error;
};

// Returns the items in the given order, except that each comes after those that `dependencies` returns for it. A cycle throws CycleError,
// whose text contains the `name` of one of its items.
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

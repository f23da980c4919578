// Small operations on the collections of the records.
#pragma once
#include <memory>
#include <ranges>

namespace Tarnwick::BackendModel {

namespace DictionaryExtensions {
template <class Map> void AddAllKVPFrom(Map& dest, const Map& source)
{
    for (auto& [key, value] : source) dest.insert_or_assign(key, value);
}
}  // namespace DictionaryExtensions

namespace SequenceExtensions {
// The element that satisfies the predicate. Null if there is none, or more than one.
template <std::ranges::forward_range Range, class Predicate> auto SafeSingleOrDefault(Range& source, Predicate predicate)
{
    decltype(std::addressof(*std::ranges::begin(source))) found = nullptr;
    for (auto& element : source) {
        if (!predicate(element)) continue;
        if (found) return decltype(found){};
        found = std::addressof(element);
    }
    return found;
}
}  // namespace SequenceExtensions

}  // namespace Tarnwick::BackendModel

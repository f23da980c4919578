/*
 * Turns a tree whose names are numbers into a list ordered by index. The elements point into the
 * given tree, so they must not be used after it changes or is destroyed.
 */
#include "framework/tree/elements.h"

#include "framework/log/log.h"

#include <algorithm>
#include <charconv>

namespace Halvene {

std::optional<std::size_t> ElementIndex(std::string_view name, std::size_t length)
{
    constexpr std::size_t widestGap = 1000;
    std::size_t index = 0;
    auto [end, error] = std::from_chars(name.data(), name.data() + name.size(), index);
    // The whole name must be digits. "0" passes, but "07" fails because it starts with a zero
    // without being 0.
    bool isNumber = error == std::errc() && end == name.data() + name.size() && (index == 0) == name.starts_with('0');
    // For a length of 3, indices up to 1002 pass.
    if (isNumber && index < length + widestGap) return index;
    Log::WarningFormat("'{0}' is left out: it cannot be an index in a list of {1} elements", name, length);
    return std::nullopt;
}

std::vector<Element> ElementsOf(const PropertyTree& list)
{
    std::vector<Element> elements;
    auto length = list.Properties().size() + list.PropertyTrees().size();
    elements.reserve(length);
    for (auto& [name, property] : list.Properties())
        if (auto index = ElementIndex(name, length)) elements.push_back({*index, &property, nullptr});
    for (auto& [name, tree] : list.PropertyTrees())
        if (auto index = ElementIndex(name, length)) elements.push_back({*index, nullptr, &tree});
    // Texts and subtrees were collected separately, so a mixed list can be out of order here.
    if (!std::ranges::is_sorted(elements, {}, &Element::index)) std::ranges::sort(elements, {}, &Element::index);
    return elements;
}

}  // namespace Halvene

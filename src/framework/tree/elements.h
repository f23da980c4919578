// The elements of a tree that represents a list.
#pragma once
#include "framework/tree/property_tree.h"

#include <optional>

namespace Halvene {

struct Element {
    std::size_t index;
    const PropertyText* property;  // null if it is a subtree
    const std::shared_ptr<PropertyTree>* tree;
};

// In the order of their indices, texts and subtrees together. Names that cannot be an index are logged and skipped.
std::vector<Element> ElementsOf(const PropertyTree& list);

// The index that a name represents. Empty, with a warning, if it is not a number or far beyond the end of a list of that length: names may
// come from remote data, which must not make a list arbitrarily long.
std::optional<std::size_t> ElementIndex(std::string_view name, std::size_t length);

}  // namespace Halvene

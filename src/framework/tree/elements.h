// The elements of a tree that stands for a list.
#pragma once
#include "framework/tree/property_tree.h"

#include <optional>

namespace Halvene {

struct Element {
    std::size_t index;
    const PropertyText* property;  // none when it is a subtree
    const std::shared_ptr<PropertyTree>* tree;
};

// In the order of their indices, texts and subtrees together. Names that cannot be an index are logged and left out.
std::vector<Element> ElementsOf(const PropertyTree& list);

// The index that a name stands for. None, with a warning, when it is no number or far beyond the end of a list of that length:
// names may come from afar, and a list is never filled up to whatever they say.
std::optional<std::size_t> ElementIndex(std::string_view name, std::size_t length);

}  // namespace Halvene

// Determines what a patch replaces, and what has changed between two trees.
#pragma once
#include "framework/tree/property_tree.h"

namespace Halvene::Config {

std::shared_ptr<PropertyTree> Copy(const PropertyTree& tree);

// For every path that the patch sets: the tree's value, or a JSON null if it has none.
std::shared_ptr<PropertyTree> CounterPatch(const PropertyTree& patch, const PropertyTree& tree);

// The patch that turns `present` into `wanted`. It shares subtrees with `wanted`: merge it, but do not keep it.
std::shared_ptr<PropertyTree> Difference(const PropertyTree& present, const PropertyTree& wanted);

}  // namespace Halvene::Config

// Finds out what a patch replaces.
#pragma once
#include "framework/tree/property_tree.h"

namespace Halvene::Config {

// For every path that `shape` sets: what stands there in `first`, else in `second`, else null. Either may be none.
// The values of `shape` do not matter. The result may hold subtrees of the others: write it or merge it, and let go of it.
std::shared_ptr<PropertyTree> ThreeWayMerge(const PropertyTree& shape, const PropertyTree* first, const PropertyTree* second);

// A counter-patch says null for a subtree that its patch had added. When the next patch sets something else in that subtree, this puts
// null for each of the live members in its place, so that none of the old ones survives.
void SpellOutNulls(PropertyTree& counterPatch, const PropertyTree& nextPatch, const PropertyTree& live);

}  // namespace Halvene::Config

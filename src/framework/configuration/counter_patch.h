// Determines what a patch replaces.
#pragma once
#include "framework/tree/property_tree.h"

namespace Halvene::Config {

// For every path that `shape` sets: its value in `first`, or else in `second`, or else a JSON null. `first` and `second` can be null; the
// values in `shape` are ignored. The result may share subtrees with the others: write it or merge it, but do not keep it.
std::shared_ptr<PropertyTree> ThreeWayMerge(const PropertyTree& shape, const PropertyTree* first, const PropertyTree* second);

// A counter-patch has a null for a subtree that its patch had added. If the next patch sets something else in that subtree, this replaces
// the null with one for each of the live members, so that none of the old ones survives.
void SpellOutNulls(PropertyTree& counterPatch, const PropertyTree& nextPatch, const PropertyTree& live);

}  // namespace Halvene::Config

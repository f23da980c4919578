// Writes a patch into an object that is in use, so that its users see the new values at once.
#pragma once
#include "engine/description/type.h"

namespace Halvene {
class PropertyTree;
}

namespace Halvene::Config {

// The patch names fields, list indices or existing keys of a dictionary. Lists can grow, and lose nulls at their end; dictionaries do
// neither. Objects that refuse updates, and those whose class the patch would change, stay as they are. Changed objects are notified, inner
// ones first.
void UpdateInPlace(const Engine::Type& type, void* object, const PropertyTree& patch);

}  // namespace Halvene::Config

// Writes a patch into an object that others hold, so that they see its values at once.
#pragma once
#include "engine/description/type.h"

namespace Halvene {
class PropertyTree;
}

namespace Halvene::Config {

// The patch names fields, indices of a list or keys that a dictionary has. Lists grow, and lose what is null at their end; dictionaries
// do neither. Objects that do not want updates, and those that the patch would make of another class, stay as they are. Whoever is
// changed is told, inner objects first.
void UpdateInPlace(const Engine::Type& type, void* object, const PropertyTree& patch);

}  // namespace Halvene::Config

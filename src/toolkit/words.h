#pragma once

namespace Tarnwick {

// Lets scenes and templates use the toolkit's components.
void AddToolkitWords();

}  // namespace Tarnwick

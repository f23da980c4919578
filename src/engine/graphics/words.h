#pragma once

namespace Engine {

// Lets scenes and templates use cameras, the sun, solids and everything flat.
void AddGraphicsWords();

}  // namespace Engine

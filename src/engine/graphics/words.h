#pragma once

namespace Engine {

// Lets scenes and templates use cameras, the sun, solids and what is flat.
void AddGraphicsWords();

}  // namespace Engine

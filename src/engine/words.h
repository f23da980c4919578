#pragma once

namespace Engine {

// Lets scenes and templates use every component of the engine layer, and its words for objects.
void AddEngineWords();

}  // namespace Engine

#pragma once
#include "engine/files/preferences.h"

namespace Tarnwick::Pellaro::Tutorial {

// For runs without a player to teach: all lessons count as learned, and the game begins in its menu.
inline void SkipTutorials() { Engine::Preferences::Current().SetNumber("tutorials_skipped", 1); }
inline bool AreTutorialsSkipped() { return Engine::Preferences::Current().GetNumber("tutorials_skipped") == 1; }

}  // namespace Tarnwick::Pellaro::Tutorial

#pragma once
#include <string>

namespace App {

// Plays a new player's game with the tasks in assets/Flows/NAME: from the first lesson on, or from a match on with all lessons skipped.
// Logs an error if a task fails.
void PlayFlow(const std::string& name, bool beginsWithMatch);

}  // namespace App

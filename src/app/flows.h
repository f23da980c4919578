#pragma once
#include <string>

namespace App {

// The tasks in assets/Flows/NAME play the game of a new player: from his first lesson on, or from a match on for which he has learned
// everything. An error is logged when one of them fails.
void PlayFlow(const std::string& name, bool beginsWithMatch);

}  // namespace App

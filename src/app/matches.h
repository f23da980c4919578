// The computer plays against itself, as fast as it can: a line for each match, and one for all.
#pragma once

namespace App {

void PlayMatches(int count, int seed);  // the same seed, the same matches

}  // namespace App

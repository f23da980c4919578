// The computer plays against itself, as fast as it can. Prints a line for each match and one for all of them.
#pragma once
#include <array>
#include <string>

namespace App {

void PlayMatches(int count, const std::array<std::string, 2>& difficulties, int seed);

}  // namespace App

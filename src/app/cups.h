// A scripted player tries one of the cups again and again, as fast as he can: a line for each round, and one for all.
#pragma once
#include "app/matches.h"

namespace App {

void PlayCups(const MatchSeries& series);

}  // namespace App

// Scripted players climb from the first cup on, each as fast as he can: a line for each cup.
#pragma once
#include "app/matches.h"

namespace App {

void PlayCups(const MatchSeries& series);

}  // namespace App

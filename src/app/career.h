// A scripted player plays the whole game by tapping it, from its first start on, day by day, as fast as the machine can: lessons, cups,
// rewards, the team, the shop, leagues and seasons. Each day is a line, and in the end comes what he has never seen.
#pragma once
#include "app/matches.h"

namespace App {

void PlayCareer(double days, const MatchSeries& player);

}  // namespace App

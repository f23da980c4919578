// A scripted player plays the whole game by tapping the screen, from the first start on, day by day, as fast as the machine can: lessons,
// cups, rewards, the team, the shop, leagues and seasons. Prints a line for each day, then the cups won and the windows never seen.
#pragma once
#include "debug/players/pitch_finger.h"

namespace App {

// The player plays at most `mostCups` cups at a time; 0: no limit.
void PlayCareer(double days, int mostCups, const Tarnwick::Pellaro::FingerSkill& skill, int seed);

}  // namespace App

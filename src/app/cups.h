// Scripted players climb from the first cup upwards, as fast as they can. Prints a line for each cup.
#pragma once
#include "debug/players/pitch_finger.h"

namespace App {

void PlayCups(int players, int cups, const Tarnwick::Pellaro::FingerSkill& skill, int seed);

}  // namespace App

// A scripted player plays the whole game by tapping it, from its first start on, day by day, as fast as the machine can: lessons, cups,
// rewards, the team, the shop, leagues and seasons. Each day is a line, and in the end comes what he has never seen.
#pragma once
#include "debug/players/pitch_finger.h"

namespace App {

// He plays at most so many cups at a time; 0: as many as he likes.
void PlayCareer(double days, int mostCups, const Tarnwick::Pellaro::FingerSkill& skill, int seed);

}  // namespace App

// Comparing, rounding and converting single numbers.
#pragma once
#include "engine/values/random.h"

#include <string>

namespace Tarnwick::inline Utilities {

bool Approximately(float a, float b);  // differing by less than a millionth of the larger one
inline bool ApproximatelyZero(float value) { return Approximately(value, 0); }

float ToRad(float degrees);
float ToDeg(float radians);
float RoundedToDegrees(float radians);  // adds a full turn, then takes the remainder modulo a full turn; still in radians
float ToFullRadian(float radians);      // from 0 up to a full turn
float ToFullDegree(float degrees);

// Maps the value linearly from [fromBottom, fromTop] to [toBottom, toTop]. Values outside are clamped.
float Map(float value, float fromBottom, float toBottom, float fromTop, float toTop);
inline bool IsSameSign(float a, float b) { return a * b >= 0; }  // zero has either sign
inline int SecToMs(float seconds) { return static_cast<int>(seconds * 1000); }
int RoundToInt(float value);             // halves are rounded to the even neighbour
std::string ToPercentText(float share);  // 0.5: "50%"

// Normally distributed around the middle, with the ends three standard deviations away. Clamped to the ends.
float GetRandomGaussian(float least, float most, Engine::Random& random = Engine::Random::Current());

}  // namespace Tarnwick::inline Utilities

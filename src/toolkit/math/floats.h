// Comparing, rounding and turning single numbers.
#pragma once
#include "engine/values/random.h"

#include <string>

namespace Tarnwick::inline Utilities {

bool Approximately(float a, float b);  // up to a millionth of the larger one
inline bool ApproximatelyZero(float value) { return Approximately(value, 0); }

float ToRad(float degrees);
float ToDeg(float radians);
float RoundedToDegrees(float radians);  // one turn added, then less than a turn; still in radians
float ToFullRadian(float radians);      // from 0 up to a full turn
float ToFullDegree(float degrees);

// From the span between the bottoms and tops of the source to that of the target; what lies outside goes to the nearer end.
float Map(float value, float fromBottom, float toBottom, float fromTop, float toTop);
inline bool IsSameSign(float a, float b) { return a * b >= 0; }  // zero has either sign
inline int SecToMs(float seconds) { return static_cast<int>(seconds * 1000); }
int RoundToInt(float value);             // halves to the even neighbour
std::string ToPercentText(float share);  // 0.5: "50%"

// Around the middle; hardly ever near the ends, never beyond them.
float GetRandomGaussian(float least, float most, Engine::Random& random = Engine::Random::Current());

}  // namespace Tarnwick::inline Utilities

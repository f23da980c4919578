// The only source of random numbers for the records and the backend rules. Main thread only.
#pragma once
#include <cstdint>

namespace Tarnwick::BackendModel::RandomHelper {

double Value();                     // from 0 up to 1, never 1
int Range(int min, int max);        // `max` is never drawn, unless both are equal
float Range(float min, float max);  // rounding may reach `max`

void Seed(std::uint64_t seed);  // for tests: the same numbers follow each time

}  // namespace Tarnwick::BackendModel::RandomHelper

/*
 * Draws random numbers from one generator that the functions share. Each draw advances it, so
 * after a call to Seed the results depend on the order of the calls, and an added draw shifts
 * those that follow.
 */
#include "data/records/general/random_helper.h"

#include <random>
#include <stdexcept>

namespace Tarnwick::BackendModel::RandomHelper {

namespace {
std::mt19937_64& Generator()
{
    // Created on first use; two 32-bit numbers from the device fill the 64-bit seed.
    static std::mt19937_64 generator{(std::uint64_t{std::random_device{}()} << 32) | std::random_device{}()};
    return generator;
}
}  // namespace

void Seed(std::uint64_t seed) { Generator().seed(seed); }

// Keeps the upper 53 bits, as many as a double holds exactly. The largest result is (2^53 - 1) /
// 2^53, just below 1.
double Value() { return static_cast<double>(Generator()() >> 11) * 0x1p-53; }

int Range(int min, int max)
{
    if (min > max) throw std::invalid_argument("RandomHelper::Range: min is greater than max");
    // The distribution includes both ends, hence `max - 1`: Range(0, 3) gives 0, 1 or 2. Equal
    // limits would make its range invalid, so they return at once, without a draw.
    return min == max ? min : std::uniform_int_distribution(min, max - 1)(Generator());
}

float Range(float min, float max)
{
    auto least = static_cast<double>(min);
    // The difference is taken in double, as it could overflow a float for limits far apart.
    return static_cast<float>(least + (static_cast<double>(max) - least) * Value());
}

}  // namespace Tarnwick::BackendModel::RandomHelper

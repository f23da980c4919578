/*
 * All numbers come from one 64-bit state, which Next advances and scrambles; Between and Below fit
 * its result to a range, and InsideUnitBall builds on Between. Each draw moves the state on, so a
 * sequence repeats only if the calls after Seed repeat too.
 */
#include "engine/values/random.h"

#include <glm/geometric.hpp>

namespace Engine {

Random::Random(std::uint64_t seed) { Seed(seed); }

void Random::Seed(std::uint64_t seed) { state_ = seed; }

std::uint64_t Random::Next()  // splitmix64
{
    auto mixed = state_ += 0x9e3779b97f4a7c15;
    mixed = (mixed ^ (mixed >> 30)) * 0xbf58476d1ce4e5b9;
    mixed = (mixed ^ (mixed >> 27)) * 0x94d049bb133111eb;
    return mixed ^ (mixed >> 31);
}

float Random::Between(float least, float most)
{
    constexpr std::uint64_t steps = 1 << 24;
    // The remainder runs from 0 to steps, both included: 0 gives `least`, 16777216 gives a share
    // of 1 and so `most`.
    auto share = static_cast<double>(Next() % (steps + 1)) / static_cast<double>(steps);
    return static_cast<float>(least + share * (static_cast<double>(most) - least));
}

int Random::Below(int least, int end)
{
    if (end <= least) return least;
    // In 64 bits, since a range from -2000000000 to 2000000000 has more numbers than an int can
    // count.
    auto count = static_cast<std::uint64_t>(static_cast<std::int64_t>(end) - least);
    return static_cast<int>(least + static_cast<std::int64_t>(Next() % count));
}

Vector3 Random::InsideUnitBall()
{
    while (true) {
        Vector3 point(Between(-1, 1), Between(-1, 1), Between(-1, 1));
        if (glm::dot(point, point) <= 1) return point;
    }
}

}  // namespace Engine

// The engine's random numbers. The same seed gives the same numbers on every machine.
#pragma once
#include "engine/values/vector.h"

#include <cstdint>

namespace Engine {

class Random {
public:
    explicit Random(std::uint64_t seed);
    static Random& Current();

    void Seed(std::uint64_t seed);
    float Value() { return Between(0.0f, 1.0f); }
    float Between(float least, float most);  // both included
    int Below(int least, int end);           // `end` excluded; returns `least` if the range is empty
    Vector3 InsideUnitBall();

private:
    std::uint64_t Next();
    std::uint64_t state_ = 0;
};

}  // namespace Engine

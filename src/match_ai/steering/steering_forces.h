/*
 * Collects the forces on a figure by case and keeps their sum up to date, so that reading it costs
 * no loop. Add, Multiply and Clear must each change list and sum together.
 */
#pragma once
#include "engine/values/vector.h"
#include "match_ai/balancing/steering_force_data.h"

#include <algorithm>
#include <vector>

namespace Tarnwick::Pellaro::Ingame {

struct BoidForceData {
    Ingame::BoidForceCase BoidForceCase{};
    Engine::Vector3 Force{0};
};

// All forces on one figure in a step, and their sum.
class SteeringForces {
public:
    SteeringForces() { forces_.reserve(40); }

    void Add(BoidForceCase forceCase, Engine::Vector3 force)
    {
        forces_.emplace_back(forceCase, force);
        sum_ += force;
    }
    void Multiply(BoidForceCase forceCase, float factor)
    {
        for (auto& force : forces_)
            if (force.BoidForceCase == forceCase) {
                // Must come before the force is scaled, as it needs the old value. Tripling (2, 0,
                // 0) adds 4 to the sum, and the force becomes 6.
                sum_ += force.Force * (factor - 1);
                force.Force *= factor;
            }
    }
    void Clear()
    {
        forces_.clear();
        sum_ = Engine::Vector3(0);
    }

    bool Has(BoidForceCase forceCase) const
    {
        return std::ranges::find(forces_, forceCase, &BoidForceData::BoidForceCase) != forces_.end();
    }
    Engine::Vector3 Sum() const { return sum_; }
    const std::vector<BoidForceData>& All() const { return forces_; }

private:
    std::vector<BoidForceData> forces_;
    Engine::Vector3 sum_{0};
};

}  // namespace Tarnwick::Pellaro::Ingame

// How well the computer plays a figure. All figures that play equally well share one configuration.
#pragma once
#include "match_ai/balancing/steering_force_data.h"

#include <array>
#include <span>
#include <string>

namespace Tarnwick::Pellaro::Ingame {

struct IngameAiStats {  // from 0 to 10
    float Pass = 0;
    float Shot = 0;
    float ShotExtraChance = 0;
    float Tackle = 0;
    float GoalieBonus = 0;
    FIELDS(IngameAiStats, Pass, Shot, ShotExtraChance, Tackle, GoalieBonus)
};

class AiConfig {
public:
    static constexpr std::string_view Best = "Best";

    AiConfig() = default;
    AiConfig(std::string name, const IngameAiStats& stats, std::span<const SteeringForceData> forces)
        : Name(std::move(name)),
          AiStats(stats)
    {
        for (auto& force : forces) forces_[PlaceOf(force.Id)] = force;
    }

    std::string Name;
    IngameAiStats AiStats;

    const SteeringForceData& GetForceData(BoidForceCase forceCase) const { return forces_[PlaceOf(forceCase)]; }
    bool IsBest() const { return Name == Best; }

private:
    // Forces are looked up hundreds of times a step, so an array holds them. The enumerators are far apart, but differ modulo `places`.
    static constexpr std::size_t places = 111;
    static constexpr std::size_t PlaceOf(BoidForceCase forceCase) { return static_cast<std::size_t>(forceCase) % places; }
    std::array<SteeringForceData, places> forces_;
};

}  // namespace Tarnwick::Pellaro::Ingame

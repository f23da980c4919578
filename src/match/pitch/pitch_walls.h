// The walls around a pitch, with a gap at each end for the net of a goal, and the safe zones in front of the goals.
#pragma once
#include "match/pitch/physics/ground.h"
#include "match/pitch/pitch_settings.h"

namespace Tarnwick::Pellaro::Ingame {

class PitchWalls {
public:
    PitchWalls(Physics::Ground& ground, const PitchSettings& settings);

    void SetActive(bool isActive);  // all but the zones
    void SetGoalWidth(TeamId team, float width);

private:
    struct End {  // the one that a team defends
        End(Physics::Ground& ground, const PitchSettings& settings, float side);
        void SetGoalWidth(float width);

        const PitchSettings& settings;
        float side;  // -1: at negative z
        Physics::Obstacle left, right, net, safeZone;
    };

    Physics::Obstacle left_, right_;
    End ours_, theirs_;
};

}  // namespace Tarnwick::Pellaro::Ingame

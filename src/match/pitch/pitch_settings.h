// The size of a pitch, and where the figures stand on it: in metres from its middle, for the team that plays upwards. For the other team,
// the positions are rotated by half a turn.
#pragma once
#include "engine/values/vector.h"
#include "meta/characters/team/positions.h"

#include <vector>

namespace Tarnwick::Pellaro::Ingame {

struct PitchPosition {
    Pellaro::CharacterPosition CharacterPosition;
    Engine::Vector2 Initial{0};  // at a kick-off
    Engine::Vector2 Defending{0};
    Engine::Vector2 Attacking{0};
    Engine::Vector2 AttackingWithBall{0};
    FIELDS(PitchPosition, CharacterPosition, Initial, Defending, Attacking, AttackingWithBall)
};

struct PitchSettings {
    Engine::Vector2 Size{12, 24};
    int Columns = 6;
    int Rows = 12;
    float GoalWidth = 3.6f;
    float NetDepth = 0.7f;
    float NetBounciness = 0.05f;        // a net keeps the ball
    Engine::Vector2 SafeZone{3.8f, 1};  // in front of each goal; only its keeper may enter
    Engine::Vector2 BeginningPosition{0, -0.5f};
    std::vector<PitchPosition> Positions;
    FIELDS(PitchSettings, Size, Columns, Rows, GoalWidth, NetDepth, NetBounciness, SafeZone, BeginningPosition, Positions)
};

}  // namespace Tarnwick::Pellaro::Ingame

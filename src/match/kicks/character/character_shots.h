// The shots and one-touch kicks of one figure.
#pragma once

namespace Tarnwick::Pellaro::Ingame {

class CharacterShots {
public:
    bool IsOneTouchKick() const { return false; }  // a kick now would be one: the ball has just come, or was asked for before it came
    bool HasFinishedPassWithinTimeWindow(float) const { return false; }  // seconds
};

}  // namespace Tarnwick::Pellaro::Ingame

// A finger that plays matches as a person does: it sees the pitch a moment late, drags its man along, and lets go to kick.
#pragma once
#include "engine/container/container.h"
#include "engine/values/random.h"
#include "match/ball/balls_facade.h"
#include "match/records/match_teams.h"
#include "toolkit/input/input_facade.h"

#include <deque>

namespace Tarnwick::Pellaro {

struct FingerSkill {
    double delay = 0.35;        // seconds until it has seen what happens
    float wobble = 25;          // degrees by which it drags beside the way
    float shotDistance = 5.5f;  // metres from the goal
    bool isSteady = false;      // goes round opponents, passes when they are near, and tackles
    float confusion = 0;        // seconds at the beginning of each drill in which it does the opposite of what it is shown
};
inline constexpr FingerSkill beginner;
inline constexpr FingerSkill steady{0.25, 12, 5, true};

class PitchFinger {
public:
    PitchFinger(Engine::Container& match, const FingerSkill& skill, std::uint64_t seed);

    void Play();     // what it does in this frame
    void LiftOff();  // the match is interrupted
    void AimAt(Engine::Vector3 place) { goal_ = place; }

private:
    using Figure = Ingame::IngameCharacterFacade;
    struct Sight {
        double time;
        Engine::Vector3 ball;
        const Figure* holder;  // of the ball, or none
        std::vector<std::pair<const Figure*, Engine::Vector3>> places;

        Engine::Vector3 PlaceOf(const Figure& figure) const;
    };
    struct Intention {
        Engine::Vector3 way;  // on the pitch
        bool letsGo = false;
    };

    const Sight& Look();
    Intention Decide(const Figure& man, const Sight& sight);
    Intention Carry(const Figure& man, const Sight& sight);
    Intention Chase(const Figure& man, const Sight& sight);
    const Figure* FindNearestAhead(const Sight& sight, Engine::Vector3 from, Engine::Vector3 way);
    const Figure* FindFreeMate(const Figure& man, const Sight& sight);
    bool IsOpen(const Sight& sight, Engine::Vector3 from, Engine::Vector3 to);
    void Drag(Engine::Vector3 way);

    Ingame::MatchTeams& teams_;
    Ingame::BallsFacade& balls_;
    Ingame::MatchSteps& steps_;
    const InputFacade& input_;
    const Ingame::CurrentMatch& match_;
    Engine::Vector3 goal_;  // where it brings the ball
    const FingerSkill skill_;
    Engine::Random random_;

    std::deque<Sight> sights_;  // from what it sees now to the present
    bool isDown_ = false, letsGo_ = false;
    double nextTouch_ = 0;  // seconds of the match's clock, as the next one
    double nextWobble_ = 0;
    float wobble_ = 0;  // degrees
    float shotDistance_ = 0;
};

}  // namespace Tarnwick::Pellaro

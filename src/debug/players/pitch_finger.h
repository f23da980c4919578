// A finger that plays matches as a person does: it sees the pitch with a delay, drags to steer the selected figure, and lets go to kick.
#pragma once
#include "engine/container/container.h"
#include "engine/values/random.h"
#include "match/ball/balls_facade.h"
#include "match/records/match_teams.h"
#include "toolkit/input/input_facade.h"

#include <deque>

namespace Tarnwick::Pellaro {

struct FingerSkill {
    double delay = 0.35;        // seconds until it sees what has happened
    float wobble = 25;          // degrees by which it may miss its direction
    float shotDistance = 5.5f;  // metres from the goal
    bool isSteady = false;      // avoids opponents, passes when they are near, and tackles
    float confusion = 0;        // seconds at the start of each drill in which it does the opposite of what is shown
};
inline constexpr FingerSkill beginner;
inline constexpr FingerSkill steady{0.25, 12, 5, true};

class PitchFinger {
public:
    PitchFinger(Engine::Container& match, const FingerSkill& skill, std::uint64_t seed);

    void Play();     // call once a frame
    void LiftOff();  // call when the match is interrupted
    void AimAt(Engine::Vector3 place) { goal_ = place; }

private:
    using Figure = Ingame::IngameCharacterFacade;
    struct Sight {
        double time;
        Engine::Vector3 ball;
        const Figure* holder;  // of the ball, or null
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
    Engine::Vector3 goal_;  // where it takes the ball
    const FingerSkill skill_;
    Engine::Random random_;

    std::deque<Sight> sights_;  // from the one that it reacts to now, to the latest
    bool isDown_ = false, letsGo_ = false;
    double nextTouch_ = 0;  // seconds of the match's clock, as the next one
    double nextWobble_ = 0;
    float wobble_ = 0;  // degrees
    float shotDistance_ = 0;
};

}  // namespace Tarnwick::Pellaro

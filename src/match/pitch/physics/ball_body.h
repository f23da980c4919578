// The body of a ball: it is free and rolls, or is held and carried, or has stopped for good. Its mass is 1: a kick's force is its speed.
#pragma once
#include "engine/actions/signal.h"
#include "match/pitch/physics/body.h"

namespace Tarnwick::Pellaro::Ingame::Physics {

class Obstacle;

struct BallTraits {
    float radius = 0.14f;
    float drag = 1;            // share of its speed that it loses in a second
    float bounciness = 0.75f;  // share of its speed into a wall that it keeps
    FIELDS(BallTraits, radius, drag, bounciness)
};

struct Bounce {
    const Body& obstacle;
    Vector2 point;
    Vector2 normal;
    float speed;  // with which the ball came
};

class BallBody final : public Body {
public:
    BallBody(Ground& ground, BallTraits traits, Vector2 position);
    ~BallBody() override;

    Engine::Signal<const Bounce&> OnBounce;  // when it lies where the step has brought it

    Vector2 Velocity() const { return velocity_; }
    float Drag() const { return traits_.drag; }
    bool IsHeld() const { return state_ == State::Held; }
    bool IsStopped() const { return state_ == State::Stopped || state_ == State::RollingOut; }

    void SetPosition(Vector2 position);  // through everything
    void Kick(Vector2 force);            // frees it; how it rolled before is forgotten
    void Hold();                         // nobody feels it any more, and no sensor says that it has left
    void Carry(Vector2 to);              // while it is held; walls keep it in
    void Release();                      // where it is; sensors feel it as if it had just come
    void Stop();                         // for good
    void RollOut();                      // the same, but it rolls and bounces until it lies

private:
    friend class Ground;
    enum class State { Free, Held, RollingOut, Stopped };
    void LeaveTheGame(State state);
    bool Rolls() const { return IsActive() || state_ == State::RollingOut; }
    void Roll(float seconds);
    void SlideTo(Vector2 position);
    static bool IsStoppedBy(const Obstacle* obstacle, Vector2 point, float reach);

    Ground* ground_;  // none once it has ended
    BallTraits traits_;
    Vector2 velocity_{0};
    State state_ = State::Free;
    unsigned changes_ = 0;      // kicks, holds and the like: what was to be told of it before is void
    std::vector<Vector2> way_;  // of the last step, with every corner
    struct Meeting {
        std::size_t obstacle;
        Vector2 point, normal;
        float speed;
    };
    std::vector<Meeting> meetings_;
};

}  // namespace Tarnwick::Pellaro::Ingame::Physics

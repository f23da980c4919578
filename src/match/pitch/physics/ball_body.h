// The body of a ball: it is free and rolls, or is held and carried, or has stopped for good. Its mass is 1: a kick's force is its speed.
#pragma once
#include "engine/actions/signal.h"
#include "match/pitch/physics/body.h"

namespace Tarnwick::Pellaro::Ingame::Physics {

class Obstacle;

struct BallTraits {
    float radius = 0.14f;
    float drag = 1;            // rate at which its speed decays, per second
    float bounciness = 0.75f;  // share of its speed towards a wall that it keeps
    FIELDS(BallTraits, radius, drag, bounciness)
};

struct Bounce {
    const Body& obstacle;
    Vector2 point;
    Vector2 normal;
    float speed;  // of the ball before the bounce
};

class BallBody final : public Body {
public:
    BallBody(Ground& ground, BallTraits traits, Vector2 position);
    ~BallBody() override;

    Engine::Signal<const Bounce&> OnBounce;  // raised after the ball's whole move in the step

    Vector2 Velocity() const { return velocity_; }
    float Drag() const { return traits_.drag; }
    bool IsHeld() const { return state_ == State::Held; }
    bool IsStopped() const { return state_ == State::Stopped || state_ == State::RollingOut; }

    void SetPosition(Vector2 position);  // without collisions
    void Kick(Vector2 force);            // frees it; its previous speed is forgotten
    void Hold();                         // sensors no longer feel it, and do not report that it has left
    void Carry(Vector2 to);              // only while it is held; walls stop it
    void Release();                      // where it is; sensors feel it as if it had just arrived
    void Stop();                         // for good
    void RollOut();                      // also for good, but it rolls and bounces until it lies still

private:
    friend class Ground;
    enum class State { Free, Held, RollingOut, Stopped };
    void LeaveTheGame(State state);
    bool Rolls() const { return IsActive() || state_ == State::RollingOut; }
    void Roll(float seconds);
    void SlideTo(Vector2 position);
    static bool IsStoppedBy(const Obstacle* obstacle, Vector2 point, float reach);

    Ground* ground_;  // null once the ground is destroyed
    BallTraits traits_;
    Vector2 velocity_{0};
    State state_ = State::Free;
    unsigned changes_ = 0;      // counts kicks, holds and the like, each of which cancels pending reports
    std::vector<Vector2> way_;  // its path in the last step, with every corner
    struct Meeting {
        std::size_t obstacle;
        Vector2 point, normal;
        float speed;
    };
    std::vector<Meeting> meetings_;
};

}  // namespace Tarnwick::Pellaro::Ingame::Physics

// The body of a figure. It moves only when told to, at once, and slides along what is in its way without pushing it.
#pragma once
#include "match/pitch/physics/body.h"
#include "match/pitch/physics/roster.h"

namespace Tarnwick::Pellaro::Ingame::Physics {

class Sensor;

class FigureBody final : public Body {
public:
    FigureBody(Ground& ground, float radius, Place place = {});
    ~FigureBody() override;

    Vector2 Facing() const { return place_.forward; }
    void SetFacing(Vector2 direction);   // a zero vector changes nothing
    void SetPosition(Vector2 position);  // without collisions
    Vector2 Move(Vector2 displacement);  // returns how far it has really moved
    void SetActive(bool isActive);
    void SetPassing(bool isPassing);   // it runs through other figures, and they through it; walls still stop it
    void SetStoppedBy(Layers layers);  // by default all but balls

private:
    friend class Ground;
    friend class Sensor;
    void Push(Vector2 displacement);  // only obstacles stop it
    void MayOverlap();
    bool IsClearOfObstacles(Vector2& target, Vector2 from);
    bool IsStoppedBy(const Body& other) const { return other.IsActive() && stoppedBy_ & other.GetLayer(); }
    bool IsStoppedBy(const FigureBody& other) const;

    Ground* ground_;  // null once the ground is destroyed
    Roster<Sensor> sensors_;
    Layers stoppedBy_ = Layer::Walls | Layer::Nets | Layer::SafeZones | Layer::Figures;
    bool isPassing_ = false;
    struct {
        Vector2 center{0};
        float reach = 0;
        unsigned layout = 0;
    } clearing_;  // a cached area without obstacles, updated when the figure leaves it or an obstacle moves
};

}  // namespace Tarnwick::Pellaro::Ingame::Physics

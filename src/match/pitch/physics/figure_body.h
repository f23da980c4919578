// The body of a player. It moves only when it is told to, at once, and slides along what is in its way; it never shoves.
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
    void SetFacing(Vector2 direction);   // a direction without length changes nothing
    void SetPosition(Vector2 position);  // through everything
    Vector2 Move(Vector2 displacement);  // answers how far it really came
    void SetActive(bool isActive);
    void SetPassing(bool isPassing);   // it runs through others and they through it; walls still stop it
    void SetStoppedBy(Layers layers);  // all but balls, unless told otherwise

private:
    friend class Ground;
    friend class Sensor;
    void Push(Vector2 displacement);  // only obstacles stop it
    void MayOverlap();
    bool IsClearOfObstacles(Vector2& target, Vector2 from);
    bool IsStoppedBy(const Body& other) const { return other.IsActive() && stoppedBy_ & other.GetLayer(); }
    bool IsStoppedBy(const FigureBody& other) const;

    Ground* ground_;  // none once it has ended
    Roster<Sensor> sensors_;
    Layers stoppedBy_ = Layer::Walls | Layer::Nets | Layer::SafeZones | Layer::Figures;
    bool isPassing_ = false;
    struct {
        Vector2 center{0};
        float reach = 0;
        unsigned layout = 0;
    } clearing_;  // in which it meets no obstacle: it is asked for anew only when it leaves it
};

}  // namespace Tarnwick::Pellaro::Ingame::Physics

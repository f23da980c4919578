/*
 * Places and moves a figure's disc on the ground. Move corrects its target against figures and
 * obstacles, while Push, with which the ground parts overlapping figures, heeds obstacles alone.
 * Whatever could leave the figure overlapping something, short of moving it, raises the ground's
 * mayOverlap_, which the next step reads. Once the ground is destroyed, Move stays put.
 */
#include "match/pitch/physics/ground.h"
#include "match/pitch/physics/slide.h"

namespace Tarnwick::Pellaro::Ingame::Physics {

FigureBody::FigureBody(Ground& ground, float radius, Place place) : Body(Layer::Figures, Shape::Disc(radius), place), ground_(&ground)
{
    ground.figures_.Join(*this);
    MayOverlap();
}

FigureBody::~FigureBody()
{
    // Sensors may outlive their carrier, so each drops its pointer to the figure now.
    for (auto* sensor : sensors_)
        if (sensor) sensor->LoseCarrier();
    if (ground_) ground_->Forget(*this);
}

void FigureBody::SetFacing(Vector2 direction)
{
    if (float length = glm::length(direction); length > 0) place_.forward = direction / length;
}

void FigureBody::SetPosition(Vector2 position)
{
    place_.position = position;
    MayOverlap();
}

void FigureBody::SetPassing(bool isPassing)
{
    isPassing_ = isPassing;
    MayOverlap();
}

void FigureBody::SetStoppedBy(Layers layers)
{
    stoppedBy_ = layers;
    MayOverlap();
}

void FigureBody::SetActive(bool isActive)
{
    isActive_ = isActive;
    MayOverlap();
    if (isActive || !ground_) return;
    // Both sides forget without a signal. As its own sensors drop what they felt, bodies still
    // there enter anew once the figure is active again.
    ground_->LeaveSensors(*this);
    for (auto* sensor : sensors_)
        if (sensor) sensor->inside_.clear();
}

void FigureBody::MayOverlap()
{
    if (ground_) ground_->mayOverlap_ = true;
}

Vector2 FigureBody::Move(Vector2 displacement)
{
    if (!ground_) return {0, 0};
    Vector2 start = place_.position;
    place_.position = Slide(start, displacement, Radius(), [&](Vector2& target, Vector2 from) {
        bool isClear = true;
        for (auto* other : ground_->figures_)
            if (other && IsWithin(Radius() + other->Radius(), target, other->Position()) && IsStoppedBy(*other))
                isClear &= IsClear(target, from, Radius(), *other);
        // The obstacles are asked before isClear is read: the other way round, && would skip their
        // correction whenever a figure was in the way.
        return IsClearOfObstacles(target, from) && isClear;
    });
    return place_.position - start;
}

void FigureBody::Push(Vector2 displacement)
{
    place_.position =
        Slide(Position(), displacement, Radius(), [&](Vector2& target, Vector2 from) { return IsClearOfObstacles(target, from); });
}

bool FigureBody::IsClearOfObstacles(Vector2& target, Vector2 from)
{
    if (clearing_.layout == ground_->layout_ && IsWithin(clearing_.reach, target, clearing_.center)) return true;
    auto center = target;
    float room = std::numeric_limits<float>::max();
    bool isClear = true;
    for (auto* obstacle : ground_->obstacles_) {
        if (!obstacle) continue;
        room = std::min(room, obstacle->Room(target));
        if (obstacle->IsNear(target, Radius()) && IsStoppedBy(*obstacle)) isClear &= IsClear(target, from, Radius(), *obstacle);
    }
    // The room counts inactive and ignored obstacles too, so switching them leaves the area valid.
    // With radius 0.4 and room 3, targets up to 2.6 from the center need no new search.
    if (isClear && room > Radius()) clearing_ = {center, room - Radius(), ground_->layout_};
    return isClear;
}

bool FigureBody::IsStoppedBy(const FigureBody& other) const
{
    return &other != this && stoppedBy_ & Layer::Figures && isActive_ && other.isActive_ && !isPassing_ && !other.isPassing_;
}

}  // namespace Tarnwick::Pellaro::Ingame::Physics

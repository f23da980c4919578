// The physics of a match: everything that stands, runs, rolls and feels on a pitch. Bodies and sensors belong to those who created them,
// and may be destroyed before or after the ground. The same calls in the same order give the same match, bit by bit.
#pragma once
#include "match/pitch/physics/ball_body.h"
#include "match/pitch/physics/figure_body.h"
#include "match/pitch/physics/obstacle.h"
#include "match/pitch/physics/roster.h"
#include "match/pitch/physics/sensor.h"

namespace Tarnwick::Pellaro::Ingame::Physics {

struct Hit {
    const Body& body;
    Vector2 point;
    Vector2 normal;
    float distance;
};

class Ground {
public:
    Ground() = default;
    Ground(const Ground&) = delete;
    Ground& operator=(const Ground&) = delete;
    ~Ground();

    // Free balls roll and bounce, overlapping figures are moved apart, and sensors report. Listeners must not call this.
    void Step(float seconds);

    // The nearest body in these layers along a straight line, except for bodies in which the line begins.
    std::optional<Hit> Cast(Vector2 from, Vector2 direction, float length, Layers among) const;

private:
    friend class Obstacle;
    friend class FigureBody;
    friend class BallBody;
    friend class Sensor;

    void PartFigures(float seconds);
    void ReportBall(std::size_t index);
    void ReportFigures();
    template <class IsCurrent> void Tell(Sensor& sensor, Body& body, bool isInside, IsCurrent&& isCurrent);
    template <class Visit> void ForEachSensor(Visit&& visit);
    void LeaveSensors(const Body& body);
    void Forget(const Obstacle& obstacle) { obstacles_.Leave(obstacle); }
    void Forget(const FigureBody& figure);
    void Forget(const BallBody& ball);
    void Forget(const Sensor& sensor);
    void CloseGaps();

    Roster<Obstacle> obstacles_;
    Roster<FigureBody> figures_;
    Roster<BallBody> balls_;
    Roster<Sensor> sensors_;            // those that stand on the ground
    const Sensor* speaking_ = nullptr;  // null if it was destroyed while it reported
    unsigned layout_ = 0;               // changes whenever an obstacle is added or moved
    bool mayOverlap_ = false;           // whether figures may overlap each other or obstacles
    bool mayFeelFigures_ = false;       // whether a sensor may feel figures
    bool isBackwards_ = false;          // every other step, so that no figure is always the first
};

}  // namespace Tarnwick::Pellaro::Ingame::Physics

/*
 * Advances a match by one step and answers rays. Step lets the balls roll, then parts overlapping
 * figures, and only then raises signals, for balls first and figures after them, so that reports
 * start from the places the step has reached. Listeners may create and destroy things meanwhile: a
 * destroyed member leaves a null gap until the next step, and speaking_ turns null if the
 * reporting sensor itself is gone.
 */
#include "match/pitch/physics/ground.h"

#include "match/pitch/physics/slide.h"

namespace Tarnwick::Pellaro::Ingame::Physics {

namespace {

constexpr float partingSpeed = 2;  // of overlapping figures, one of which was let through or put there

bool IsTouched(const Shape& shape, const Place& place, const std::vector<Vector2>& way)
{
    if (way.size() == 1) return DistanceTo(shape, place, way[0]).length <= 0;
    for (std::size_t i = 1; i < way.size(); ++i)
        if (IsTouchedOn(shape, place, way[i - 1], way[i])) return true;
    return false;
}

}  // namespace

Ground::~Ground()
{
    for (auto* obstacle : obstacles_)
        if (obstacle) obstacle->ground_ = nullptr;
    for (auto* ball : balls_)
        if (ball) ball->ground_ = nullptr;
    for (auto* sensor : sensors_)
        if (sensor) sensor->ground_ = nullptr;
    // Carried sensors are not in the ground's own roster and are reached through their figures.
    for (auto* figure : figures_) {
        if (!figure) continue;
        figure->ground_ = nullptr;
        for (auto* sensor : figure->sensors_)
            if (sensor) sensor->ground_ = nullptr;
    }
}

void Ground::Step(float seconds)
{
    // Indexes shift here and must then hold until the step ends, because a ball's meetings name
    // obstacles by index.
    CloseGaps();
    std::size_t balls = balls_.Size();
    for (std::size_t i = 0; i < balls; ++i)
        if (balls_[i]->Rolls()) balls_[i]->Roll(seconds);
    PartFigures(seconds);
    isBackwards_ = !isBackwards_;
    // The count dates from before the reports: balls that listeners create wait for the next step,
    // and those they destroy are null here.
    for (std::size_t i = 0; i < balls; ++i)
        if (balls_[i] && balls_[i]->Rolls()) ReportBall(i);
    ReportFigures();
}

// Figures do not run into each other: only one that was let through, or put there, can overlap somebody or something. In a crowd it pushes
// its neighbours aside, and they push theirs.
void Ground::PartFigures(float seconds)
{
    // Each overlap found below raises the flag again, so parting goes on over several steps and
    // costs nothing once all stand apart.
    if (!std::exchange(mayOverlap_, false)) return;
    for (auto* figure : figures_) {
        auto part = [&](const Body& other, float share, Vector2 elsewhere) {
            auto distance = DistanceTo(other.GetShape(), other.GetPlace(), figure->Position());
            float overlap = figure->Radius() - distance.length;
            if (overlap < 1e-4f) return;
            mayOverlap_ = true;
            Vector2 away = IsWithin(0.01f, figure->Position(), other.Position()) ? elsewhere : distance.away;
            // Two figures take half of the overlap each, but an obstacle leaves all of it to the
            // figure. Discs of radius 0.4 with centers 0.6 apart overlap by 0.2: half is 0.1, but
            // a step of 0.02 seconds allows only 0.04.
            figure->Push(away * std::min(overlap * share, partingSpeed * seconds));
        };
        Vector2 elsewhere{0.8f, 0.6f};  // of two figures at the same place, one goes there and the other the opposite way
        for (auto* other : figures_) {
            if (figure->IsStoppedBy(*other)) part(*other, 0.5f, elsewhere);
            // Earlier members are met before this flip and later ones after it, so two figures in
            // one place never choose the same direction.
            if (other == figure) elsewhere = -elsewhere;
        }
        for (auto* obstacle : obstacles_)
            if (figure->IsStoppedBy(*obstacle)) part(*obstacle, 1, elsewhere);
    }
}

void Ground::ReportBall(std::size_t index)
{
    BallBody& ball = *balls_[index];
    // The roster is asked first, because `ball` dangles once a listener has destroyed it. For the
    // same reason each meeting is copied before it is raised.
    auto isCurrent = [&, changes = ball.changes_] { return balls_[index] && ball.changes_ == changes; };
    for (std::size_t i = 0; isCurrent() && i < ball.meetings_.size(); ++i) {
        auto meeting = ball.meetings_[i];
        if (auto* obstacle = obstacles_[meeting.obstacle]) ball.OnBounce.Raise({*obstacle, meeting.point, meeting.normal, meeting.speed});
    }
    if (!isCurrent() || !ball.IsActive()) return;

    // No point of the way is further than this from its end, so the circle test below misses no
    // touch: reach 1, radius 0.14 and a way of 0.5 give 1.64.
    float length = 0;
    for (std::size_t i = 1; i < ball.way_.size(); ++i) length += glm::distance(ball.way_[i - 1], ball.way_[i]);
    ForEachSensor([&](Sensor& sensor) {
        if (!sensor.MayFeel(Layer::Balls)) return true;
        auto place = sensor.GetPlace();
        bool isInside = IsWithin(sensor.reach_ + ball.Radius() + length, place.position, ball.Position()) &&
                        IsTouched(sensor.shape_.Grown(ball.Radius()), place, ball.way_);
        Tell(sensor, ball, isInside, isCurrent);
        return isCurrent();
    });
}

void Ground::ReportFigures()
{
    if (!std::exchange(mayFeelFigures_, false)) return;
    ForEachSensor([&](Sensor& sensor) {
        if (!sensor.MayFeel(Layer::Figures)) return true;
        mayFeelFigures_ = true;
        auto place = sensor.GetPlace();
        // Needed here as well: Tell may return before setting it, and a null left by an earlier
        // sensor would end the loop at once.
        speaking_ = &sensor;
        for (std::size_t i = 0, count = figures_.Size(); speaking_ && i < count; ++i) {
            auto* figure = figures_[i];
            if (!figure || !figure->IsActive() || figure == sensor.carrier_) continue;
            bool isInside = IsWithin(sensor.reach_ + figure->Radius(), place.position, figure->Position()) &&
                            DistanceTo(sensor.shape_, place, figure->Position()).length <= figure->Radius();
            Tell(sensor, *figure, isInside, [&] { return figures_[i] && figure->IsActive(); });
        }
        return true;
    });
}

template <class IsCurrent> void Ground::Tell(Sensor& sensor, Body& body, bool isInside, IsCurrent&& isCurrent)
{
    if ((!isInside && sensor.inside_.empty()) || !sensor.Feels()) return;
    auto known = std::ranges::find(sensor.inside_, &body);
    bool wasInside = known != sensor.inside_.end();
    speaking_ = &sensor;
    if (isInside) {
        if (!wasInside) {
            // Noted before the signal, since a listener may destroy the body and LeaveSensors must
            // find it here. An exit likewise erases first, while `known` is still valid.
            sensor.inside_.push_back(&body);
            sensor.OnEnter.Raise(body);
        }
        // speaking_ is asked first, because a listener of OnEnter may have destroyed the sensor.
        if (speaking_ && sensor.Feels() && isCurrent()) sensor.OnStay.Raise(body);
    } else if (wasInside) {
        sensor.inside_.erase(known);
        sensor.OnExit.Raise(body);
    }
}

// Stops when `visit` returns false. Sensors and their carriers may be destroyed meanwhile.
template <class Visit> void Ground::ForEachSensor(Visit&& visit)
{
    for (std::size_t i = 0, count = sensors_.Size(); i < count; ++i)
        if (auto* sensor = sensors_[i]; sensor && !visit(*sensor)) return;
    for (std::size_t turn = 0, count = figures_.Size(); turn < count; ++turn) {
        // Of three figures, one step visits 0, 1, 2 and the next 2, 1, 0.
        std::size_t place = isBackwards_ ? count - 1 - turn : turn;
        for (std::size_t i = 0; figures_[place] && i < figures_[place]->sensors_.Size(); ++i)
            if (auto* sensor = figures_[place]->sensors_[i]; sensor && !visit(*sensor)) return;
    }
}

std::optional<Hit> Ground::Cast(Vector2 from, Vector2 direction, float length, Layers among) const
{
    float size = glm::length(direction);
    if (size == 0) return {};
    Vector2 way = direction * (length / size);
    const Body* nearest = nullptr;
    Touch first{{0, 0}, 1};
    auto meet = [&](const Body* body) {
        if (!body || !body->IsActive() || !(among & body->GetLayer())) return;
        auto touch = FirstTouch(body->GetShape(), body->GetPlace(), from, way);
        // FirstTouch reports a body around the start at share 0 if the ray goes deeper in, so such
        // bodies are dropped here. At equal shares the body met later wins.
        if (!touch || touch->share > first.share || DistanceTo(body->GetShape(), body->GetPlace(), from).length < 0) return;
        nearest = body;
        first = *touch;
    };
    for (auto* obstacle : obstacles_)
        if (obstacle && obstacle->IsNear(from + way * 0.5f, length * 0.5f)) meet(obstacle);
    if (among & Layer::Figures)
        for (auto* figure : figures_) meet(figure);
    if (among & Layer::Balls)
        for (auto* ball : balls_) meet(ball);
    if (!nearest) return {};
    return Hit{*nearest, from + way * first.share, first.normal, length * first.share};
}

void Ground::LeaveSensors(const Body& body)
{
    auto leave = [&](Sensor* sensor) {
        // A stale address would make a new body at the same spot in memory seem already inside,
        // and its OnEnter would be lost.
        if (sensor) std::erase(sensor->inside_, &body);
    };
    for (auto* sensor : sensors_) leave(sensor);
    for (auto* figure : figures_)
        if (figure)
            for (auto* sensor : figure->sensors_) leave(sensor);
}

void Ground::Forget(const FigureBody& figure)
{
    figures_.Leave(figure);
    LeaveSensors(figure);
}

void Ground::Forget(const BallBody& ball)
{
    balls_.Leave(ball);
    LeaveSensors(ball);
}

void Ground::Forget(const Sensor& sensor)
{
    // A carried sensor is not in this roster, but passes through here too so that speaking_ is
    // cleared.
    sensors_.Leave(sensor);
    if (speaking_ == &sensor) speaking_ = nullptr;
}

void Ground::CloseGaps()
{
    obstacles_.CloseGaps();
    figures_.CloseGaps();
    balls_.CloseGaps();
    sensors_.CloseGaps();
    // Only after figures_ has closed its own gaps, since null is not checked for.
    for (auto* figure : figures_) figure->sensors_.CloseGaps();
}

}  // namespace Tarnwick::Pellaro::Ingame::Physics

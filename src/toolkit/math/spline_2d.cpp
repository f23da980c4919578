/*
 * Evaluates a cubic curve that passes through its points, with tangents taken from each point's
 * neighbours. A t for the whole curve is first split into a segment and a place within it, from
 * which position and derivative follow. Distances go through a table of sampled lengths, which is
 * built on the first request and dropped by every change to points or settings.
 */
#include "toolkit/math/spline_2d.h"

#include <glm/geometric.hpp>

#include <algorithm>
#include <cmath>

Spline2D::Spline2D(std::vector<Vector2> points, bool isClosed, float curvature, int lengthSamplesPerSegment)
    : points_(std::move(points)),
      isClosed_(isClosed),
      curvature_(curvature),
      lengthSamplesPerSegment_(lengthSamplesPerSegment)
{
}

void Spline2D::SetClosed(bool isClosed)
{
    isClosed_ = isClosed;
    Changed();
}
void Spline2D::SetCurvature(float curvature)
{
    curvature_ = curvature;
    Changed();
}
void Spline2D::SetLengthSamplesPerSegment(int samples)
{
    lengthSamplesPerSegment_ = samples;
    Changed();
}
void Spline2D::AddPoint(Vector2 point) { InsertPoint(Count(), point); }
void Spline2D::AddPoints(const std::vector<Vector2>& points)
{
    points_.insert(points_.end(), points.begin(), points.end());
    Changed();
}
void Spline2D::AddPointScroll(Vector2 point)
{
    // Dropping the first point before adding keeps the count the same; an empty spline grows by
    // one.
    if (!points_.empty()) points_.erase(points_.begin());
    AddPoint(point);
}
void Spline2D::ReplacePoints(const std::vector<Vector2>& points, int fromIndex)
{
    // Points before fromIndex stay and all later ones go: with 5 points, fromIndex 2 and 3 new
    // points, 2 + 3 remain.
    points_.resize(std::clamp(fromIndex, 0, Count()));
    AddPoints(points);
}
void Spline2D::SetPoint(int index, Vector2 point)
{
    points_.at(index) = point;
    Changed();
}
void Spline2D::RemovePoint(int index)
{
    points_.erase(points_.begin() + index);
    Changed();
}
void Spline2D::InsertPoint(int index, Vector2 point)
{
    // The index may be Count(), which appends, but isn't checked beyond that.
    points_.insert(points_.begin() + index, point);
    Changed();
}
void Spline2D::Clear()
{
    points_.clear();
    Changed();
}

Spline2D::Vector2 Spline2D::Tangent(int index) const
{
    int last = Count() - 1;
    // At the ends of an open spline the point stands in for its missing neighbour, so the tangent
    // there spans one segment instead of two.
    int before = index > 0 ? index - 1 : isClosed_ ? last : 0;
    int after = index < last ? index + 1 : isClosed_ ? 0 : last;
    return curvature_ * (points_[after] - points_[before]);
}

Spline2D::Segment Spline2D::SegmentFrom(int index) const
{
    if (points_.empty()) return {};
    // An open spline rests on its last point from t = 1 on, with a derivative of 0. A closed one
    // wraps around below.
    if (!isClosed_ && index >= Count() - 1) return {points_.back(), points_.back(), Vector2(0), Vector2(0)};
    int from = index % Count(), to = (index + 1) % Count();
    return {points_[from], points_[to], Tangent(from), Tangent(to)};
}

Spline2D::Place Spline2D::PlaceAt(float t) const
{
    float place = static_cast<float>(Segments()) * t;
    // With 4 segments, t = 0.6 gives 2.4, so index 2 and 0.4 within it. A negative t stays in
    // segment 0 and extends it backwards.
    int index = std::max(static_cast<int>(place), 0);
    return {index, place - static_cast<float>(index)};
}

Spline2D::Vector2 Spline2D::Interpolate(float t) const
{
    auto place = PlaceAt(t);
    return Interpolate(place.fromIndex, place.t);
}
Spline2D::Vector2 Spline2D::Interpolate(int fromIndex, float t) const
{
    auto [point1, point2, tangent1, tangent2] = SegmentFrom(fromIndex);
    float t2 = t * t, t3 = t2 * t;
    // At t = 0 only point1 has a weight, at t = 1 only point2, so neighbouring segments join
    // without a gap.
    return (2 * t3 - 3 * t2 + 1) * point1 + (t3 - 2 * t2 + t) * tangent1 + (3 * t2 - 2 * t3) * point2 + (t3 - t2) * tangent2;
}
Spline2D::Vector2 Spline2D::Derivative(float t) const
{
    auto place = PlaceAt(t);
    return Derivative(place.fromIndex, place.t);
}
Spline2D::Vector2 Spline2D::Derivative(int fromIndex, float t) const
{
    auto [point1, point2, tangent1, tangent2] = SegmentFrom(fromIndex);
    float t2 = t * t;
    // This is the change per t of one segment, also when called through the overload for the whole
    // curve.
    return (6 * t2 - 6 * t) * (point1 - point2) + (3 * t2 - 4 * t + 1) * tangent1 + (3 * t2 - 2 * t) * tangent2;
}

const std::vector<Spline2D::DistanceToT>& Spline2D::Lengths() const
{
    if (!lengths_.empty() || Count() < 2) return lengths_;
    int samples = Segments() * lengthSamplesPerSegment_;
    float distance = 0;
    auto last = points_[0];
    for (int i = 1; i <= samples; ++i) {
        float t = static_cast<float>(i) / static_cast<float>(samples);
        auto next = Interpolate(t);
        distance += glm::distance(last, next);
        // Entry i - 1 holds sample i, and there is none for the start. Distances are sums of
        // straight pieces, so more samples bring them closer to the true length.
        lengths_.push_back({distance, t});
        last = next;
    }
    return lengths_;
}

float Spline2D::Length() const { return Lengths().empty() ? 0 : Lengths().back().distance; }

// With 5 samples per segment, point 2 ends at the tenth sample, which is entry 9. Point 0 has no
// entry, hence the special case.
float Spline2D::DistanceAtPoint(int index) const { return index == 0 ? 0 : Lengths().at(index * lengthSamplesPerSegment_ - 1).distance; }

float Spline2D::DistanceToLinearT(float distance) const
{
    auto& lengths = Lengths();
    if (lengths.empty()) return 0;
    if (distance >= Length()) {
        // A closed spline starts over after a full round. Length 0 is excluded because fmod by 0
        // gives NaN.
        if (!isClosed_ || Length() == 0) return 1;
        distance = std::fmod(distance, Length());
    }
    auto next = std::ranges::upper_bound(lengths, distance, {}, &DistanceToT::distance);
    if (next == lengths.end()) return 1;
    auto before = next == lengths.begin() ? DistanceToT{0, 0} : *std::prev(next);
    // Between entries (2, 0.25) and (6, 0.5), distance 3 has the share 1 / 4 and so t = 0.3125.
    // Negative distances end up at 0.
    float share = std::max(0.0f, (distance - before.distance) / (next->distance - before.distance));
    return before.t + share * (next->t - before.t);
}

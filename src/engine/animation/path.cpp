/*
 * Turns a share of a path's whole length into a point on a curve. The constructor walks the curve
 * in short straight steps and stores the running length at each, and At searches that table for
 * the two samples around the wanted length. OnSpline computes the points for both.
 */
#include "engine/animation/path.h"

#include <glm/geometric.hpp>

#include <algorithm>

namespace Engine {

Path::Path(std::vector<Vector3> points, int samplesPerPiece)
    : points_(std::move(points)),
      samplesPerPiece_(static_cast<float>(samplesPerPiece))
{
    lengths_.push_back(0);
    auto samples = (points_.size() - 1) * static_cast<std::size_t>(samplesPerPiece);
    Vector3 last = points_.front();
    for (std::size_t i = 1; i <= samples; ++i) {
        Vector3 next = OnSpline(static_cast<float>(i) / samplesPerPiece_);
        lengths_.push_back(lengths_.back() + glm::length(next - last));
        last = next;
    }
}

Vector3 Path::At(float share) const
{
    float way = share * Length();
    auto after = std::ranges::upper_bound(lengths_, way);
    if (after == lengths_.begin()) return points_.front();
    if (after == lengths_.end()) return points_.back();
    auto before = after - 1;
    // upper_bound makes *after strictly greater than *before, so the divisor is above zero. With
    // 10 samples per piece, a way midway between entries 14 and 15 gives 14.5, thus place 1.45.
    auto place = static_cast<float>(before - lengths_.begin()) + (way - *before) / (*after - *before);
    return OnSpline(place / samplesPerPiece_);
}

Vector3 Path::OnSpline(float place) const
{
    auto last = static_cast<int>(points_.size()) - 1;
    // The path's end stays in the last piece: with 4 points, place 3 gives piece 2 and t = 1.
    int piece = std::clamp(static_cast<int>(place), 0, std::max(last - 1, 0));
    float t = place - static_cast<float>(piece);
    auto point = [&](int i) {  // adds a point beyond each end, which mirrors the end's neighbour
        if (i < 0) return points_[0] * 2.0f - points_[std::min(1, last)];
        if (i > last) return points_[last] * 2.0f - points_[std::max(last - 1, 0)];
        return points_[i];
    };
    Vector3 a = point(piece - 1), b = point(piece), c = point(piece + 1), d = point(piece + 2);
    return 0.5f * (2.0f * b + (c - a) * t + (2.0f * a - 5.0f * b + 4.0f * c - d) * t * t + (3.0f * b - a - 3.0f * c + d) * t * t * t);
}

}  // namespace Engine

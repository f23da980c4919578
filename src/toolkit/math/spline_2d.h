// A smooth curve through points. A place on it is given by t from 0 to 1, by a point's index and a t from there to the next point, or by
// the distance along the curve.
#pragma once
#include "engine/values/vector.h"

#include <vector>

// Holds the points and settings of the curve, plus a table of lengths derived from them. Any
// method that alters a point or setting has to call Changed, or distances would still be answered
// from the old shape.
class Spline2D {
public:
    using Vector2 = Engine::Vector2;

    Spline2D() = default;
    explicit Spline2D(std::vector<Vector2> points, bool isClosed = false, float curvature = 0.5f, int lengthSamplesPerSegment = 5);

    int Count() const { return static_cast<int>(points_.size()); }
    Vector2 GetPoint(int index) const { return points_.at(index); }
    bool IsClosed() const { return isClosed_; }
    float Curvature() const { return curvature_; }
    int LengthSamplesPerSegment() const { return lengthSamplesPerSegment_; }

    void SetClosed(bool isClosed);
    void SetCurvature(float curvature);
    void SetLengthSamplesPerSegment(int samples);
    void AddPoint(Vector2 point);
    void AddPoints(const std::vector<Vector2>& points);
    void AddPointScroll(Vector2 point);  // drops the first point
    void ReplacePoints(const std::vector<Vector2>& points, int fromIndex = 0);
    void SetPoint(int index, Vector2 point);
    void RemovePoint(int index);
    void InsertPoint(int index, Vector2 point);
    void Clear();

    Vector2 Interpolate(float t) const;
    // The index isn't checked and must not be negative.
    Vector2 Interpolate(int fromIndex, float t) const;
    Vector2 Derivative(float t) const;
    Vector2 Derivative(int fromIndex, float t) const;

    float Length() const;
    // On a closed spline, Count() as the index gives the whole length. An index past the end
    // throws.
    float DistanceAtPoint(int index) const;
    float DistanceToLinearT(float distance) const;
    // Equal distances give nearly equal steps along the curve, whereas equal steps of t cover more
    // ground in long segments.
    Vector2 InterpolateDistance(float distance) const { return Interpolate(DistanceToLinearT(distance)); }
    Vector2 DerivativeDistance(float distance) const { return Derivative(DistanceToLinearT(distance)); }

private:
    struct DistanceToT {
        float distance;
        float t;
    };
    struct Place {
        int fromIndex;
        float t;
    };
    struct Segment {
        Vector2 point1, point2, tangent1, tangent2;
    };
    // 4 points have 3 segments, or 4 when closed. An open spline without points gives -1.
    int Segments() const { return isClosed_ ? Count() : Count() - 1; }
    Place PlaceAt(float t) const;
    Segment SegmentFrom(int index) const;
    Vector2 Tangent(int index) const;
    const std::vector<DistanceToT>& Lengths() const;
    void Changed() { lengths_.clear(); }

    std::vector<Vector2> points_;
    bool isClosed_ = false;
    float curvature_ = 0.5f;
    int lengthSamplesPerSegment_ = 5;
    // Empty means not calculated yet. Const methods fill it, so threads that share a spline need a
    // lock even for reading lengths.
    mutable std::vector<DistanceToT> lengths_;  // calculated when needed
};

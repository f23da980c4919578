#pragma once
#include "engine/graphics/flat/flat.h"

#include <deque>

namespace Engine {

// A line through points in its object's space.
class Line final : public Flat {
public:
    std::vector<Vector3> points;
    float width = 0.1f;
    Color color;
    Color endColor;
    bool isClosed = false;
    FIELDS(Line, points, width, color, endColor, isClosed)

    void Draw(FlatQuads& quads, const Eye& eye) override;
};

// What a moving object leaves behind: a line that grows thinner and paler with age.
class Trail final : public Flat {
public:
    bool isEmitting = true;  // if false, the rest still fades
    float duration = 0.4f;   // seconds
    float width = 0.3f;
    Color color;
    FIELDS(Trail, isEmitting, duration, width, color)

    void Clear() { track_.clear(); }
    void OnDisabled() override;
    void OnLateUpdate() override;
    void Draw(FlatQuads& quads, const Eye& eye) override;

private:
    struct Step {
        Vector3 position;
        double time;
    };
    std::deque<Step> track_;  // the oldest first
};

}  // namespace Engine

/*
 * Draws lines and trails as ribbons facing the camera. A Line converts its own points to the world
 * at each draw, whereas a Trail records world positions with their times after each update and
 * derives width and color from their age.
 */
#include "engine/graphics/flat/lines.h"

#include "engine/objects/object.h"
#include "engine/time/clock.h"

#include <glm/geometric.hpp>

namespace Engine {

void Line::Draw(FlatQuads& quads, const Eye& eye)
{
    if (points.size() < 2) return;
    // A closed line has one more piece, back to its start: 3 points make 3 pieces and 4 ribbon
    // points, the last being point 0 again in endColor.
    std::size_t pieces = points.size() - (isClosed ? 0 : 1);
    std::vector<RibbonPoint> ribbon;
    for (std::size_t i = 0; i <= pieces; ++i) {
        float share = static_cast<float>(i) / static_cast<float>(pieces);
        ribbon.push_back({GetTransform().ToWorld(points[i % points.size()]), width, Mix(color, endColor, share)});
    }
    AddRibbon(quads, ribbon, eye);
}

void Trail::OnDisabled()
{
    Flat::OnDisabled();
    Clear();
}

void Trail::OnLateUpdate()
{
    double now = Clock::Current().Now();
    while (!track_.empty() && track_.front().time + duration < now) track_.pop_front();
    auto position = GetTransform().Position();
    // Steps of up to an eighth of the width are skipped, so an object at rest adds no points.
    bool hasMoved = track_.empty() || glm::distance(track_.back().position, position) > width / 8;
    if (isEmitting && hasMoved) track_.push_back({position, now});
}

void Trail::Draw(FlatQuads& quads, const Eye& eye)
{
    double now = Clock::Current().Now();
    std::vector<RibbonPoint> ribbon;
    for (auto& step : track_) {
        // Falls from 1 to 0 with age: after 0.5 of 2 seconds, 0.75 of width and alpha remain.
        float rest = 1 - static_cast<float>(now - step.time) / duration;
        ribbon.push_back({step.position, width * rest, color.WithAlpha(color.a * rest)});
    }
    AddRibbon(quads, ribbon, eye);
}

}  // namespace Engine

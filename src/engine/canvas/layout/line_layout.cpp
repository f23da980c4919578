/*
 * Lines children up along one axis and aligns or stretches them across the other. Wishes completes
 * the sizes each child wants, and both measuring and placing build on it, so they agree. Along the
 * line, children first grow from minimum to preferred size, then flexible ones share what is left.
 */
#include "engine/canvas/layout/line_layout.h"

#include <algorithm>

namespace Engine {

std::vector<LineLayout::Wish> LineLayout::Wishes(Axis axis) const
{
    std::vector<Wish> wishes;
    for (auto* child : Children()) {
        auto sizes = Engine::WantedSizes(*child, axis);
        if (spreads && axis == along_ && sizes.flexible < 0) sizes.flexible = 1;
        sizes.flexible = std::max(sizes.flexible, 0.0f);
        // A flexible child may start from nothing. A rigid one without a wish keeps its size,
        // which also becomes its minimum, so it isn't squeezed.
        if (sizes.preferred < 0) sizes.preferred = sizes.flexible > 0 ? 0 : child->Size()[static_cast<int>(axis)];
        if (sizes.minimum < 0) sizes.minimum = sizes.flexible > 0 ? 0 : sizes.preferred;
        sizes.preferred = std::max(sizes.preferred, sizes.minimum);
        wishes.push_back({child, sizes});
    }
    return wishes;
}

void LineLayout::MeasureChildren(Axis axis)
{
    LayoutSizes total{0, 0, 0};
    auto wishes = Wishes(axis);
    for (auto& [child, sizes] : wishes) {
        // Sizes add up along the line; across it, the largest child counts.
        auto add = [&](float& sum, float size) { sum = axis == along_ ? sum + size : std::max(sum, size); };
        add(total.minimum, sizes.minimum);
        add(total.preferred, sizes.preferred);
        add(total.flexible, sizes.flexible);
    }
    float between = axis == along_ && !wishes.empty() ? spacing * static_cast<float>(wishes.size() - 1) : 0;
    total.minimum += padding.Both(axis) + between;
    total.preferred += padding.Both(axis) + between;
    SetWantedSizes(axis, total);
}

void LineLayout::PlaceChildren(Axis axis)
{
    auto wishes = Wishes(axis);
    if (axis != along_) return PlaceAcross(wishes, axis);
    // Only the order along the line changes; across it, the children don't depend on each other.
    if (reversed) std::ranges::reverse(wishes);
    PlaceAlong(wishes);
}

void LineLayout::PlaceAlong(const std::vector<Wish>& wishes) const
{
    if (wishes.empty()) return;
    LayoutSizes total{0, 0, 0};
    for (auto& [child, sizes] : wishes)
        total.minimum += sizes.minimum, total.preferred += sizes.preferred, total.flexible += sizes.flexible;
    float room = OwnSize(along_) - padding.Both(along_) - spacing * static_cast<float>(wishes.size() - 1);
    float spare = std::max(room - total.preferred, 0.0f);
    float range = total.preferred - total.minimum;
    // With room 300, minimums 50 and 100 and preferred sizes of 200 each, this is (300 - 150) /
    // 250 = 0.6. The children get 140 and 160, which fill the room exactly.
    float fullness = range > 0 ? std::clamp((room - total.minimum) / range, 0.0f, 1.0f) : 1;  // 0: all at their minimum

    float position = padding.Before(along_);
    // Alignment matters only if no child takes the spare room. If even the minimums don't fit, the
    // rest is negative, and the alignment decides on which side the children stick out.
    if (total.flexible <= 0) position += (room - total.minimum - range * fullness) * AlignmentShare(along_);
    for (auto& [child, sizes] : wishes) {
        float size = sizes.minimum + (sizes.preferred - sizes.minimum) * fullness;
        // A spare 100 is split into 25 and 75 between children with flexible 1 and 3.
        if (total.flexible > 0) size += spare * sizes.flexible / total.flexible;
        SetChildAlong(*child, along_, position, size);
        position += size + spacing;
    }
}

void LineLayout::PlaceAcross(const std::vector<Wish>& wishes, Axis axis) const
{
    float room = OwnSize(axis) - padding.Both(axis);
    for (auto& [child, sizes] : wishes) {
        float size = stretches || sizes.flexible > 0 ? room : sizes.preferred;
        SetChildAlong(*child, axis, padding.Before(axis) + (room - size) * AlignmentShare(axis), size);
    }
}

}  // namespace Engine

#include "engine/canvas/graphics/graphic.h"

#include "engine/graphics/device/vertex_buffer.h"
#include "engine/graphics/glyphs.h"
#include "engine/log/console.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {
// How many times sharper a graphic must be drawn because it is enlarged; below 1 if it is much reduced, or its edges would be jagged. There
// are few steps, since the atlas keeps each size of a glyph.
float SharpnessFor(float squaredScale)
{
    constexpr float small = 0.65f;  // popups grow from 0.7 and should not need two sizes of each glyph
    if (squaredScale < small * small) return 0.5f;
    return std::exp2(std::round(std::log2(std::max(squaredScale, 1.0f))) / 2);
}
}  // namespace

void Graphic::OnAdded()
{
    auto& rect = RectTransform::Of(GetObject());
    if (rect.graphic) Console::Warning(fmt::format("{} has two graphics; only the last one is drawn", GetObject().Path()));
    rect.graphic = this;
}

void Graphic::ShapeChanged()
{
    isCurrent_ = false;
    GetRect().DrawingChanged();
}

const Quads& Graphic::Pieces(float pixelsPerUnit)
{
    auto size = GetRect().Size();
    if (size != size_) {
        size_ = size;
        isCurrent_ = false;
        OnSizeChanged();
    }
    const auto& atlas = Glyphs::Current().Atlas();
    if (isCurrent_ && pixelsPerUnit == pixelsPerUnit_ && atlas.Edition() == atlasEdition_) return pieces_;
    pixelsPerUnit_ = pixelsPerUnit;
    atlasEdition_ = atlas.Edition();
    pieces_.clear();
    Draw(pieces_, pixelsPerUnit);
    if (grey > 0)
        for (auto& quad : pieces_)
            for (auto& corner : quad) corner.grey = PackColor({grey, 0, 0, 0});
    isCurrent_ = true;
    return pieces_;
}

float Graphic::SharpnessAt(float squaredScale, std::int64_t frame)
{
    if (squaredScale == squaredScale_ && scaledIn_ < 0) return sharpness_;
    if (squaredScale_ && std::abs(squaredScale - *squaredScale_) > 1e-5f) scaledIn_ = frame;
    squaredScale_ = squaredScale;
    float wanted = SharpnessFor(squaredScale);
    if (WasScaledIn(frame)) return sharpness_ = std::max(sharpness_, std::min(wanted, 1.0f));
    scaledIn_ = -1;
    return sharpness_ = wanted;
}

}  // namespace Engine

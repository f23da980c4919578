#include "engine/canvas/graphics/graphic.h"

#include "engine/graphics/device/vertex_buffer.h"
#include "engine/graphics/glyphs.h"
#include "engine/log/console.h"

#include <fmt/format.h>

namespace Engine {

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

}  // namespace Engine

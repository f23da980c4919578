#include "engine/canvas/drawing/canvas_sheet.h"

namespace Engine {

void CanvasSheet::Clear()
{
    quads_.clear();
    batches_.clear();
    ++edition_;
}

void CanvasSheet::Add(const Quads& pieces, std::shared_ptr<const Texture> picture, const Matrix4& place, float alpha, const Rect& visible)
{
    auto first = static_cast<int>(quads_.size());
    Vector3 x(place[0]), y(place[1]), origin(place[3]);
    for (auto piece : pieces) {
        for (auto& corner : piece) {
            corner.position = origin + x * corner.position.x + y * corner.position.y;
            if (alpha < 1) corner.color = ScaleAlpha(corner.color, alpha);
        }
        AddClipped(piece, visible, quads_);
    }
    auto added = static_cast<int>(quads_.size()) - first;
    if (added == 0) return;
    if (!batches_.empty() && batches_.back().picture == picture) batches_.back().count += added;
    else batches_.push_back({std::move(picture), first, added});
}

}  // namespace Engine

#include "engine/canvas/drawing/canvas_sheet.h"

#include <glm/geometric.hpp>

namespace Engine {

namespace {
// So large that it is worth a draw call of its own.
bool IsLarge(const Quad& piece)
{
    constexpr float leastArea = 500 * 500;
    auto across = glm::cross(piece[2].position - piece[0].position, piece[3].position - piece[1].position);
    return glm::length(across) / 2 >= leastArea;
}
}  // namespace

void CanvasSheet::Clear()
{
    quads_.clear();
    batches_.clear();
    ++edition_;
}

void CanvasSheet::Add(const Quads& pieces, std::shared_ptr<const Texture> picture, const Matrix4& place, float alpha, const Rect& visible)
{
    Vector3 x(place[0]), y(place[1]), origin(place[3]);
    for (auto piece : pieces) {
        for (auto& corner : piece) {
            corner.position = origin + x * corner.position.x + y * corner.position.y;
            if (alpha < 1) corner.color = ScaleAlpha(corner.color, alpha);
        }
        auto first = static_cast<int>(quads_.size());
        AddClipped(piece, visible, quads_);
        auto added = static_cast<int>(quads_.size()) - first;
        if (added == 0) continue;
        bool isPlain = !picture && piece[0].picture == piece[2].picture && IsLarge(piece);
        if (!batches_.empty() && batches_.back().picture == picture && batches_.back().isPlain == isPlain) batches_.back().count += added;
        else batches_.push_back({picture, isPlain, first, added});
    }
}

}  // namespace Engine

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

void CanvasSheet::Clear(const Rect& canvas)
{
    quads_.clear();
    batches_.clear();
    canvas_ = canvas;
    hidesAll_ = false;
    ++edition_;
}

void CanvasSheet::Add(const Quads& pieces, const std::shared_ptr<const Texture>& picture, const Matrix4& place, float alpha,
                      const Rect& visible)
{
    Vector3 x(place[0]), y(place[1]), origin(place[3]);
    Quads clipped;
    for (auto piece : pieces) {
        for (auto& corner : piece) {
            corner.position = origin + x * corner.position.x + y * corner.position.y;
            if (alpha < 1) corner.color = ScaleAlpha(corner.color, alpha);
        }
        clipped.clear();
        AddClipped(piece, visible, clipped);
        for (auto& part : clipped) Append(part, picture);
    }
}

void CanvasSheet::Append(const Quad& piece, const std::shared_ptr<const Texture>& picture)
{
    bool hasPicture = picture || piece[0].picture != piece[2].picture;
    if (!IsLarge(piece)) return Append({&piece, 1}, picture, Look::ShapedPicture);
    if (hasPicture) return Append({&piece, 1}, picture, HasEdges(piece) ? Look::ShapedPicture : Look::Picture);
    if (Hides(piece, canvas_)) {
        hidesAll_ = true;
        quads_.clear();
        batches_.clear();
        return Append({&piece, 1}, nullptr, Look::Color);
    }
    auto parts = Divide(piece);
    Append(parts.rim, nullptr, Look::Shape);
    Append(parts.middle, nullptr, Look::Color);
}

void CanvasSheet::Append(std::span<const Quad> pieces, const std::shared_ptr<const Texture>& picture, Look look)
{
    if (pieces.empty()) return;
    auto count = static_cast<int>(pieces.size());
    if (!batches_.empty() && batches_.back().picture == picture && batches_.back().look == look) batches_.back().count += count;
    else batches_.push_back({picture, look, static_cast<int>(quads_.size()), count});
    quads_.insert(quads_.end(), pieces.begin(), pieces.end());
}

}  // namespace Engine

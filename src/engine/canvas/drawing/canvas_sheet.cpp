/*
 * Moves quads into a canvas's space, clips them and groups them into runs that can be drawn
 * together. Add sends large pieces through AddLarge, which picks a cheaper look where it can, and
 * clips small ones straight into the list. Both ways end in Join, which keeps batches_ in step
 * with quads_. Clear has to come first, since AddLarge compares pieces with the canvas_ it stores.
 */
#include "engine/canvas/drawing/canvas_sheet.h"

#include <glm/geometric.hpp>

namespace Engine {

namespace {
// Whether it is large enough to be worth a draw call of its own.
bool IsLarge(const Quad& piece)
{
    constexpr float leastArea = 500 * 500;
    // Half the cross product of the diagonals is the area, however the piece is turned: 500 by 500
    // gives 500000 / 2 = 250000, just enough.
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
    for (auto piece : pieces) {
        for (auto& corner : piece) {
            corner.position = origin + x * corner.position.x + y * corner.position.y;
            if (alpha < 1) corner.color = ScaleAlpha(corner.color, alpha);
        }
        if (IsLarge(piece)) {
            AddLarge(piece, picture, visible);
            continue;
        }
        auto first = quads_.size();
        AddClipped(piece, visible, quads_);
        Join(first, picture, Look::ShapedPicture);
    }
}

void CanvasSheet::AddLarge(const Quad& whole, const std::shared_ptr<const Texture>& picture, const Rect& visible)
{
    Quads pieces;
    AddClipped(whole, visible, pieces);
    for (auto& piece : pieces) {
        // With no picture and one texture point at opposite corners, a piece is plain and can do
        // without the texture.
        if (picture || piece[0].picture != piece[2].picture) {
            Append({piece}, picture, HasEdges(piece) ? Look::ShapedPicture : Look::Picture);
        } else if (Hides(piece, canvas_)) {
            // Nothing added earlier can be seen any more, so it is dropped; later pieces still go
            // on top.
            hidesAll_ = true;
            quads_.clear();
            batches_.clear();
            Append({piece}, nullptr, Look::Color);
        } else {
            auto parts = Divide(piece);
            Append(parts.rim, nullptr, Look::Shape);
            Append(parts.middle, nullptr, Look::Color);
        }
    }
}

void CanvasSheet::Append(const Quads& pieces, const std::shared_ptr<const Texture>& picture, Look look)
{
    auto first = quads_.size();
    quads_.insert(quads_.end(), pieces.begin(), pieces.end());
    Join(first, picture, look);
}

void CanvasSheet::Join(std::size_t first, const std::shared_ptr<const Texture>& picture, Look look)
{
    auto count = static_cast<int>(quads_.size() - first);
    if (count == 0) return;
    // Only the last batch may grow, as joining an earlier one would change the drawing order.
    if (!batches_.empty() && batches_.back().picture == picture && batches_.back().look == look) batches_.back().count += count;
    else batches_.push_back({picture, look, static_cast<int>(first), count});
}

}  // namespace Engine

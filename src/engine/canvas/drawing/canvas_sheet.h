// The pieces of a canvas in drawing order and in the canvas's space, ready for the graphics card.
#pragma once
#include "engine/canvas/drawing/quad.h"

#include <memory>

namespace Engine {

class CanvasSheet {
public:
    // What a piece shows: a picture within the edges of a shape, or less than that. Less is drawn faster, which matters for large pieces.
    enum class Look { ShapedPicture, Picture, Shape, Color };
    struct Batch {
        std::shared_ptr<const Texture> picture;  // null: the glyph atlas
        Look look;
        int firstQuad;
        int count;
    };

    void Clear(const Rect& canvas);
    void Add(const Quads& pieces, const std::shared_ptr<const Texture>& picture, const Matrix4& place, float alpha, const Rect& visible);

    const Quads& Pieces() const { return quads_; }
    const std::vector<Batch>& Batches() const { return batches_; }
    bool HidesAll() const { return hidesAll_; }  // everything that is drawn before it
    int Edition() const { return edition_; }     // counts how often it was rebuilt

private:
    void AddLarge(const Quad& whole, const std::shared_ptr<const Texture>& picture, const Rect& visible);
    void Append(const Quads& pieces, const std::shared_ptr<const Texture>& picture, Look look);
    void Join(std::size_t first, const std::shared_ptr<const Texture>& picture, Look look);  // adds the quads from `first` on to a batch

    Quads quads_;
    std::vector<Batch> batches_;
    Rect canvas_;
    bool hidesAll_ = false;
    int edition_ = 0;
};

}  // namespace Engine

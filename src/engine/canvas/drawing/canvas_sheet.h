// The pieces of a canvas in the order of drawing, in its own space, ready for the graphics card.
#pragma once
#include "engine/canvas/drawing/quad.h"

#include <memory>

namespace Engine {

class CanvasSheet {
public:
    // What a piece shows: a picture within the edges of a shape, or less. Less is drawn faster, which counts for large ones.
    enum class Look { ShapedPicture, Picture, Shape, Color };
    struct Batch {
        std::shared_ptr<const Texture> picture;  // none: the glyphs' atlas
        Look look;
        int firstQuad;
        int count;
    };

    void Clear(const Rect& canvas);
    void Add(const Quads& pieces, const std::shared_ptr<const Texture>& picture, const Matrix4& place, float alpha, const Rect& visible);

    const Quads& Pieces() const { return quads_; }
    const std::vector<Batch>& Batches() const { return batches_; }
    bool HidesAll() const { return hidesAll_; }  // that is drawn before it
    int Edition() const { return edition_; }     // counts how often it was written anew

private:
    void AddLarge(const Quad& whole, const std::shared_ptr<const Texture>& picture, const Rect& visible);
    void Append(const Quads& pieces, const std::shared_ptr<const Texture>& picture, Look look);
    void Join(std::size_t first, const std::shared_ptr<const Texture>& picture, Look look);  // the quads from there on, to a batch

    Quads quads_;
    std::vector<Batch> batches_;
    Rect canvas_;
    bool hidesAll_ = false;
    int edition_ = 0;
};

}  // namespace Engine

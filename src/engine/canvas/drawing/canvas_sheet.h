// The pieces of a canvas in the order of drawing, in its own space, ready for the graphics card.
#pragma once
#include "engine/canvas/drawing/quad.h"

#include <memory>

namespace Engine {

class CanvasSheet {
public:
    struct Batch {
        std::shared_ptr<const Texture> picture;  // none: the glyphs' atlas
        bool isPlain;                            // large shapes, which show nothing of it: without looking they are drawn faster
        int firstQuad;
        int count;
    };

    void Clear();
    void Add(const Quads& pieces, std::shared_ptr<const Texture> picture, const Matrix4& place, float alpha, const Rect& visible);

    const Quads& Pieces() const { return quads_; }
    const std::vector<Batch>& Batches() const { return batches_; }
    int Edition() const { return edition_; }  // counts how often it was written anew

private:
    Quads quads_;
    std::vector<Batch> batches_;
    int edition_ = 0;
};

}  // namespace Engine

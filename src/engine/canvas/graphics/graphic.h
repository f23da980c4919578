// Something visible on a canvas, drawn within the rectangle of its object. An object can have only one; others go on its children.
#pragma once
#include "engine/canvas/drawing/quad.h"
#include "engine/canvas/rect_transform.h"

#include <cstdint>
#include <optional>

namespace Engine {

class Graphic : public Component {
public:
    Color GetColor() const { return color; }
    void SetColor(Color value) { Set(color, value); }
    void SetAlpha(float alpha) { SetColor(color.WithAlpha(alpha)); }
    void SetGrey(float share) { Set(grey, share); }  // 1: without colors
    bool TakesTouches() const { return takesTouches; }

    RectTransform& GetRect() const { return *GetTransform().Rect(); }

    // Its pieces in its own space, rebuilt only after a change. A unit of the canvas covers `pixelsPerUnit` pixels of the screen.
    const Quads& Pieces(float pixelsPerUnit);
    // How many times sharper its pieces must be when it is shown at this scale. While an animation scales it, they are at most as sharp as
    // at scale 1 or before it: glyphs of each size take time and fill the atlas.
    float SharpnessAt(float squaredScale, std::int64_t frame);
    bool WasScaledIn(std::int64_t frame) const { return scaledIn_ == frame; }
    virtual std::shared_ptr<const Texture> Picture() const { return nullptr; }  // null: the glyph atlas
    void ShapeChanged();

    void OnAdded() override;
    void OnFieldsWritten() override { ShapeChanged(); }
    void OnEnabled() override { GetRect().DrawingChanged(); }
    void OnDisabled() override { GetRect().DrawingChanged(); }

protected:
    virtual void Draw(Quads& quads, float pixelsPerUnit) = 0;
    virtual void OnSizeChanged() {}  // called before it is drawn in its new size

    template <class T> void Set(T& field, T value)
    {
        if (field == value) return;
        field = std::move(value);
        ShapeChanged();
    }

    Color color;
    float grey = 0;
    bool takesTouches = true;

private:
    Quads pieces_;
    bool isCurrent_ = false;
    int atlasEdition_ = 0;
    float pixelsPerUnit_ = 0;
    std::optional<float> squaredScale_;
    std::int64_t scaledIn_ = -1;  // the last frame that changed the scale; -1 if a frame without a change has followed
    float sharpness_ = 1;
    Vector2 size_{-1};

public:
    FIELDS(Graphic, color, grey, takesTouches)
};

}  // namespace Engine

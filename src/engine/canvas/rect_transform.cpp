/*
 * Derives a rectangle from its parent's area, its anchors, pivot and size delta, and reports
 * changes. Setters only store fields and notify the transform; Arrange later computes area_ and
 * the local position, and Area() first has the transform bring itself up to date. Changes of looks
 * go to the outermost canvas, and changes of layout to the topmost layout concerned.
 */
#include "engine/canvas/rect_transform.h"

#include "engine/canvas/canvas.h"
#include "engine/canvas/canvases.h"
#include "engine/canvas/graphics/graphic.h"
#include "engine/graphics/stage.h"

namespace Engine {

RectTransform& RectTransform::Of(Object& object)
{
    auto* rect = object.GetTransform().Rect();
    return rect ? *rect : object.Add<RectTransform>();
}

namespace {
// Whatever is on a stage belongs to the world.
bool IsOnCanvas(const Object& object)
{
    if (object.GetTransform().Rect()) return true;
    return object.Parent() && !object.Find<Stage>() && IsOnCanvas(*object.Parent());
}
}  // namespace

// A parent without a rectangle gets one that fills its own parent, and so on up to the canvas.
void RectTransform::OnEnabled()
{
    auto* parent = GetObject().Parent();
    if (parent && !parent->GetTransform().Rect() && IsOnCanvas(*parent)) Of(*parent);
}

RectTransform* RectTransform::Above() const
{
    auto* parent = GetObject().Parent();
    return parent ? parent->GetTransform().Rect() : nullptr;
}

Canvas* RectTransform::RootCanvas() const
{
    Canvas* root = nullptr;
    // The walk goes on past the first canvas, so the outermost one wins. It ends at the first
    // object without a rectangle.
    for (auto* rect = this; rect; rect = rect->Above())
        if (auto* found = rect->canvas.Get()) root = found;
    return root;
}

const Rect& RectTransform::Area() const
{
    GetTransform().LocalToWorld();
    return area_;
}

Vector2 RectTransform::Arrange()
{
    auto* above = Above();
    // Reads the parent's area_ directly, so the parent must have been arranged before.
    auto parent = above ? above->area_ : Rect();
    // For example, in a parent from -200 to 200, with anchors 0 and 0.5, pivot 0.5, size delta -40
    // and anchored position 0, the width is 400 * 0.5 - 40 = 160. The area then starts at -80, and
    // the pivot lies at -200 + 400 * 0.25 = -100.
    auto size = parent.Size() * (anchorMax - anchorMin) + sizeDelta;
    area_ = {-size.x * pivot.x, -size.y * pivot.y, size.x, size.y};
    return parent.Min() + parent.Size() * (anchorMin + (anchorMax - anchorMin) * pivot) + anchoredPosition;
}

void RectTransform::Changed()
{
    GetTransform().Changed();
    if (arrangesItself) LayoutChanged();
}

void RectTransform::SetAnchors(Vector2 min, Vector2 max)
{
    Set(anchorMin, min);
    Set(anchorMax, max);
}

void RectTransform::SetSizeDelta(Vector2 delta)
{
    if (sizeDelta == delta) return;
    Set(sizeDelta, delta);
    LayoutChanged();  // its neighbours may have to move
}

void RectTransform::SetOffsets(Vector2 min, Vector2 max)
{
    // The size delta must be set first, because the next line uses it: offsets 10 and -30 with
    // pivot 0.5 give a delta of -40 and a position of 10 - 20 = -10.
    SetSizeDelta(max - min);
    Set(anchoredPosition, min + sizeDelta * pivot);
}

void RectTransform::SetSize(Vector2 size)
{
    auto* above = Above();
    // Takes away what the anchors already contribute: 300 wide in a parent of 400 with anchors 0
    // and 1 needs a delta of -100.
    SetSizeDelta(above ? size - above->Size() * (anchorMax - anchorMin) : size);
}

void RectTransform::SetSize(Axis axis, float size)
{
    auto both = Size();
    both[static_cast<int>(axis)] = size;
    SetSize(both);
}

void RectTransform::Fill(Vector2 lowerMargin, Vector2 upperMargin)
{
    SetAnchors({0, 0}, {1, 1});
    SetOffsets(lowerMargin, -upperMargin);
}

std::array<Vector3, 4> RectTransform::WorldCorners() const
{
    auto& transform = GetTransform();
    auto area = Area();
    auto at = [&](float x, float y) { return transform.ToWorld({x, y, 0}); };
    return {at(area.x, area.y), at(area.x, area.Top()), at(area.Right(), area.Top()), at(area.Right(), area.y)};
}

Vector2 RectTransform::FromScreen(Vector2 pixel) const
{
    auto* root = RootCanvas();
    // Goes from pixels to the root canvas, from there to the world and then into this rectangle's
    // space. Without a canvas, the pixel counts as a world position.
    return GetTransform().ToLocal(root ? root->GetTransform().ToWorld(Vector3(root->ToCanvas(pixel), 0)) : Vector3(pixel, 0));
}

void RectTransform::SetSinking(float distance)
{
    if (sinking_ == distance) return;
    sinking_ = distance;
    if (graphic) graphic->ShapeChanged();
    DrawingChanged();
}

void RectTransform::DrawingChanged()
{
    if (auto* root = RootCanvas()) root->DrawingChanged();
}

void RectTransform::LayoutChanged()
{
    RectTransform* top = arrangesItself ? this : nullptr;
    // Climbs only through an unbroken chain of rectangles that arrange themselves. The topmost is
    // queued, since a new size here can change every layout in the chain.
    for (auto* rect = Above(); rect && rect->arrangesItself; rect = rect->Above()) top = rect;
    if (top) Canvases::Current().ArrangeLater(*top);
}

}  // namespace Engine

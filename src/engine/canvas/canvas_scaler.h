// Decides how many pixels a unit of its canvas covers, so that a layout made for one screen fits all. Beside a root canvas; it may be
// replaced at any time.
#pragma once
#include "engine/objects/object.h"

namespace Engine {

enum class ScreenMatch { WidthOrHeight, Expand, Shrink };  // blend of both; all of the reference is visible; no border stays empty
ENUMERATORS(ScreenMatch, WidthOrHeight, Expand, Shrink)

class CanvasScaler : public Component {
public:
    Vector2 referenceResolution{1242, 2484};
    ScreenMatch screenMatch = ScreenMatch::Expand;
    float match = 0;  // 0: the width counts, 1: the height
    float pixelsPerUnit = 100;

    virtual float ScaleFor(Vector2 screen);  // asked once a frame

    FIELDS(CanvasScaler, referenceResolution, screenMatch, match, pixelsPerUnit)
};

}  // namespace Engine

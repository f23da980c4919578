// Decides how many pixels a unit of its canvas covers, so that a layout made for one screen fits all. It goes on the object of a root
// canvas and may be replaced at any time.
#pragma once
#include "engine/objects/object.h"

namespace Engine {

enum class ScreenMatch { WidthOrHeight, Expand, Shrink };  // a blend of both scales; the whole reference is visible; no border stays empty
ENUMERATORS(ScreenMatch, WidthOrHeight, Expand, Shrink)

class CanvasScaler : public Component {
public:
    Vector2 referenceResolution{1242, 2484};
    ScreenMatch screenMatch = ScreenMatch::Expand;
    float match = 0;  // 0: the width counts, 1: the height
    float pixelsPerUnit = 100;

    virtual float ScaleFor(Vector2 screen);  // called once a frame

    FIELDS(CanvasScaler, referenceResolution, screenMatch, match, pixelsPerUnit)
};

}  // namespace Engine

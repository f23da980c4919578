// Extends a window's background over the margins that are kept free around windows.
#pragma once
#include "engine/canvas/rect_transform.h"

namespace Halvene::UI {

struct SafeArea;

class SafeAreaStretch final : public Engine::Component {
public:
    void OnAdded() override { Engine::RectTransform::Of(GetObject()); }
    void Apply(const SafeArea& area);

private:
    bool alwaysAddSmallPadding = true;
    float smallPadding = 2;
    bool stretchToTheRight = true;
    bool stretchToTheLeft = true;
    bool stretchToTheTop = true;
    bool stretchToTheBottom = true;

public:
    FIELDS(SafeAreaStretch, alwaysAddSmallPadding, smallPadding, stretchToTheRight, stretchToTheLeft, stretchToTheTop, stretchToTheBottom)
};

}  // namespace Halvene::UI

#include "presentation/ui/canvases/safe_area_stretch.h"

#include "presentation/ui/canvases/safe_area.h"

namespace Halvene::UI {

void SafeAreaStretch::Apply(const SafeArea& area)
{
    float padding = alwaysAddSmallPadding ? smallPadding : 0;
    auto reach = [&](bool stretches, float margin) { return stretches ? -(margin + padding) : 0; };
    GetTransform().Rect()->Fill({reach(stretchToTheLeft, area.horizontal[0]), reach(stretchToTheBottom, area.vertical[1])},
                                {reach(stretchToTheRight, area.horizontal[1]), reach(stretchToTheTop, area.vertical[0])});
}

}  // namespace Halvene::UI

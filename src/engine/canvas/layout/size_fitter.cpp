/*
 * Gives the rectangle its content's preferred size along one axis if that axis is switched on; a
 * negative preferred size changes nothing.
 */
#include "engine/canvas/layout/size_fitter.h"

namespace Engine {

void SizeFitter::Fit(Axis axis)
{
    if (!(axis == Axis::Horizontal ? width : height)) return;
    auto& rect = *GetTransform().Rect();
    if (auto wanted = Engine::WantedSizes(rect, axis); wanted.preferred >= 0) rect.SetSize(axis, wanted.preferred);
}

}  // namespace Engine

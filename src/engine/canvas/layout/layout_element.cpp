/*
 * Switches whether the parent's layout skips the object, and requests a new layout.
 */
#include "engine/canvas/layout/layout_element.h"

namespace Engine {

void LayoutElement::SetIgnoresLayout(bool ignores)
{
    ignoreLayout = ignores;
    GetTransform().Rect()->LayoutChanged();
}

}  // namespace Engine

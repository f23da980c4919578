/*
 * Insets the object by the margins between screen and safe area on each update, divided by the
 * canvas's scale to get its units.
 */
#include "engine/canvas/layout/safe_area.h"

#include "engine/canvas/canvas.h"
#include "engine/window/screen.h"

namespace Engine {

void SafeArea::OnUpdate()
{
    auto& rect = *GetTransform().Rect();
    auto* canvas = rect.RootCanvas();
    if (!canvas) return;
    auto safe = Screen::Current().SafeArea();
    rect.Fill(safe.Min() / canvas->Scale(), (Screen::Current().Size() - safe.Min() - safe.Size()) / canvas->Scale());
}

}  // namespace Engine

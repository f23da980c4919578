#include "presentation/ui/hud_window.h"

namespace Halvene::UI {

void HudWindow::Request(const UICall& call)
{
    if (call->TriggerHierarchyEvents) call->SkipQueue = !useQueue;  // a drop always skips the queue, which it has locked
    Window::Request(call);
}

}  // namespace Halvene::UI

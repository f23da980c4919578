#include "presentation/ui/hud_window.h"

namespace Halvene::UI {

void HudWindow::Request(const UICall& call)
{
    if (call->TriggerHierarchyEvents) call->SkipQueue = !useQueue;  // a drop skips the queue, which is locked until it is over
    Window::Request(call);
}

}  // namespace Halvene::UI

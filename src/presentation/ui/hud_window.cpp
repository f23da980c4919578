#include "presentation/ui/hud_window.h"

namespace Halvene::UI {

void HudWindow::Request(const UICall& call)
{
    if (call->TriggerHierarchyEvents) call->SkipQueue = !useQueue;  // who is dropped cannot wait: the queue waits for that
    Window::Request(call);
}

}  // namespace Halvene::UI

/*
 * Routes showing and hiding through the hierarchy's history, which calls GoOn once the screen may
 * really show.
 */
#include "presentation/ui/standard_window.h"

#include "presentation/ui/hierarchy/hierarchy.h"

namespace Halvene::UI {

void StandardWindow::ExecuteShow(const UICall& call) { ParentHierarchy()->history.Show(*this, call); }

void StandardWindow::GoOn(const UICall& call)
{
    bool isItsTurn = ParentHierarchy() && ParentHierarchy()->history.Top() == this && !IsShowing() && !IsVisible();
    // Ending the call instead of dropping it lets its waiters go on, such as the history's
    // transition count.
    if (isItsTurn && !call->IsOver()) Window::ExecuteShow(call);
    else call->End();
}

void StandardWindow::EndShow(Hierarchy& hierarchy, UICallArgs& call)
{
    if (call.ClearHistoryWhenShown) hierarchy.history.Rebuild(*this);
}

void StandardWindow::BeginHide(Hierarchy& hierarchy, UICallArgs& call) { hierarchy.history.Hide(*this, call); }

}  // namespace Halvene::UI

/*
 * Holds a lock on the hierarchy while a popup is open, and takes input only while focused.
 */
#include "presentation/ui/modal_window.h"

#include "presentation/ui/hierarchy/hierarchy.h"

namespace Halvene::UI {

void ModalWindow::BeginShow(Hierarchy& hierarchy)
{
    FocusableWindow::BeginShow(hierarchy);
    // The flag pairs locks with unlocks: a repeated BeginShow adds none, and LeaveHierarchy after
    // EndHide releases none.
    if (IsShowing() && !std::exchange(isLocking_, true)) hierarchy.Lock();
}

void ModalWindow::LeaveHierarchy(Hierarchy& hierarchy)
{
    FocusableWindow::LeaveHierarchy(hierarchy);
    Unlock(hierarchy);
}

void ModalWindow::Unlock(Hierarchy& hierarchy)
{
    if (std::exchange(isLocking_, false)) hierarchy.Unlock();
}

void ModalWindow::OnFocusChanged()
{
    if (!IsFocused()) Disable();
    else Enable();
}

}  // namespace Halvene::UI

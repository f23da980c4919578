#include "presentation/ui/modal_window.h"

#include "presentation/ui/hierarchy/hierarchy.h"

namespace Halvene::UI {

void ModalWindow::BeginShow(Hierarchy& hierarchy)
{
    if (!std::exchange(isLocking_, true)) hierarchy.Lock();
    FocusableWindow::BeginShow(hierarchy);
}

void ModalWindow::EndHide(Hierarchy& hierarchy)
{
    FocusableWindow::EndHide(hierarchy);
    Unlock(hierarchy);
}

void ModalWindow::LeaveHierarchy(Hierarchy& hierarchy)
{
    Unlock(hierarchy);
    FocusableWindow::LeaveHierarchy(hierarchy);
}

void ModalWindow::Unlock(Hierarchy& hierarchy)
{
    if (std::exchange(isLocking_, false)) hierarchy.Unlock();
}

void ModalWindow::OnFocusChanged()
{
    if (!IsFocused()) Disable();
    else if (IsVisible()) Enable();
}

}  // namespace Halvene::UI

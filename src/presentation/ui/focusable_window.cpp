#include "presentation/ui/focusable_window.h"

#include "presentation/ui/hierarchy/hierarchy.h"

namespace Halvene::UI {

void FocusableWindow::BeginShow(Hierarchy& hierarchy) { hierarchy.Focus(*this); }

void FreeWindow::BeginHide(Hierarchy& hierarchy, UICallArgs&) { hierarchy.Unfocus(*this); }

void FocusableWindow::OnPointerClick(const Engine::PointerEvent&)
{
    if (isFocused_ || IsInTransition() || !IsEnabled()) return;
    ParentHierarchy()->Focus(*this);
    if (IsVisible()) ParentHierarchy()->UpdateRenderQueue(*this);  // a listener may have hidden it
}

bool FocusableWindow::SetFocused(bool isFocused)
{
    if (std::exchange(isFocused_, isFocused) == isFocused) return false;
    OnFocusChanged();
    (isFocused ? Focused : Unfocused).Raise();
    LogElementEvent(isFocused ? "Focused" : "Unfocused");
    return true;
}

}  // namespace Halvene::UI

// A popup: from the moment it begins to show until it is hidden, no window below it takes input.
#pragma once
#include "presentation/ui/focusable_window.h"

namespace Halvene::UI {

class ModalWindow : public FocusableWindow {
public:
    int HierarchyPower() const override { return 4; }
    int RenderLayer() const override { return 4; }

    FIELDS_OF(FocusableWindow, ModalWindow)

protected:
    void BeginShow(Hierarchy& hierarchy) override;
    void EndHide(Hierarchy& hierarchy) override { Unlock(hierarchy); }
    void LeaveHierarchy(Hierarchy& hierarchy) override;
    bool MayBeEnabled() const override { return IsFocused(); }  // if there are several, only the topmost one
    void OnFocusChanged() override;

private:
    void Unlock(Hierarchy& hierarchy);
    bool isLocking_ = false;
};

}  // namespace Halvene::UI

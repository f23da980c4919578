// A whole screen. When one shows, the one before it hides; it comes back when the new one hides.
#pragma once
#include "presentation/ui/focusable_window.h"

namespace Halvene::UI {

class StandardWindow : public FocusableWindow {
public:
    bool SupportsSimultaneousTransition() const { return supportsSimultaneousTransition; }

protected:
    void ExecuteShow(const UICall& call) final;  // waits for its turn
    void EndShow(Hierarchy& hierarchy, UICallArgs& call) final;
    void BeginHide(Hierarchy& hierarchy, UICallArgs& call) final;

private:
    friend class WindowHistory;
    void GoOn(const UICall& call);

    bool supportsSimultaneousTransition = false;  // with the window before or after it, if both support it

public:
    FIELDS_OF(FocusableWindow, StandardWindow, supportsSimultaneousTransition)
};

}  // namespace Halvene::UI

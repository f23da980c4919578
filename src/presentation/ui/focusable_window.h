// Only one of these has the focus at a time: it receives the back key. Touching another one moves the focus there.
#pragma once
#include "engine/canvas/pointers/pointer_event.h"
#include "presentation/ui/window.h"

namespace Halvene::UI {

class FocusableWindow : public Window, public Engine::IPointerTarget {
public:
    bool IsFocused() const { return isFocused_; }
    Event<> Focused, Unfocused;

    int HierarchyPower() const override { return 2; }
    int RenderLayer() const override { return 2; }
    int RenderOffset() const override { return isFocused_ ? 1 : 0; }

    void OnPointerClick(const Engine::PointerEvent&) override;

    FIELDS_OF(Window, FocusableWindow)

protected:
    void BeginShow(Hierarchy& hierarchy) override;
    virtual void OnFocusChanged() {}

private:
    friend class Hierarchy;
    bool SetFocused(bool isFocused);  // returns whether that is a change
    bool isFocused_ = false;
};

class FreeWindow : public FocusableWindow {
public:
    FIELDS_OF(FocusableWindow, FreeWindow)

protected:
    void BeginHide(Hierarchy& hierarchy, UICallArgs& call) override;  // gives up the focus at once
};

}  // namespace Halvene::UI

// What every window offers to those who use it and to those who write one. It is hidden, showing, visible or hiding, and takes input only
// while it is visible.
#pragma once
#include "engine/objects/component_class.h"
#include "framework/neighbours/ui.h"
#include "framework/primitives/event.h"

namespace Halvene::UI {

class UIElement : public Engine::Component, public IUIElement {
public:
    virtual void Enable() = 0;  // it takes input again; refused while it comes or goes, or a modal window keeps all others from that
    virtual void Disable() = 0;
    virtual bool IsEnabled() const = 0;  // not the component's own flag of that name
    bool IsInTransition() const { return IsShowing() || IsHiding(); }

    Event<> Initialized, Deinitialized;
    Event<> WillShow, Shown, WillHide, Hidden;
    Event<> Enabled, Disabled;

    bool visibleOnActivation = false;  // it shows itself as soon as it is known
    float showTransitionTime = 0.25f;  // seconds; never less than 0.05. They can still be changed as it will show or hide
    float hideTransitionTime = 0.25f;
    bool equalTransitionTime = true;  // the first one counts for both
    FIELDS(UIElement, visibleOnActivation, showTransitionTime, hideTransitionTime, equalTransitionTime)

protected:
    // What a window does about its life; a class that is derived from it right away need not call these. Each is called after its event.
    virtual void Initialize() {}  // once, when it becomes known: others can be found now, but need not be initialized
    virtual void Deinitialize() {}
    virtual void OnWillShow() {}  // its object can still be switched off
    virtual void OnShown() {}
    virtual void OnWillHide() {}
    virtual void OnHidden() {}
    virtual void OnInputEnabled() {}
    virtual void OnInputDisabled() {}
};

}  // namespace Halvene::UI

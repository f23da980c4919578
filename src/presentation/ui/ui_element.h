// The interface of every window, for its users and for derived classes. A window is hidden, showing, visible or hiding, and takes input
// only while it is visible.
#pragma once
#include "engine/objects/component_class.h"
#include "framework/neighbours/ui.h"
#include "framework/primitives/event.h"

namespace Halvene::UI {

class UIElement : public Engine::Component, public IUIElement {
public:
    virtual void Enable() = 0;  // lets it take input again; ignored while it is not visible or a modal window blocks it
    virtual void Disable() = 0;
    virtual bool IsEnabled() const = 0;  // not the component's own flag of that name
    bool IsInTransition() const { return IsShowing() || IsHiding(); }

    Event<> Initialized, Deinitialized;
    Event<> WillShow, Shown, WillHide, Hidden;
    Event<> Enabled, Disabled;

    bool visibleOnActivation = false;  // it shows as soon as it is registered
    float showTransitionTime = 0.25f;  // seconds, at least 0.05; can still be changed in OnWillShow and OnWillHide
    float hideTransitionTime = 0.25f;
    bool equalTransitionTime = true;  // the first one applies to both
    FIELDS(UIElement, visibleOnActivation, showTransitionTime, hideTransitionTime, equalTransitionTime)

protected:
    // Hooks for derived classes. Initialize and Deinitialize are called before their events, the others after them. These base versions do
    // nothing and need not be called.
    virtual void Initialize() {}  // once, after registration: others can be found now, but may not be initialized yet
    virtual void Deinitialize() {}
    virtual void OnWillShow() {}  // its object may still be inactive
    virtual void OnShown() {}
    virtual void OnWillHide() {}
    virtual void OnHidden() {}
    virtual void OnInputEnabled() {}
    virtual void OnInputDisabled() {}
};

}  // namespace Halvene::UI

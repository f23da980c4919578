// What the framework needs from the window system, which a higher layer implements.
#pragma once
#include "engine/flows/task.h"
#include "framework/core/service_class.h"

namespace Halvene::UI {

// A window that handles the back key itself.
struct IBackRequestHandler {
    virtual ~IBackRequestHandler() = default;
    virtual void ProcessBackRequest() = 0;
};

struct IUIElement {
    virtual ~IUIElement() = default;
    // Return whether it was done: another request can interrupt it, and one that would change nothing is refused.
    virtual Engine::Task<bool> Show() = 0;
    virtual Engine::Task<bool> Hide() = 0;
    virtual Engine::Task<bool> ShowWithoutTransition() = 0;
    virtual Engine::Task<bool> HideWithoutTransition() = 0;

    virtual bool IsVisible() const = 0;
    virtual bool IsHidden() const = 0;
    virtual bool IsShowing() const = 0;
    virtual bool IsHiding() const = 0;
    virtual bool IsRegisteredInShowQueue() const = 0;
    virtual bool IsRegisteredInHideQueue() const = 0;
};

struct IUIService {
    static constexpr ServiceTypeKey TypeKey{"uiModuleType", "Halvene.UI.UIService"};
    static constexpr bool FailCoreInitializationOnServiceInitializationFail = true;

    virtual ~IUIService() = default;
    virtual IUIElement* GetWindow(const std::string& key) = 0;  // null if there is no such window
    virtual IUIElement* GetActivityWindow() = 0;                // the modal window that says that the game is busy; can be null
    virtual IUIElement* GetLoadingWindow() = 0;                 // covers the screen while states are switched; can be null
    virtual IUIElement* GetCurrentFocusedWindow() = 0;          // null if no window has the focus
    virtual void HideCurrentFocusedWindow() = 0;
    virtual void CleanUpCanvases() = 0;  // frees what canvases have cached of an unloaded scene
};

}  // namespace Halvene::UI

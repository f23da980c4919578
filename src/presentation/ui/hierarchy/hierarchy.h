// All windows that are known: which of them are seen and in which order, who has the focus, and who takes input.
#pragma once
#include "presentation/ui/canvases/window_canvas.h"
#include "presentation/ui/focusable_window.h"
#include "presentation/ui/hierarchy/window_history.h"
#include "presentation/ui/hierarchy/window_pools.h"
#include "presentation/ui/hierarchy/window_queue.h"

namespace Halvene::UI {

class Hierarchy {
public:
    using WindowEvent = Event<Window&>;

    explicit Hierarchy(const UIConfigNode& config);
    Hierarchy(const Hierarchy&) = delete;
    Hierarchy& operator=(const Hierarchy&) = delete;
    virtual ~Hierarchy() = default;  // its windows have left
    void RemoveAll();

    // Raised after the windows' own events.
    WindowEvent WindowWillShow, WindowShown, WindowWillHide, WindowHidden, WindowEnabled, WindowDisabled;
    Event<FocusableWindow&> WindowFocused, WindowUnfocused;

    bool IsValidWindowKey(const std::string& key) const;  // one that is new; else it says what is wrong
    bool AddWindow(Window& window);
    void RemoveWindow(Window& window);                                   // ends whatever it does; its object stays
    const std::vector<Window*>& GetWindows() const { return windows_; }  // in the order in which they were registered
    Window* GetWindow(std::string_view key) const;
    template <class T> T* GetWindow() const  // the first one of that class or interface
    {
        for (auto* window : windows_)
            if (auto* found = dynamic_cast<T*>(window)) return found;
        return nullptr;
    }

    const std::vector<Window*>& VisibleWindows() const { return visibleWindows_; }  // the lowest first
    void UpdateRenderQueue(Window& window);                                         // it comes over those of its layer

    FocusableWindow* CurrentFocusedWindow() const { return focusStack_.empty() ? nullptr : focusStack_.back(); }
    bool IsFocusInTransition() const;
    void Focus(FocusableWindow& window);
    void Unfocus(FocusableWindow& window);
    void SettleFocus();                  // tells who has lost it and who has it now
    Window* HideCurrentFocusedWindow();  // answers who takes over

    // Counted: one for each modal window.
    bool IsLockedByModal() const { return modalWindows_.IsLocked(); }
    void Lock() { modalWindows_.Raise(); }
    void Unlock() { modalWindows_.Release(); }

    void DropWindow(Window& window);
    void DropWindowsFromGroup(std::string_view group);

    bool IsShrankToSafeArea() const { return isShrankToSafeArea_; }

    WindowHistory history;
    WindowQueue queue;
    WindowsPools pools{*this};

protected:
    virtual void AssignWindow(Window& window) = 0;  // gives it a place on a canvas
    virtual void SortWindow(Window& window, int index) = 0;
    virtual void ParkWindow(Window& window) = 0;                    // it has hidden
    static void Place(Window& window, const WindowCanvas& canvas);  // over those that are there

    const UIConfigNode& config_;
    bool isShrankToSafeArea_ = false;

private:
    friend class Window;
    void RemoveVisibleWindow(Window& window);
    void TakeOut(Window& window);
    void CompleteDrop(Window& window);
    template <class Change> void ForEachVisible(Change change);

    std::vector<Window*> windows_;
    std::vector<Window*> visibleWindows_;
    std::vector<FocusableWindow*> focusStack_;  // the topmost has the focus
    FocusableWindow* focused_ = nullptr;        // who has heard so
    Semaphore modalWindows_;
};

}  // namespace Halvene::UI

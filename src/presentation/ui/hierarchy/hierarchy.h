// All registered windows: which are visible and in which order, which one has the focus, and which take input.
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
    virtual ~Hierarchy() = default;  // RemoveAll must be called first
    void RemoveAll();

    // Raised after the windows' own events.
    WindowEvent WindowWillShow, WindowShown, WindowWillHide, WindowHidden, WindowEnabled, WindowDisabled;
    Event<FocusableWindow&> WindowFocused, WindowUnfocused;

    bool IsValidWindowKey(const std::string& key) const;  // neither empty nor in use; otherwise logs what is wrong
    bool AddWindow(Window& window);
    void RemoveWindow(Window& window);                                   // ends its requests; its object stays
    const std::vector<Window*>& GetWindows() const { return windows_; }  // in order of registration
    Window* GetWindow(std::string_view key) const;
    template <class T> T* GetWindow() const  // the first one of that class or interface
    {
        for (auto* window : windows_)
            if (auto* found = dynamic_cast<T*>(window)) return found;
        return nullptr;
    }

    const std::vector<Window*>& VisibleWindows() const { return visibleWindows_; }  // the lowest first
    void UpdateRenderQueue(Window& window);                                         // moves it above those with the same layer and offset

    FocusableWindow* CurrentFocusedWindow() const { return focusStack_.empty() ? nullptr : focusStack_.back(); }
    bool IsFocusInTransition() const;
    void Focus(FocusableWindow& window);
    void Unfocus(FocusableWindow& window);
    void SettleFocus();                  // notifies the windows that have lost and gained it
    Window* HideCurrentFocusedWindow();  // returns the one that takes over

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
    virtual void AssignWindow(Window& window) = 0;  // puts it on a canvas
    virtual void SortWindow(Window& window, int index) = 0;
    virtual void ParkWindow(Window& window) = 0;                    // after it has hidden
    static void Place(Window& window, const WindowCanvas& canvas);  // above those already there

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
    std::vector<FocusableWindow*> focusStack_;  // the last one has the focus
    FocusableWindow* focused_ = nullptr;        // the one last announced
    Semaphore modalWindows_;
};

}  // namespace Halvene::UI

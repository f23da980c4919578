#include "presentation/ui/hierarchy/hierarchy.h"

#include "engine/canvas/canvas.h"
#include "framework/log/log.h"
#include "presentation/ui/standard_window.h"

#include <algorithm>

namespace Halvene::UI {

Hierarchy::Hierarchy()
{
    modalWindows_.Locked.Subscribe([this] {
        ForEachVisible([](Window& window) {
            if (window.ObeysModalLock()) window.Disable();
        });
    });
    modalWindows_.Unlocked.Subscribe([this] { ForEachVisible([](Window& window) { window.Enable(); }); });
}

void Hierarchy::RemoveAll()
{
    while (!windows_.empty()) RemoveWindow(*windows_.back());
}

bool Hierarchy::IsValidWindowKey(const std::string& key) const
{
    if (key.empty()) Log::Error("[ui] A window key is null or empty.");
    else if (GetWindow(key)) Log::ErrorFormat("[ui] A window with key {0} is already registered in hierarchy.", key);
    else return true;
    return false;
}

bool Hierarchy::AddWindow(Window& window, int layer, bool resetPosition)
{
    if (!IsValidWindowKey(window.Key())) return false;
    windows_.push_back(&window);
    window.JoinHierarchy(*this, layer, resetPosition);
    Log::InfoFormat("[ui] Registered a window with key \"{0}\"", window.Key());
    return true;
}

void Hierarchy::RemoveWindow(Window& window)
{
    if (std::erase(windows_, &window) == 0) return;
    TakeOut(window);
    window.LeaveHierarchy(*this);
    queue.Remove(window);
    if (auto* focused = CurrentFocusedWindow()) FocusWindow(*focused);
}

Window* Hierarchy::GetWindow(std::string_view key) const
{
    auto found = std::ranges::find_if(windows_, [&](auto* window) { return window->Key() == key; });
    return found == windows_.end() ? nullptr : *found;
}

void Hierarchy::UpdateRenderQueue(Window& window)
{
    if (window.ParentHierarchy() != this) return;  // whoever was told that it shows may have removed it
    std::erase(visibleWindows_, &window);
    auto height = [](const Window* one) { return std::pair(one->RenderLayer(), one->RenderOffset()); };
    auto place = std::ranges::find_if(visibleWindows_, [&](auto* other) { return height(other) > height(&window); });
    int index = static_cast<int>(place - visibleWindows_.begin());
    visibleWindows_.insert(place, &window);
    SortWindow(window, index);
}

void Hierarchy::RemoveVisibleWindow(Window& window)
{
    if (std::erase(visibleWindows_, &window) > 0) ParkWindow(window);
}

// Out of all that windows stand in as they come and go, without anybody being told.
void Hierarchy::TakeOut(Window& window)
{
    auto* focusable = dynamic_cast<FocusableWindow*>(&window);
    if (std::erase(focusStack_, focusable) > 0) focusable->SetFocused(false);
    if (auto* standard = dynamic_cast<StandardWindow*>(&window)) history.Remove(*standard);
    RemoveVisibleWindow(window);
}

bool Hierarchy::IsFocusInTransition() const
{
    return std::ranges::any_of(windows_,
                               [](auto* window) { return window->IsInTransition() && dynamic_cast<const FocusableWindow*>(window); });
}

void Hierarchy::Focus(FocusableWindow& window)
{
    if (window.ParentHierarchy() != this) return;
    auto* top = CurrentFocusedWindow();
    std::erase(focusStack_, &window);
    auto isWeaker = [&](auto* other) { return other->HierarchyPower() <= window.HierarchyPower(); };
    auto above = std::ranges::find_if(focusStack_.rbegin(), focusStack_.rend(), isWeaker).base();
    focusStack_.insert(above, &window);
    if (top && top != &window && isWeaker(top)) UnfocusWindow(*top);
    if (CurrentFocusedWindow() == &window) FocusWindow(window);
}

void Hierarchy::Unfocus(FocusableWindow& window)
{
    bool isTop = CurrentFocusedWindow() == &window;
    if (std::erase(focusStack_, &window) == 0)
        return Log::WarningFormat("[ui] Window {0} send a request to un-focus itself, but it is not present in the focus queue",
                                  window.Key());
    if (!isTop) return;
    UnfocusWindow(window);
    if (auto* next = CurrentFocusedWindow()) FocusWindow(*next);
}

void Hierarchy::FocusWindow(FocusableWindow& window)
{
    if (window.SetFocused(true)) WindowFocused.Raise(window);
}

void Hierarchy::UnfocusWindow(FocusableWindow& window)
{
    if (window.SetFocused(false)) WindowUnfocused.Raise(window);
}

Window* Hierarchy::HideCurrentFocusedWindow()
{
    auto* focused = CurrentFocusedWindow();
    if (!focused) return nullptr;
    auto before = [](auto& windows) -> Window* { return windows.size() > 1 ? windows[windows.size() - 2] : nullptr; };
    auto* next = focused == history.Top() ? before(history.Windows()) : nullptr;
    if (!next) next = before(focusStack_);
    focused->Hide().Forget();
    return next;
}

template <class Change> void Hierarchy::ForEachVisible(Change change)
{
    std::vector<Engine::Handle<Window>> windows(visibleWindows_.begin(), visibleWindows_.end());
    for (auto& window : windows)
        if (window && window->ParentHierarchy()) change(*window);
}

void Hierarchy::DropWindow(Window& window)
{
    queue.Lock();
    if (window.IsHidden()) return CompleteDrop(window);
    auto hide = window.IsHiding() ? window.running_ : std::make_shared<UICallArgs>(false);
    hide->WhenOver([this, &window](bool) { CompleteDrop(window); });
    if (window.IsHiding()) return;
    hide->SkipQueue = true;
    hide->TriggerHierarchyEvents = false;
    window.Request(hide);
}

void Hierarchy::CompleteDrop(Window& window)
{
    if (!window.IsShowing()) TakeOut(window);
    queue.Unlock();
    if (queue.IsLocked()) return;
    if (auto* top = history.Top(); top && top->IsHidden()) top->Show().Forget();
    else if (top && top->IsVisible()) top->Enable();
    if (auto* focused = CurrentFocusedWindow()) FocusWindow(*focused);
}

void Hierarchy::DropWindowsFromGroup(std::string_view group)
{
    for (auto* window : std::vector(windows_))
        if (window->ParentHierarchy() == this && window->Group() == group) DropWindow(*window);
}

void Hierarchy::SetCanvas(Window& window, Engine::Canvas& canvas) { window.canvas_ = canvas; }

}  // namespace Halvene::UI

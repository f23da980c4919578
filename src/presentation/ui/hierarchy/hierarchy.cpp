#include "presentation/ui/hierarchy/hierarchy.h"

#include "engine/canvas/canvas.h"
#include "framework/log/log.h"
#include "presentation/ui/standard_window.h"

#include <algorithm>

namespace Halvene::UI {

Hierarchy::Hierarchy(const UIConfigNode& config) : config_(config)
{
    modalWindows_.Locked.Subscribe([this] {
        ForEachVisible([this](Window& window) {
            if (IsLockedByModal() && window.ObeysModalLock()) window.Disable();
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

bool Hierarchy::AddWindow(Window& window)
{
    if (!IsValidWindowKey(window.Key())) return false;
    windows_.push_back(&window);
    window.JoinHierarchy(*this);
    Log::InfoFormat("[ui] Registered a window with key \"{0}\"", window.Key());
    return true;
}

void Hierarchy::RemoveWindow(Window& window)
{
    if (std::erase(windows_, &window) == 0) return;
    window.hierarchy_ = nullptr;  // from now on it refuses all requests
    TakeOut(window);
    window.LeaveHierarchy(*this);
    queue.Remove(window);
    pools.Forget(window);
}

Window* Hierarchy::GetWindow(std::string_view key) const
{
    auto found = std::ranges::find_if(windows_, [&](auto* window) { return window->Key() == key; });
    return found == windows_.end() ? nullptr : *found;
}

void Hierarchy::UpdateRenderQueue(Window& window)
{
    std::erase(visibleWindows_, &window);
    auto height = [](const Window* one) { return std::pair(one->RenderLayer(), one->RenderOffset()); };
    auto place = std::ranges::find_if(visibleWindows_, [&](auto* other) { return height(other) > height(&window); });
    int index = static_cast<int>(place - visibleWindows_.begin());
    visibleWindows_.insert(place, &window);
    SortWindow(window, index);
}

// A window that loses the focus here is notified by SettleFocus.
void Hierarchy::RemoveVisibleWindow(Window& window)
{
    std::erase(focusStack_, dynamic_cast<FocusableWindow*>(&window));
    if (std::erase(visibleWindows_, &window) > 0) ParkWindow(window);
}

void Hierarchy::TakeOut(Window& window)
{
    if (auto* standard = dynamic_cast<StandardWindow*>(&window)) history.Remove(*standard);
    RemoveVisibleWindow(window);
    SettleFocus();
}

bool Hierarchy::IsFocusInTransition() const
{
    return std::ranges::any_of(windows_,
                               [](auto* window) { return window->IsInTransition() && dynamic_cast<const FocusableWindow*>(window); });
}

void Hierarchy::Focus(FocusableWindow& window)
{
    std::erase(focusStack_, &window);
    auto isWeaker = [&](auto* other) { return other->HierarchyPower() <= window.HierarchyPower(); };
    focusStack_.insert(std::ranges::find_if(focusStack_.rbegin(), focusStack_.rend(), isWeaker).base(), &window);
    SettleFocus();
}

void Hierarchy::Unfocus(FocusableWindow& window)
{
    std::erase(focusStack_, &window);
    SettleFocus();
}

void Hierarchy::SettleFocus()
{
    auto* next = CurrentFocusedWindow();
    auto* before = std::exchange(focused_, next);
    if (before && before != next && before->SetFocused(false)) WindowUnfocused.Raise(*before);
    if (next && next == focused_ && next->SetFocused(true)) WindowFocused.Raise(*next);  // a listener may have moved the focus again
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
    queue.Cancel(window, true);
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
    if (window.IsHidden()) TakeOut(window);
    queue.Unlock();
    history.BringTopBack();
    if (auto* top = history.Top()) top->Enable();
}

void Hierarchy::DropWindowsFromGroup(std::string_view group)
{
    for (auto* window : std::vector(windows_))
        if (window->ParentHierarchy() == this && window->Group() == group) DropWindow(*window);
}

void Hierarchy::Place(Window& window, const WindowCanvas& canvas)
{
    auto& object = window.GetObject();
    object.SetParent(canvas.windowRoot, Engine::Placement::KeepLocal);
    object.SetSiblingIndex(static_cast<int>(canvas.windowRoot->Children().size()));
    window.canvas_ = canvas.canvas;
}

}  // namespace Halvene::UI

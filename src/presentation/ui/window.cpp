/*
 * Covers a window's identity and its membership in a hierarchy; showing and hiding are handled
 * elsewhere. JoinHierarchy puts it into a hidden state without input, TryInitialize then runs its
 * one-time setup, and LeaveHierarchy ends whatever is running and undoes that setup.
 */
#include "presentation/ui/window.h"

#include "engine/canvas/canvas_group.h"
#include "engine/scenes/scenes.h"
#include "framework/log/log.h"
#include "presentation/ui/hierarchy/hierarchy.h"

namespace Halvene::UI {

// For a class named "Game.UI.ShopWindow" this gives "ShopWindow". Without a dot, rfind returns
// npos, adding 1 wraps round to 0, and the whole name is used.
std::string Window::Key() const
{
    auto& type = GetClass().name;
    return key.empty() ? type.substr(type.rfind('.') + 1) : key;
}

void Window::SetKey(const std::string& newKey)
{
    if (hierarchy_ && !hierarchy_->IsValidWindowKey(newKey)) return;
    auto oldKey = Key();
    key = newKey;
    KeyChanged.Raise(oldKey, newKey);
    LogElementEvent("New key set");
}

void Window::LogElementEvent(std::string_view message) const { Log::InfoFormat("[ui] Window '{0}' -- '{1}'.", Key(), message); }

void Window::JoinHierarchy(Hierarchy& hierarchy)
{
    auto& object = GetObject();
    object.SetActive(false);
    object.SetLayer(hierarchy.config_.uiLayer);
    auto* group = object.Find<Engine::CanvasGroup>();
    group_ = group ? *group : object.Add<Engine::CanvasGroup>();
    SetTakesInput(false);

    auto& scene = object.GetScene();
    sourceScene_ = &scene == &Engine::Scenes::Current().Lasting() ? "" : scene.Name();
    hierarchy_ = &hierarchy;
    hierarchy.AssignWindow(*this);
    if (hierarchy.config_.resetWindowPositionAtInit) GetTransform().SetLocalPosition({0, 0, 0});
    if (IsPoolOrigin()) hierarchy.pools.Add(*this);
}

void Window::LeaveHierarchy(Hierarchy&)
{
    isShown_ = false;
    // Cleared before the transition stops, so a late callback no longer finds its call running and
    // does nothing.
    auto running = std::exchange(running_, nullptr);
    effects_.StopTransition();
    if (running) running->End();
    if (!std::exchange(isInitialized_, false)) return;
    Engine::Guarded([this] { Deinitialize(); });
    Deinitialized.Raise();
}

void Window::OnRemoved()
{
    if (hierarchy_) hierarchy_->RemoveWindow(*this);
}

void Window::TryInitialize()
{
    // Without a hierarchy the flag stays untouched, so the window can still be initialized later.
    // It is set before Initialize runs, so a nested call returns.
    if (!hierarchy_ || std::exchange(isInitialized_, true)) return;
    Engine::Guarded([this] { Initialize(); });
    Initialized.Raise();
    // Initialize or a listener may have unregistered the window, hence the second check.
    if (visibleOnActivation && hierarchy_) ShowWithoutTransition().Forget();
}

void Window::Drop()
{
    LogElementEvent("Drop requested.");
    if (hierarchy_) hierarchy_->DropWindow(*this);
}

}  // namespace Halvene::UI

#include "presentation/ui/window.h"

#include "engine/canvas/canvas_group.h"
#include "engine/objects/scene.h"
#include "framework/log/log.h"
#include "presentation/ui/hierarchy/hierarchy.h"

namespace Halvene::UI {

std::string Window::Key() const
{
    auto& type = GetClass().name;
    return key.empty() ? type.substr(type.rfind('.') + 1) : key;
}

void Window::SetKey(const std::string& newKey)
{
    if (hierarchy_ && !hierarchy_->IsValidWindowKey(newKey)) return;
    key = newKey;
    LogElementEvent("New key set");
}

void Window::LogElementEvent(std::string_view message) const { Log::InfoFormat("[ui] Window '{0}' -- '{1}'.", Key(), message); }

void Window::JoinHierarchy(Hierarchy& hierarchy, int layer, bool resetPosition)
{
    auto& object = GetObject();
    object.SetActive(false);
    object.SetLayer(layer);
    auto* group = object.Find<Engine::CanvasGroup>();
    group_ = group ? *group : object.Add<Engine::CanvasGroup>();
    SetTakesInput(false);

    sourceScene_ = object.GetScene().Name();
    hierarchy_ = &hierarchy;
    hierarchy.AssignWindow(*this);
    if (resetPosition) GetTransform().SetLocalPosition({0, 0, 0});
}

void Window::LeaveHierarchy(Hierarchy&)
{
    hierarchy_ = nullptr;
    isShown_ = false;
    auto running = std::exchange(running_, nullptr);
    effects_.StopTransition();
    if (running) running->End(false);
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
    if (!hierarchy_ || std::exchange(isInitialized_, true)) return;
    Engine::Guarded([this] { Initialize(); });
    Initialized.Raise();
    if (visibleOnActivation) ShowWithoutTransition().Forget();
}

void Window::Drop()
{
    LogElementEvent("Drop requested.");
    if (hierarchy_) hierarchy_->DropWindow(*this);
}

}  // namespace Halvene::UI

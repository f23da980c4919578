/*
 * Parks an original under an inactive object and makes copies of it there. A copy that is taken
 * joins the hierarchy and is then initialized; a returned one moves back below that object.
 * WindowsPools maps each original to its pool and finds the pool of a copy by searching those in
 * use.
 */
#include "presentation/ui/hierarchy/window_pools.h"

#include "engine/scenes/scenes.h"
#include "engine/templates/instantiate.h"
#include "presentation/ui/hierarchy/hierarchy.h"

#include <fmt/format.h>

#include <stdexcept>

namespace Halvene::UI {

using Engine::Handle;
using Engine::Placement;
using Engine::Scenes;

WindowPool::WindowPool(Hierarchy& hierarchy, Window& origin)
    : hierarchy_(hierarchy),
      origin_(origin),
      object_(Scenes::Current().Lasting().AddInactive(origin.GetObject().Name() + " Pool"))
{
    origin.GetObject().SetParent(object_.Get(), Placement::KeepLocal);
}

WindowPool::~WindowPool()
{
    // Goes through a copy of the list, latest first, so the loop stays valid if RemoveWindow
    // changes the objects in use.
    for (auto& instance : std::vector(ObjectsInUse().rbegin(), ObjectsInUse().rend()))
        if (instance) hierarchy_.RemoveWindow(*instance);
    if (object_) object_->Destroy();
}

Handle<Window> WindowPool::CreateElement()
{
    auto& scenes = Scenes::Current();
    auto* scene = scenes.Find(origin_.SourceScene());
    // Falls back to the project's container if the scene that the original came from is not found.
    auto& instance = Engine::Instantiate(origin_, object_.Get(), scene ? &scene->GetContainer() : &scenes.ProjectContainer());
    instance.isInstance_ = true;
    // The number only goes up, so keys do not repeat within a pool: "Dialog" gives "Dialog1", then
    // "Dialog2".
    instance.key = fmt::format("{}{}", origin_.Key(), ++made_);
    return instance;
}

void WindowPool::OnObjectTaken(const Handle<Window>& instance)
{
    hierarchy_.AddWindow(*instance);
    instance->TryInitialize();
}

void WindowPool::OnObjectReturned(const Handle<Window>& instance)
{
    if (instance) instance->GetObject().SetParent(object_.Get(), Placement::KeepLocal);
}

void WindowsPools::Add(Window& origin) { pools_.try_emplace(&origin, std::make_unique<WindowPool>(hierarchy_, origin)); }

WindowPool* WindowsPools::Find(const Window& window) const
{
    for (auto& [origin, pool] : pools_)
        if (origin == &window || std::ranges::find(pool->ObjectsInUse(), &window, &Handle<Window>::Get) != pool->ObjectsInUse().end())
            return pool.get();
    return nullptr;
}

Window& WindowsPools::GetInstance(Window& origin, bool isNew)
{
    // Throws as well if the window was not added as an original.
    auto& pool = *pools_.at(&origin);
    if (isNew) return *pool.Get();
    if (pool.ObjectsInUse().empty())
        throw std::logic_error("Methods of a window using pooling cannot be used while there are no active instances.");
    return *pool.ObjectsInUse().back();
}

void WindowsPools::Forget(Window& window)
{
    // For an original, the pool leaves the map here but lives until the function returns, so its
    // destructor removes the copies when Find can no longer reach it. For a copy nothing is
    // extracted, and the loop releases it.
    auto pool = pools_.extract(&window);
    for (auto& [origin, other] : pools_) other->Release(window);
}

}  // namespace Halvene::UI

/*
 * Moves copies between the waiting queue and the map of those in use. Spawning takes from the
 * front of the queue and releasing appends to its back. Both hold handles, so a copy that was
 * destroyed elsewhere shows up as an empty handle, which spawning and the destructor skip.
 */
#include "toolkit/view_pools/view_pool.h"

#include "engine/log/console.h"
#include "engine/scenes/scenes.h"
#include "engine/templates/instantiate.h"

#include <fmt/format.h>

#include <stdexcept>

namespace Tarnwick {

using Engine::Object;

ViewPool::ViewPool(Object& templateObject, Object* parent, Object& defaultParent, int initialSize)
    : instanceId_(templateObject.InstanceId()),
      template_(templateObject),
      parent_(parent),
      defaultParent_(defaultParent)
{
    for (int i = 0; i < initialSize; ++i) waiting_.push_back(MakeCopy());
}

ViewPool::~ViewPool()
{
    // The list is taken out of the member first, so that hooks that run during destruction cannot
    // change what is being iterated.
    for (auto& copy : std::exchange(waiting_, {}))
        if (copy) copy->Destroy();
    for (auto& [id, copy] : std::exchange(alive_, {}))  // whose hooks may release others
        if (copy) copy->Destroy();
}

Object& ViewPool::MakeCopy()
{
    if (!template_) throw std::logic_error("the template of a view pool was destroyed");
    return Engine::Instantiate(*template_, Parent(), Engine::Scenes::Current().Containers().back());
}

Object& ViewPool::SpawnObject()
{
    while (!waiting_.empty() && !waiting_.front()) waiting_.pop_front();  // destroyed with their parent
    // A new copy goes through the queue too, so both cases continue alike.
    if (waiting_.empty()) waiting_.push_back(MakeCopy());
    auto& copy = *waiting_.front();
    waiting_.pop_front();
    // Recorded before activation: if a hook releases the copy at once, ReleaseObject finds the
    // entry and removes it.
    alive_[copy.InstanceId()] = copy;
    copy.SetActive(true);
    return copy;
}

void ViewPool::ReleaseObject(Object& copy)
{
    alive_.erase(copy.InstanceId());  // first: its hooks may release it too
    copy.SetActive(false);
    // Users may have moved the copy, as ViewPoolHandler does; it returns to the pool's parent if
    // one still exists.
    if (auto* parent = Parent(); parent && copy.Parent() != parent) copy.SetParent(parent, Engine::Placement::KeepLocal);
    waiting_.push_back(copy);
}

void ViewPool::ReportMissing(const std::string& component, const Object& copy)
{
    Engine::Console::Error(fmt::format("There is no component of type {} on object: {}", component, copy.Name()));
}

}  // namespace Tarnwick

/*
 * Drives the hooks of active components through lists that may change while they run. Start enters
 * a component in the lists its class needs, Stop blanks its places, and Run calls the hook on what
 * remains and then closes the gaps. Errors are logged per component, so one failing hook does not
 * stop the others.
 */
#include "engine/objects/component_updates.h"

#include "engine/log/console.h"
#include "engine/objects/object.h"

#include <fmt/format.h>

namespace Engine {

namespace {
// A function of its own, so that calls without an error stay fast.
void LogErrorOf(const Component& component)
{
    auto path = component.GetObject().Path(), error = DescribeError(std::current_exception());
    Console::Error(error.starts_with(path) ? error : fmt::format("{}: {}: {}", path, component.GetClass().name, error));
}
}  // namespace

void CallHook(Component& component, void (Component::*hook)())
{
    try {
        (component.*hook)();
    } catch (...) {
        LogErrorOf(component);
    }
}

void ComponentUpdates::Start(Component& component)
{
    if (!component.started_) starts_.Add(component);
    if (component.class_->updates) updates_.Add(component);
    if (component.class_->lateUpdates) lateUpdates_.Add(component);
    if (component.class_->fixedUpdates) fixedUpdates_.Add(component);
}

void ComponentUpdates::Stop(Component& component)
{
    if (!component.started_) starts_.Remove(component);
    if (component.class_->updates) updates_.Remove(component);
    if (component.class_->lateUpdates) lateUpdates_.Remove(component);
    if (component.class_->fixedUpdates) fixedUpdates_.Remove(component);
}

void ComponentUpdates::Update()
{
    // The size is read anew each time, so components activated by an OnStarted are started in this
    // same pass.
    for (std::size_t i = 0; i < starts_.components.size(); ++i)
        if (auto* component = starts_.components[i]) {
            // Set before the hook: if OnStarted deactivates and reactivates the component, Start
            // must not queue it a second time.
            component->started_ = true;
            CallHook(*component, &Component::OnStarted);
        }
    starts_.components.clear();
    updates_.Run(&Component::OnUpdate);
}

void ComponentUpdates::List::Add(Component& component)
{
    component.places_[number] = static_cast<std::uint32_t>(components.size());
    components.push_back(&component);
}

void ComponentUpdates::List::Run(void (Component::*hook)())
{
    auto count = components.size();  // components activated meanwhile wait for the next run
    bool hasGaps = false;
    for (std::size_t i = 0; i < count; ++i) {
        if (auto* component = components[i]) CallHook(*component, hook);
        else hasGaps = true;
    }
    if (!hasGaps) return;
    // Only after the loop, since places must stay valid while hooks call Stop. [A, null, C]
    // becomes [A, C], and C's place goes from 2 to 1.
    std::erase(components, nullptr);
    for (std::size_t i = 0; i < components.size(); ++i) components[i]->places_[number] = static_cast<std::uint32_t>(i);
}

void ComponentUpdates::ReleaseDestroyed()
{
    // Moved into a local first, because the destructor may call Bury and make the vector
    // reallocate.
    for (std::size_t i = 0; i < destroyed_.size(); ++i) auto released = std::move(destroyed_[i]);  // which may bury more
    destroyed_.clear();
}

}  // namespace Engine

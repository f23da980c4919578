#include "engine/objects/component_updates.h"

#include "engine/log/guard.h"

#include <algorithm>

namespace Engine {

void ComponentUpdates::Start(Component& component)
{
    if (!component.started_) starts_.push_back(&component);
    if (component.class_->updates) updates_.push_back(&component);
    if (component.class_->lateUpdates) lateUpdates_.push_back(&component);
    if (component.class_->fixedUpdates) fixedUpdates_.push_back(&component);
}

void ComponentUpdates::Stop(Component& component)
{
    auto forget = [&](List& list) { std::ranges::replace(list, &component, nullptr); };
    if (!component.started_) forget(starts_);
    if (component.class_->updates) forget(updates_);
    if (component.class_->lateUpdates) forget(lateUpdates_);
    if (component.class_->fixedUpdates) forget(fixedUpdates_);
}

void ComponentUpdates::Update()
{
    for (std::size_t i = 0; i < starts_.size(); ++i)
        if (auto* component = starts_[i]) {
            component->started_ = true;
            Guarded([&] { component->OnStarted(); });
        }
    starts_.clear();
    Run(updates_, &Component::OnUpdate);
}

void ComponentUpdates::Run(List& components, void (Component::*hook)())
{
    auto count = components.size();  // what is activated meanwhile waits for the next run
    bool hasGaps = false;
    for (std::size_t i = 0; i < count; ++i) {
        if (auto* component = components[i]) Guarded([&] { (component->*hook)(); });
        else hasGaps = true;
    }
    if (hasGaps) std::erase(components, nullptr);
}

void ComponentUpdates::ReleaseDestroyed()
{
    for (std::size_t i = 0; i < destroyed_.size(); ++i) auto released = std::move(destroyed_[i]);  // which may bury more
    destroyed_.clear();
}

}  // namespace Engine

/*
 * Moves a component through its life. Refresh brings it in line with its object and its own
 * enabled flag, calling OnCreated when the object is first active and then OnEnabled or OnDisabled
 * on a change. End calls the closing hooks and stops its updates and routines, and Destroy also
 * takes it out of its object.
 */
#include "engine/objects/component.h"

#include "engine/objects/component_updates.h"
#include "engine/objects/object.h"
#include "engine/routines/routines.h"

#include <fmt/format.h>

#include <algorithm>
#include <stdexcept>

namespace Engine {

Transform& Component::GetTransform() const { return object_->GetTransform(); }

int Component::Ordinal() const
{
    int ordinal = 0;
    // Counts those of the same class before this one: in A, B, A the last has ordinal 1.
    for (auto& other : object_->Components()) {
        if (other.get() == this) break;
        if (other->class_ == class_ && !other->IsDestroyed()) ++ordinal;
    }
    return ordinal;
}

void Component::Connect(Container& container)
{
    if (!class_->inject) return;
    try {
        class_->inject(*this, container);
    } catch (const std::exception& error) {
        throw std::logic_error(fmt::format("{}: {}: {}", object_->Path(), class_->name, error.what()));
    }
}

void Component::SetEnabled(bool enabled)
{
    enabled_ = enabled;
    Refresh();
}

void Component::Refresh()
{
    if (IsDestroyed()) return;
    if (object_->IsActive() && !created_) {
        // Set before the hook, so that a Refresh from within it does not call OnCreated again.
        created_ = true;
        CallHook(*this, &Component::OnCreated);
    }
    bool active = enabled_ && object_->IsActive();  // the hook may have changed it
    if (active == active_ || IsDestroyed()) return;
    active_ = active;
    if (active) {
        ComponentUpdates::Current().Start(*this);
        CallHook(*this, &Component::OnEnabled);
    } else {
        ComponentUpdates::Current().Stop(*this);
        CallHook(*this, &Component::OnDisabled);
    }
}

void Component::End()
{
    if (IsDestroyed()) return;
    if (std::exchange(active_, false)) {
        ComponentUpdates::Current().Stop(*this);
        CallHook(*this, &Component::OnDisabled);
    }
    // OnDestroyed only answers an earlier OnCreated; OnRemoved comes in either case.
    if (std::exchange(created_, false)) CallHook(*this, &Component::OnDestroyed);
    CallHook(*this, &Component::OnRemoved);
    EndLife();
    Retire();
    Routines::Current().EndAll(*this);
}

void Component::Destroy()
{
    End();
    auto& siblings = object_->components_;
    auto place = std::ranges::find(siblings, this, &std::unique_ptr<Component>::get);
    if (place == siblings.end()) return;
    // Handed over instead of deleted, because the component's own code may have called this
    // method. The move must come before erase, which would otherwise delete the component.
    ComponentUpdates::Current().Bury(std::move(*place));
    siblings.erase(place);
}

}  // namespace Engine

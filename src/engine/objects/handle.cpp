/*
 * Gives each entity a small shared record that can outlive it, and builds the error for using a
 * handle without a target. The record starts with one reference, the entity's own; handles add
 * theirs, and the last to let go deletes it. The error finds the handle's owner by searching the
 * scenes for a field at its address.
 */
#include "engine/objects/handle.h"

#include "engine/scenes/scenes.h"

#include <fmt/format.h>

#include <stdexcept>

namespace Engine {

Entity::Entity()
{
    static std::int32_t lastInstanceId = 0;
    life_ = new Life{++lastInstanceId};
}

Entity::~Entity()
{
    // Cleared before the release, because remaining handles read it and without any the record is
    // gone afterwards.
    life_->alive = false;
    life_->Release();
}

namespace {
// "Canvas/Row: Tarnwick.CounterRow._label", or empty if the handle is not a field of a component.
std::string FieldAt(const void* address, const Object& object)
{
    for (auto& component : object.Components())
        if (auto& description = component->GetClass(); description.type)
            for (auto& field : description.type->fields)
                if (field.in(description.described(*component)) == address)
                    return fmt::format("{}: {}.{}", object.Path(), description.name, field.name);
    for (auto& child : object.Children())
        if (auto found = FieldAt(address, *child); !found.empty()) return found;
    return {};
}
std::string FieldAt(const void* address)
{
    auto scenes = Scenes::Current().Loaded();
    scenes.push_back(&Scenes::Current().Lasting());
    for (auto* scene : scenes)
        for (auto& root : scene->Roots())
            if (auto found = FieldAt(address, *root); !found.empty()) return found;
    // A handle in a local variable, for example, is no field and ends up here.
    return "a handle";
}
}  // namespace

void ThrowNoTarget(const void* handle, const std::string& targetClass, bool wasDestroyed)
{
    throw std::logic_error(fmt::format("{} refers to {} {}", FieldAt(handle), wasDestroyed ? "a destroyed" : "no", targetClass));
}

}  // namespace Engine

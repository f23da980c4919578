/*
 * Looks up a field by name in the class's description and overwrites it in place.
 */
#pragma once
#include "engine/objects/component.h"

#include <fmt/format.h>

#include <stdexcept>

// Sets a component's field, as a scene file would.
template <class T> void SetField(Engine::Component& component, std::string_view name, T value)
{
    auto& description = component.GetClass();
    auto* field = description.type ? description.type->FindField(name) : nullptr;
    // The type must match exactly, without conversion: an int is refused for a float field.
    if (!field || *field->type->info != typeid(T))
        throw std::invalid_argument(fmt::format("{} has no field {} of class {}", description.name, name, Engine::FullName<T>()));
    *static_cast<T*>(field->in(description.described(component))) = std::move(value);
    // Called after the write, so the component can react to the new value.
    component.OnFieldsWritten();
}

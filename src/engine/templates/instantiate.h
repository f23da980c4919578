// Copies of objects, taken from a template or from any live object.
//
// A copy has the original's name, placement, components with their fields, and children; references within the copied tree lead to the
// copies. It is inactive until you activate it, so none of its hooks but OnAdded and OnFieldsWritten have run. With a container, its
// components are injected.
#pragma once
#include "engine/objects/object.h"

#include <concepts>

namespace Engine {

// The copy is placed below the parent, or in the active scene, as the last sibling. It keeps its placement relative to the parent.
Object& Instantiate(const Object& original, Object* parent = nullptr, Container* container = nullptr);

// Copies the component's object and returns the same component of the copy.
Component& InstantiateWith(const Component& original, Object* parent, Container* container);
template <std::derived_from<Component> T> T& Instantiate(const T& original, Object* parent = nullptr, Container* container = nullptr)
{
    return static_cast<T&>(InstantiateWith(original, parent, container));
}

// A copy in the same scene as the parent or, without one, in `scene`; nothing is injected.
Object& CopyObject(const Object& original, Object* parent, Scene& scene);

}  // namespace Engine

// Copies of objects, taken from a template or from any live object.
//
// A copy has the original's name, place, components and their fields, with all below it; references inside the copied tree lead to the
// copies. It is inactive until it is activated, so none of its hooks has run. With a container, its components are given what they ask for.
#pragma once
#include "engine/objects/object.h"

#include <concepts>

namespace Engine {

// Below the parent, or in the active scene. It becomes the last sibling and keeps its place relative to the parent.
Object& Instantiate(const Object& original, Object* parent = nullptr, Container* container = nullptr);

// Copies the component's object and answers the same component of the copy.
Component& InstantiateWith(const Component& original, Object* parent, Container* container);
template <std::derived_from<Component> T> T& Instantiate(const T& original, Object* parent = nullptr, Container* container = nullptr)
{
    return static_cast<T&>(InstantiateWith(original, parent, container));
}

// A copy in the same scene as the parent or, without one, in `scene`; nothing is injected.
Object& CopyObject(const Object& original, Object* parent, Scene& scene);

}  // namespace Engine

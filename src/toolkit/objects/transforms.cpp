/*
 * Resets transforms, attaches objects to parents and reads the hierarchy around an object.
 */
#include "toolkit/objects/transforms.h"

namespace Tarnwick::inline Utilities {

void Reset(Engine::Transform& transform)
{
    transform.SetLocalPosition(Engine::Vector3(0));
    transform.SetLocalRotation(Engine::noRotation);
    transform.SetLocalScale(Engine::Vector3(1));
}

void SetupAndAlignToParent(Engine::Object& object, Engine::Object& parent)
{
    // The parent comes first because the scale and position set next are relative to it.
    object.SetParent(&parent);
    object.GetTransform().SetLocalScale(Engine::Vector3(1));
    object.GetTransform().SetLocalPosition(Engine::Vector3(0));
}

std::string GetHierarchyPath(const Engine::Object& object) { return '/' + object.Path(); }

std::vector<Engine::Object*> GetChildren(const Engine::Object& object, bool activeOnly)
{
    std::vector<Engine::Object*> children;
    // The returned pointers do not own the children.
    for (auto& child : object.Children())
        if (!activeOnly || child->IsActiveSelf()) children.push_back(child.get());
    return children;
}

}  // namespace Tarnwick::inline Utilities

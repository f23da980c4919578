// Small operations on objects in a scene.
#pragma once
#include "engine/objects/object.h"

namespace Tarnwick::inline Utilities {

struct Pose {
    Engine::Vector3 position{0};
    Engine::Rotation rotation = Engine::noRotation;
};
inline Pose AsPose(const Engine::Transform& transform) { return {transform.Position(), transform.WorldRotation()}; }

void Reset(Engine::Transform& transform);                                    // to the parent's position, rotation and scale
void SetupAndAlignToParent(Engine::Object& object, Engine::Object& parent);  // keeps its rotation in the world
std::string GetHierarchyPath(const Engine::Object& object);                  // "/Root/Child"
std::vector<Engine::Object*> GetChildren(const Engine::Object& object, bool activeOnly);

}  // namespace Tarnwick::inline Utilities

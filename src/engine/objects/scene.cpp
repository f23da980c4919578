/*
 * Owns the root objects of a scene and lets them become active only while isOpen_ is set, which
 * Open and Close change before they walk the roots.
 */
#include "engine/objects/scene.h"

#include "engine/objects/snapshot.h"

namespace Engine {

Scene::Scene(std::string name, Opening opening, Container* above)
    : name_(std::move(name)),
      container_(above),
      isOpen_(opening == Opening::AtOnce)
{
}

Scene::~Scene() { Close(); }

void Scene::Open()
{
    // Must come first, since each root's Refresh reads it.
    isOpen_ = true;
    for (auto* root : Snapshot(roots_)) root->Refresh();
}

void Scene::Close()
{
    container_.OwnHooks().Dispose();
    container_.OwnHooks().LateDispose();
    isOpen_ = false;  // objects that a hook still adds stay inactive
    for (auto* root : Snapshot(roots_)) root->Destroy();
}

Object& Scene::Add(std::string name)
{
    auto& object = AddInactive(std::move(name));
    object.SetActive(true);
    return object;
}

Object& Scene::AddInactive(std::string name)
{
    auto& object = *roots_.emplace_back(std::make_unique<Object>(std::move(name), *this));
    // Clears the default of true, so that a later Open leaves the object inactive.
    object.activeSelf_ = false;
    return object;
}

}  // namespace Engine

/*
 * Loads a scene as a task spread over several frames. RunLoad waits for the previous operation on
 * that scene, reads the file into a scene that is not open, adds it to the list and opens it once
 * InstallModules has bound and connected everything. An error before Add merely drops the
 * unfinished scene; after Add, the catch block has to remove it from the list.
 */
#include "engine/flows/waits.h"
#include "engine/objects/snapshot.h"
#include "engine/scenes/scene_file.h"
#include "engine/scenes/scene_installer.h"
#include "engine/scenes/scenes.h"

#include <fmt/format.h>

#include <algorithm>
#include <stdexcept>

namespace Engine {

namespace {

void InstallModules(Scene& scene)
{
    // Collected before the first one runs, so that objects an installer adds do not change which
    // installers take part.
    std::vector<ISceneInstaller*> installers;
    for (auto& root : scene.Roots())
        if (root->IsActiveSelf())
            for (auto* installer : root->FindAllBelow<ISceneInstaller>()) installers.push_back(installer);
    // Connected one at a time, so an installer can already receive what the earlier ones have
    // bound.
    for (auto* installer : installers) {
        dynamic_cast<Component&>(*installer).Connect(scene.GetContainer());
        installer->InstallBindings(scene.GetContainer());
    }
    // Installers on inactive objects were not collected and are connected here like the rest. A
    // component that is no installer casts to null, which is never in the list.
    for (auto* root : Snapshot(scene.Roots()))
        for (auto* component : root->FindAllBelow<Component>(Inactive::Include))
            if (std::ranges::find(installers, dynamic_cast<ISceneInstaller*>(component)) == installers.end())
                component->Connect(scene.GetContainer());
    scene.GetContainer().Start();
}

}  // namespace

Task<> Scenes::RunLoad(std::string name, Progress progress, std::optional<Task<>> previous)
{
    if (previous) co_await *previous;
    Scene* scene = Find(name);
    try {
        if (!scene) {
            // The binary search relies on FindSceneFiles returning sorted names.
            if (!std::ranges::binary_search(FindSceneFiles(), name)) throw std::runtime_error("there is no such scene");
            co_await NextFrame{};
            auto loading = std::make_unique<Scene>(name, Opening::Later, &ProjectContainer());
            ReadScene(*loading);
            *progress = 0.5f;
            co_await NextFrame{};
            scene = &Add(std::move(loading));
            InstallModules(*scene);
            scene->Open();
            wasLoaded.Raise(*scene);
        }
    } catch (const std::exception& error) {
        Console::Error(fmt::format("the scene {} cannot be loaded: {}", name, error.what()));
        if (scene) Remove(*scene);
    }
    *progress = 1;
}

}  // namespace Engine

/*
 * Keeps the scenes in the order in which they were added and lets operations on them take effect
 * one by one. Load and Unload go through Begin, which hands each new task the latest one for the
 * same name to wait for. Add and Remove maintain the list together with the search links between
 * containers. A scene is in the list before it is open, so Find and Loaded check IsOpen, while
 * Containers and the ticks do not.
 */
#include "engine/scenes/scenes.h"

#include "engine/flows/waits.h"
#include "engine/objects/component_updates.h"

#include <fmt/format.h>

#include <algorithm>

namespace Engine {

Scenes::Scenes() = default;

Scenes::~Scenes()
{
    // Scenes go before the lasting one, whose container is the project's. What they left to be
    // released is released here, while that container still exists.
    Clear();
    lasting_.Close();
    ComponentUpdates::Current().ReleaseDestroyed();
}

void Scenes::Clear(const Scene* kept)
{
    EndTasks();
    operations_.clear();
    auto goes = [&](auto& scene) { return scene.get() != kept; };
    // Searches again from the end after each removal, since Remove changes `scenes_` and runs
    // hooks that may change it too.
    for (auto last = scenes_.rbegin(); (last = std::find_if(scenes_.rbegin(), scenes_.rend(), goes)) != scenes_.rend();) Remove(**last);
}

SceneOperation Scenes::Load(std::string name) { return Begin(std::move(name), &Scenes::RunLoad); }
SceneOperation Scenes::Unload(std::string name) { return Begin(std::move(name), &Scenes::RunUnload); }

SceneOperation Scenes::Begin(std::string name, Task<> (Scenes::*run)(std::string, Progress, std::optional<Task<>>))
{
    auto progress = std::make_shared<float>(0.0f);
    auto latest = operations_.find(name);
    // After Load, Unload and Load of one name, the third task waits for the second and the second
    // for the first. Tasks for different names do not wait for each other.
    auto task = (this->*run)(name, progress, latest == operations_.end() ? std::nullopt : std::optional(latest->second));
    operations_.insert_or_assign(std::move(name), task);
    return {std::move(task), std::move(progress)};
}

Task<> Scenes::RunUnload(std::string name, Progress progress, std::optional<Task<>> previous)
{
    if (previous) co_await *previous;
    if (auto* scene = Find(name)) {
        co_await NextFrame{};
        Remove(*scene);
    } else {
        Console::Error(fmt::format("the scene {} cannot be unloaded: it is not loaded", name));
    }
    *progress = 1;
}

Scene& Scenes::Create(std::string name) { return Add(std::make_unique<Scene>(std::move(name), Opening::AtOnce, &ProjectContainer())); }

Scene& Scenes::Add(std::unique_ptr<Scene> scene)
{
    // Links lead only from a later scene to earlier ones, and are made before the scene joins the
    // list so that it does not search itself.
    for (auto& earlier : scenes_) scene->GetContainer().AlsoSearch(earlier->GetContainer());
    return *scenes_.emplace_back(std::move(scene));
}

void Scenes::Remove(Scene& scene)
{
    // Read before Close, which changes it. A scene whose loading failed was never open, so its
    // removal is not announced.
    bool wasOpen = scene.IsOpen();
    scene.Close();
    auto place = std::ranges::find(scenes_, &scene, &std::unique_ptr<Scene>::get);
    if (place == scenes_.end()) return;  // one of its hooks has removed all scenes
    // Keeps the scene alive after the erase, for the signal and the unlinking below.
    auto removed = std::move(*place);
    scenes_.erase(place);
    if (wasOpen) wasUnloaded.Raise(scene);
    for (auto& other : scenes_) other->GetContainer().StopSearching(scene.GetContainer());
    ComponentUpdates::Current().Bury(std::move(removed));  // released after its objects, whose destructors may use its modules
}

Scene* Scenes::Find(std::string_view name) const
{
    auto found = std::ranges::find_if(scenes_, [&](auto& scene) { return scene->IsOpen() && scene->Name() == name; });
    return found == scenes_.end() ? nullptr : found->get();
}

std::vector<Scene*> Scenes::Loaded() const
{
    std::vector<Scene*> loaded;
    for (auto& scene : scenes_)
        if (scene->IsOpen()) loaded.push_back(scene.get());
    return loaded;
}

std::vector<Scene*> Scenes::WithLasting() const
{
    auto all = Loaded();
    all.push_back(const_cast<Scene*>(&lasting_));
    return all;
}

std::vector<Container*> Scenes::Containers() const
{
    std::vector<Container*> containers;
    for (auto& scene : scenes_) containers.push_back(&scene->GetContainer());
    return containers;
}

Scene& Scenes::Active()
{
    // Without a chosen scene, the first open one serves, and the lasting one if none is open.
    if (active_) return *active_;
    auto loaded = Loaded();
    return loaded.empty() ? lasting_ : *loaded.front();
}

void Scenes::Tick()
{
    ProjectContainer().OwnHooks().Tick();
    // Containers returns a new list, so hooks that load or unload scenes do not disturb this loop.
    for (auto* container : Containers()) container->OwnHooks().Tick();
}
void Scenes::FixedTick()
{
    ProjectContainer().OwnHooks().FixedTick();
    for (auto* container : Containers()) container->OwnHooks().FixedTick();
}
void Scenes::LateTick()
{
    ProjectContainer().OwnHooks().LateTick();
    for (auto* container : Containers()) container->OwnHooks().LateTick();
}

}  // namespace Engine

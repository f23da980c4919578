// The scenes that are loaded, beside each other. A scene is a file below assets/Scenes, named by its path there without extension.
//
// Loading creates its objects asleep, lets its installers bind modules in the scene's own container, gives every component what
// it asks for, starts the container and then wakes the objects. A module finds what is bound in its own scene, then what scenes loaded
// earlier have bound, then what stands in the project's container.
#pragma once
#include "engine/actions/signal.h"
#include "engine/flows/task.h"
#include "engine/objects/scene.h"

#include <map>
#include <string_view>

namespace Engine {

// A scene on its way in or out, over several frames; a flow can wait for it.
class SceneOperation : public Task<> {
public:
    SceneOperation(Task<> work, std::shared_ptr<const float> progress) : Task<>(std::move(work)), progress_(std::move(progress)) {}
    float Progress() const { return *progress_; }  // 0 to 1

private:
    std::shared_ptr<const float> progress_;
};

class Scenes : public TaskOwner {
public:
    static Scenes& Current();
    Scenes();
    ~Scenes();  // unloads all, the latest first

    // A failure (no such scene, an error in its file or in a module's making) is logged and ends the wait; then nothing of it is loaded.
    // A scene is there once: loading what is there already changes nothing. Operations on one scene run one after the other.
    SceneOperation Load(std::string name);
    SceneOperation Unload(std::string name);
    Scene& Create(std::string name);  // an empty one, loaded at once
    // When the program ends: cancels what is still loading and removes all scenes at once, the latest first, except for `kept`.
    void Clear(const Scene* kept = nullptr);

    Scene* Find(std::string_view name) const;  // none until it is loaded
    bool IsLoaded(std::string_view name) const { return Find(name) != nullptr; }
    std::vector<Scene*> Loaded() const;  // in loading order

    // The scene that receives new objects without a parent: the one that was set, else the first one loaded.
    Scene& Active();
    void SetActive(Scene& scene) { active_ = scene; }

    Scene& Lasting() { return lasting_; }  // holds the objects that outlive their scene
    void MakeLasting(Object& object) { object.MoveToScene(lasting_); }

    Container& ProjectContainer() { return lasting_.GetContainer(); }
    // Of the scenes in loading order; one that is being loaded is there from the moment when its installers run.
    std::vector<Container*> Containers() const;

    // All components of a class or interface on active objects of the loaded scenes.
    template <class T> std::vector<T*> FindAll() const
    {
        std::vector<T*> all;
        for (auto* scene : WithLasting())
            for (auto& root : scene->Roots())
                if (root->IsActive())
                    for (auto* found : root->template FindAllBelow<T>()) all.push_back(found);
        return all;
    }

    Signal<Scene&> wasLoaded;
    Signal<Scene&> wasUnloaded;  // its objects are gone, those that were moved elsewhere still exist

    void Tick();
    void FixedTick();
    void LateTick();

private:
    using Progress = std::shared_ptr<float>;
    SceneOperation Begin(std::string name, Task<> (Scenes::*run)(std::string, Progress, std::optional<Task<>>));
    Task<> RunLoad(std::string name, Progress progress, std::optional<Task<>> previous);
    Task<> RunUnload(std::string name, Progress progress, std::optional<Task<>> previous);
    Scene& Add(std::unique_ptr<Scene> scene);
    void Remove(Scene& scene);
    std::vector<Scene*> WithLasting() const;

    Scene lasting_{"Lasting"};
    std::vector<std::unique_ptr<Scene>> scenes_;             // in the order in which their loading began
    std::map<std::string, Task<>, std::less<>> operations_;  // the latest on each scene
    Handle<Scene> active_;
};

}  // namespace Engine

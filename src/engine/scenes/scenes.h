// The loaded scenes. A scene is a file below assets/Scenes and is named by its path there, without extension.
//
// Loading creates a scene's objects inactive, lets its installers bind modules in the scene's own container, injects all components, starts
// the container and then activates the objects. A module finds what is bound in its own scene, then in scenes loaded earlier, then in the
// project's container.
#pragma once
#include "engine/actions/signal.h"
#include "engine/flows/task.h"
#include "engine/objects/scene.h"

#include <map>
#include <string_view>

namespace Engine {

// The loading or unloading of a scene, which takes several frames. A flow can wait for it.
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

    // If loading fails (no such scene, an error in its file or while creating a module), the error is logged, the wait ends and nothing of
    // the scene stays loaded. Loading a scene that is already loaded does nothing. Operations on the same scene run one after the other.
    SceneOperation Load(std::string name);
    SceneOperation Unload(std::string name);
    Scene& Create(std::string name);  // an empty one, loaded at once
    // For the end of the program: cancels what is still loading and removes all scenes at once, the latest first, except for `kept`.
    void Clear(const Scene* kept = nullptr);

    Scene* Find(std::string_view name) const;  // null until it is loaded
    bool IsLoaded(std::string_view name) const { return Find(name) != nullptr; }
    std::vector<Scene*> Loaded() const;  // in loading order

    // The scene that receives new objects without a parent: the one that was set, otherwise the first one loaded.
    Scene& Active();
    void SetActive(Scene& scene) { active_ = scene; }

    Scene& Lasting() { return lasting_; }  // holds the objects that outlive their scene
    void MakeLasting(Object& object) { object.MoveToScene(lasting_); }

    Container& ProjectContainer() { return lasting_.GetContainer(); }
    // The scenes' containers in loading order, including that of a scene being loaded as soon as its installers run.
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
    Signal<Scene&> wasUnloaded;  // its objects are destroyed, except those that were moved elsewhere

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
    std::vector<std::unique_ptr<Scene>> scenes_;             // in the order in which they were added
    std::map<std::string, Task<>, std::less<>> operations_;  // the latest on each scene
    Handle<Scene> active_;
};

}  // namespace Engine

/*
 * Loads and unloads scenes according to who still holds a need for them. Ask hands out shared
 * pointers while known_ keeps weak ones, so a scene becomes unneeded when its last holder lets go.
 * Nothing happens to the scenes until Update runs: it unloads first, frees memory if asked to, and
 * then loads what is missing.
 */
#include "presentation/states/needed_scenes.h"

#include "engine/flows/waits.h"
#include "engine/log/guard.h"
#include "framework/core/core.h"
#include "framework/log/log.h"
#include "framework/neighbours/ui.h"

#include <algorithm>
#include <ranges>

namespace Halvene::States {

using Engine::Scenes;
using Engine::Task;

std::vector<std::shared_ptr<const void>> NeededScenes::Ask(const std::vector<std::string>& scenes)
{
    std::vector<std::shared_ptr<const void>> needs;
    for (auto& name : scenes) {
        auto& known = known_[name];
        auto need = known.lock();
        // The local pointer must take the new need first, since known_ alone would not keep it
        // alive. While someone holds a need, later requests share it.
        if (!need) known = need = std::make_shared<Need>();
        // The latest request decides, and for a repeated name its last position: in A, B, A, scene
        // A gets 2 and loads after B.
        need->place = needs.size();
        needs.push_back(std::move(need));
    }
    return needs;
}

Task<> NeededScenes::Update(std::string active, Memory afterUnloading)
{
    auto& operation = progress_.RegisterOperation();
    bool wereUnloaded = co_await UnloadUnneeded(operation.StartSubprogress(0.4f));
    operation.FinishSubprogress();
    if (wereUnloaded && afterUnloading == Memory::Free) co_await FreeMemory();
    // Counted even if no memory was freed, so that the shares 0.4, 0.2 and 0.4 add up to 1.
    operation.Advance(0.2f);
    bool wereLoaded = co_await LoadMissing(std::move(active), operation.StartSubprogress(0.4f));
    operation.FinishSubprogress();
    if (wereLoaded) WereUpdated.Raise();
    progress_.UnregisterOperation(operation);
}

Task<bool> NeededScenes::UnloadUnneeded(CumulativeProgress& progress)
{
    auto& scenes = Scenes::Current();
    std::vector<std::string> unneeded;  // last loaded first, since a scene's modules may use those of earlier ones
    // Scenes that were never asked for are left alone, and so is the core scene, even if it was.
    for (auto* scene : scenes.Loaded() | std::views::reverse)
        if (auto known = known_.find(scene->Name()); known != known_.end() && known->second.expired() && scene != &Core::Scene())
            unneeded.push_back(scene->Name());
    // If the active scene has to go, the core scene takes over its role one frame before the
    // unloading starts.
    if (std::ranges::find(unneeded, scenes.Active().Name()) != unneeded.end()) {
        scenes.SetActive(Core::Scene());
        co_await Engine::NextFrame{};
    }
    for (auto& name : unneeded) {
        Log::InfoFormat("Unloading scene '{0}'", name);
        co_await Follow(scenes.Unload(name), progress, 1 / static_cast<float>(unneeded.size()));
    }
    co_return !unneeded.empty();
}

Task<bool> NeededScenes::LoadMissing(std::string active, CumulativeProgress& progress)
{
    auto& scenes = Scenes::Current();
    // Gathered before the first wait, so a scene requested while others load is left to the next
    // Update. Sorting by place restores the requested order, which the map, sorted by name, does
    // not keep; equal places are ordered by name.
    std::vector<std::pair<std::size_t, std::string>> missing;
    for (auto& [name, known] : known_)
        if (auto need = known.lock(); need && !scenes.IsLoaded(name)) missing.emplace_back(need->place, name);
    std::ranges::sort(missing);

    // For an active scene that is already loaded. Otherwise the loop activates it right after
    // loading it, before the scenes that follow.
    if (auto* scene = scenes.Find(active)) scenes.SetActive(*scene);
    for (auto& [place, name] : missing) {
        if (name.empty()) {
            Log::Warning("Core is unable to load the scene since its name is empty.");
            continue;
        }
        Log::InfoFormat("Loading scene '{0}' additively.", name);
        co_await Follow(scenes.Load(name), progress, 1 / static_cast<float>(missing.size()));
        if (auto* scene = name == active ? scenes.Find(name) : nullptr) scenes.SetActive(*scene);
    }
    co_return !missing.empty();
}

Task<> NeededScenes::Follow(Engine::SceneOperation operation, CumulativeProgress& progress, float share)
{
    auto& part = progress.StartSubprogress(share);
    // An operation that is already complete skips the loop, but its full share is still counted
    // below.
    while (!operation.IsCompleted()) {
        part.SetProgress(operation.Progress());
        co_await Engine::NextFrame{};
    }
    progress.FinishSubprogress();
}

Task<> FreeMemory()
{
    co_await Engine::NextFrame{};  // objects destroyed in this frame still exist
    if (auto* ui = Core::UI()) Engine::Guarded([&] { ui->CleanUpCanvases(); });
}

}  // namespace Halvene::States

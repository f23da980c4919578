// Keeps track of the scenes that the states need, and loads and unloads scenes accordingly.
#pragma once
#include "engine/actions/signal.h"
#include "engine/flows/task.h"
#include "engine/scenes/scenes.h"
#include "presentation/states/operation_progress.h"

#include <map>
#include <memory>
#include <string>
#include <vector>

namespace Halvene::States {

class NeededScenes : public Engine::TaskOwner {
public:
    explicit NeededScenes(OperationsProgressTracker& progress) : progress_(progress) {}

    // Each scene is needed as long as the pointer returned for it is held.
    std::vector<std::shared_ptr<const void>> Ask(const std::vector<std::string>& scenes);

    // Only affects scenes that were once passed to Ask. The scene named `active` becomes the active one as soon as it is loaded.
    enum class Memory { Keep, Free };
    Engine::Task<> Update(std::string active, Memory afterUnloading = Memory::Keep);
    Engine::Signal<> WereUpdated;  // new ones were loaded

private:
    struct Need {
        std::size_t place;  // in the list of the last request for it: scenes load in this order
    };
    Engine::Task<bool> UnloadUnneeded(CumulativeProgress& progress);  // returns whether there were any
    Engine::Task<bool> LoadMissing(std::string active, CumulativeProgress& progress);
    Engine::Task<> Follow(Engine::SceneOperation operation, CumulativeProgress& progress, float share);

    OperationsProgressTracker& progress_;
    std::map<std::string, std::weak_ptr<Need>, std::less<>> known_;
};

// Frees what only the unloaded scenes needed.
Engine::Task<> FreeMemory();

}  // namespace Halvene::States

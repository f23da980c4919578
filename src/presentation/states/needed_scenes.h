// Knows which scenes the states need, and brings the loaded ones in line with that.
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

    // Each is needed as long as somebody holds its answer.
    std::vector<std::shared_ptr<const void>> Ask(const std::vector<std::string>& scenes);

    // Changes only scenes that were asked for at some time. The one of that name becomes the active scene as soon as it is there.
    enum class Memory { Keep, Free };
    Engine::Task<> Update(std::string active, Memory afterUnloading = Memory::Keep);
    Engine::Signal<> WereUpdated;  // there are new ones

private:
    struct Need {
        std::size_t place;  // in the list of whoever asked last: scenes load in this order
    };
    Engine::Task<bool> UnloadUnneeded(CumulativeProgress& progress);  // whether there were any
    Engine::Task<bool> LoadMissing(std::string active, CumulativeProgress& progress);
    Engine::Task<> Follow(Engine::SceneOperation operation, CumulativeProgress& progress, float share);

    OperationsProgressTracker& progress_;
    std::map<std::string, std::weak_ptr<Need>, std::less<>> known_;
};

// Lets go of what only the scenes that have gone needed.
Engine::Task<> FreeMemory();

}  // namespace Halvene::States

#pragma once
#include "engine/flows/completion.h"
#include "toolkit/view_pools/loading_screen.h"

#include <functional>

namespace Tarnwick::Pellaro::Rewards {

// Queues presentations, so that screens show one at a time. When the game goes to its next state, those that have not completed are
// dropped: their views are gone by then.
class Presentations : public Engine::TaskOwner {
public:
    explicit Presentations(const ILoadingScreen& loading) { loading.OnLoadingShown().Subscribe({this, &Presentations::EndState}); }
    Presentations(const Presentations&) = delete;
    Presentations& operator=(const Presentations&) = delete;
    ~Presentations() { EndTasks(); }

    // Calls `show` when its turn comes, and completes when that does or is dropped. Errors are logged.
    Engine::Task<> Show(std::function<Engine::Task<>()> show);

private:
    Engine::Task<> Begin(std::function<Engine::Task<>()> show);
    void EndState() { std::exchange(stateEnd_, {}).Complete(); }

    Engine::Completion<> stateEnd_;
    Engine::Task<> last_ = Engine::CompletedTask();
};

}  // namespace Tarnwick::Pellaro::Rewards

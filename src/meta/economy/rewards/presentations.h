#pragma once
#include "engine/flows/completion.h"
#include "toolkit/view_pools/loading_screen.h"

#include <functional>

namespace Tarnwick::Pellaro::Rewards {

// Has the screens show one thing after the other. A screen that never answers has its time until the next state of the game begins:
// the views of the last one are gone then.
class Presentations : public Engine::TaskOwner {
public:
    explicit Presentations(const ILoadingScreen& loading) { loading.OnLoadingShown().Subscribe({this, &Presentations::EndState}); }
    Presentations(const Presentations&) = delete;
    Presentations& operator=(const Presentations&) = delete;
    ~Presentations() { EndTasks(); }

    // Calls `show` when it is its turn, and ends with what that has begun. An error there is logged.
    Engine::Task<> Show(std::function<Engine::Task<>()> show);

private:
    Engine::Task<> Begin(std::function<Engine::Task<>()> show);
    void EndState() { std::exchange(stateEnd_, {}).Complete(); }

    Engine::Completion<> stateEnd_;
    Engine::Task<> last_ = Engine::CompletedTask();
};

}  // namespace Tarnwick::Pellaro::Rewards

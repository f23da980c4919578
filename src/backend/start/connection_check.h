#pragma once
#include "backend/backend_model.h"
#include "engine/container/hooks.h"
#include "engine/flows/task.h"

namespace Tarnwick::Backend {

// Regularly checks whether the backend can be reached, once the player is loaded.
class BackendCheckConnectionSystem : public Engine::IInitializable {
public:
    explicit BackendCheckConnectionSystem(BackendModel& model) : model_(model) {}
    void Initialize() override { KeepChecking().Forget(); }

private:
    Engine::Task<> KeepChecking();

    BackendModel& model_;
};

}  // namespace Tarnwick::Backend

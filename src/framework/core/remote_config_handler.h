// Applies changes of the configuration that come from outside.
#pragma once
#include "engine/flows/task.h"

namespace Halvene {

struct IRemoteConfigHandler {
    virtual ~IRemoteConfigHandler() = default;
    virtual bool IsAwaitable() const = 0;
    virtual Engine::Task<> Initialize() = 0;  // completes when the configuration is loaded or cannot be; the services may wait for it
    virtual Engine::Task<> Deinitialize() = 0;
};

}  // namespace Halvene

// Brings changes of the configuration from outside.
#pragma once
#include "engine/flows/task.h"

namespace Halvene {

struct IRemoteConfigHandler {
    virtual ~IRemoteConfigHandler() = default;
    virtual bool IsAwaitable() const = 0;
    virtual Engine::Task<> Initialize() = 0;  // ends when the configuration is there, or cannot be had: the services may wait for it
    virtual Engine::Task<> Deinitialize() = 0;
};

}  // namespace Halvene

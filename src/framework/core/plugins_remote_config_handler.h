#pragma once
#include "engine/flows/completion.h"
#include "framework/core/remote_config_handler.h"

namespace Halvene::Initialization {

// Patches the configuration from the publisher's remote settings once all services run.
class PluginsRemoteConfigHandler final : public IRemoteConfigHandler {
public:
    bool IsAwaitable() const override { return false; }
    Engine::Task<> Initialize() override;
    Engine::Task<> Deinitialize() override;

private:
    void ApplyRemotePatch();
    std::string coreDiffKey_;
};

}  // namespace Halvene::Initialization

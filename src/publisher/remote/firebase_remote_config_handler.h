#pragma once
#include "framework/core/remote_config_handler.h"
#include "publisher/remote/firebase_remote_config.h"

namespace Halvene::Firebase {

// Fetches the remote values at each start and patches the configuration with one of them. Services can wait for that.
class FirebaseRemoteConfigHandler final : public IRemoteConfigHandler, public Engine::TaskOwner {
public:
    ~FirebaseRemoteConfigHandler() override { EndTasks(); }
    bool IsAwaitable() const override { return true; }
    Engine::Task<> Initialize() override;
    Engine::Task<> Deinitialize() override;

private:
    void GetRemoteConfigLater() { GetRemoteConfig().Forget(); }
    Engine::Task<> GetRemoteConfig();

    std::string coreDiffKey_;
    std::shared_ptr<FirebaseRemoteConfig> remoteConfig_ = FirebaseRemoteConfig::Shared();
};

}  // namespace Halvene::Firebase

/*
 * Exposes the shared remote values, their fetch and their events as a core service. It holds the
 * same object as the handler that patches the configuration, so values fetched by either are
 * visible to both.
 */
#pragma once
#include "framework/core/service_class.h"
#include "publisher/remote/firebase_remote_config.h"

namespace Halvene::Firebase {

// Gives everybody access to the remote values.
class FirebaseRemoteConfigService final : public CoreService {
public:
    using RequiredServices = ServiceTypes<>;

    const RemoteValues& RemoteConfig() const { return config_->Values(); }
    // Judged by the content: after a successful fetch of an empty object, this is still false.
    bool IsRemoteConfigLoaded() const { return !RemoteConfig().empty(); }
    Engine::Task<bool> FetchRemoteConfig() { return config_->FetchRemoteConfig(); }
    Event<const RemoteValues&>& RemoteConfigLoadingSucceeded() { return config_->LoadingSucceeded; }
    Event<>& RemoteConfigLoadingFailed() { return config_->LoadingFailed; }

protected:
    void OnInitialize() override {}

private:
    std::shared_ptr<FirebaseRemoteConfig> config_ = FirebaseRemoteConfig::Shared();
};

}  // namespace Halvene::Firebase

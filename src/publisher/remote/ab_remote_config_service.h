#pragma once
#include "engine/container/hooks.h"
#include "engine/flows/task.h"
#include "publisher/remote/remote_config_model.h"

#include <string>

namespace Tarnwick::Pellaro::RemoteConfig {

// The switches' values by name, as the analytics' tests determine them.
struct AbTests {
    bool isSuccess = true;
    std::string message;  // why it failed
    std::map<std::string, bool> switches;
};

// Switches that differ between the players of a test. The game waits some seconds for them; they still apply if they arrive later.
class AbRemoteConfigService : public Engine::IInitializable {
public:
    explicit AbRemoteConfigService(RemoteConfigModel& model) : model_(model) {}
    void Initialize() override { GiveUpInTime().Forget(); }
    void Apply(const AbTests& tests);
    bool GetBoolValue(RemoteConfigKeys key, bool defaultValue) const;

private:
    Engine::Task<> GiveUpInTime();
    RemoteConfigModel& model_;
};

}  // namespace Tarnwick::Pellaro::RemoteConfig

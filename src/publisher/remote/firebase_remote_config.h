// Texts by key that the publisher can change without a new version of the game. Without an address, they come from the configuration. All
// users share one object, which lives as long as one of them keeps it.
#pragma once
#include "engine/flows/completion.h"
#include "framework/configuration/config_node.h"

#include <map>
#include <optional>

namespace Halvene::Firebase {

using RemoteValues = std::map<std::string, std::string>;

struct FirebaseRemoteConfigConfigNode final : Config::ConfigNode {
    static constexpr std::string_view ConfigKey = "core_firebaseRemoteConfig";
    std::string_view Key() const override { return ConfigKey; }

    std::string coreDiffKey = "CORE_CONFIG_DIFF";  // the key of a patch for the configuration
    std::string address;                           // returns a JSON object
    RemoteValues values;                           // used without an address
    FIELDS(FirebaseRemoteConfigConfigNode, coreDiffKey, address, values)
};

class FirebaseRemoteConfig : public Engine::TaskOwner {
public:
    static std::shared_ptr<FirebaseRemoteConfig> Shared();
    ~FirebaseRemoteConfig() { EndTasks(); }

    // Returns whether the values were loaded, always within seconds; after a failure, the previous ones stay. The server's answer is used
    // for an hour, even across runs.
    Engine::Task<bool> FetchRemoteConfig();
    const RemoteValues& Values() const { return values_; }

    Event<const RemoteValues&> LoadingSucceeded;
    Event<> LoadingFailed;

private:
    Engine::Task<> Fetch(Engine::Completion<bool> answer);
    static Engine::Task<std::optional<RemoteValues>> Load();

    RemoteValues values_;
    std::optional<Engine::Completion<bool>> pending_;
};

}  // namespace Halvene::Firebase

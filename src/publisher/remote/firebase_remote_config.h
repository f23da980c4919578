// What the publisher sets from outside, without a new version of the game: texts by key. Without an address they are those of the
// configuration. One object serves all who ask for it, as long as one of them keeps it.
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

    std::string coreDiffKey = "CORE_CONFIG_DIFF";  // under which a patch of the configuration comes
    std::string address;                           // that answers with a JSON object
    RemoteValues values;                           // without an address
    FIELDS(FirebaseRemoteConfigConfigNode, coreDiffKey, address, values)
};

class FirebaseRemoteConfig : public Engine::TaskOwner {
public:
    static std::shared_ptr<FirebaseRemoteConfig> Shared();
    ~FirebaseRemoteConfig() { EndTasks(); }

    // Whether they were loaded; a failure leaves those of before. The server is asked once an hour at most, also over several runs, and
    // always answered for within seconds.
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

// The configuration node "states": the game's states with their scenes, and the initial one.
#pragma once
#include "framework/configuration/config_node.h"

#include <optional>

namespace Halvene::States {

struct PreloadedSubstateInfo {
    std::string key;
    FIELDS(PreloadedSubstateInfo, key)
};

struct StateData {
    std::string type;  // full name of its class
    std::string identifier;
    std::vector<std::string> scenes;                     // in loading order
    std::vector<PreloadedSubstateInfo> substatesConfig;  // loaded with it and kept while it is the main state
    bool showLoadingWindow = true;                       // while the game switches to it
    bool automaticallyHideLoadingWindow = true;          // otherwise the state itself does
    std::int32_t activeSceneIndex = 0;                   // the scene that receives new objects; negative: no change
    bool releaseScenesBeforeLoadingNewState = false;     // when it is left; even those that the next state needs too
    bool clearMemoryImmediately = false;                 // after releasing them that way
    bool reuseInstanceObject = false;                    // the same object is used again next time
    FIELDS(StateData, type, identifier, scenes, substatesConfig, showLoadingWindow, automaticallyHideLoadingWindow, activeSceneIndex,
           releaseScenesBeforeLoadingNewState, clearMemoryImmediately, reuseInstanceObject)
};

struct SubStateData {
    std::string type;
    std::string key;
    std::vector<std::string> scenes;
    bool showLoadingWindow = false;          // while it is entered
    bool preloadOnApplicationStart = false;  // and kept until the end
    FIELDS(SubStateData, type, key, scenes, showLoadingWindow, preloadOnApplicationStart)
};

struct StatesConfigNode final : Config::ConfigNode {
    static constexpr std::string_view ConfigKey = "states";
    std::string_view Key() const override { return ConfigKey; }
    bool SupportsCache() const override { return false; }
    void OnDeserialization() override { isDefaultConfig_ = false; }
    bool IsDefaultConfig() const { return isDefaultConfig_; }  // nothing was configured

    std::string initialState;  // empty: the game stays idle
    bool showLoadingWindowOnShutdown = false;
    std::vector<StateData> states;
    std::vector<SubStateData> subStates;
    FIELDS(StatesConfigNode, initialState, showLoadingWindowOnShutdown, states, subStates)

private:
    bool isDefaultConfig_ = true;
};

// Looks up records. It returns copies, since a patch can change the node at any time.
class ConfigReader {
public:
    ConfigReader();
    const StatesConfigNode& ConfigNode() const { return *node_; }

    // If there is no such record, they log an error and return an empty value.
    std::optional<StateData> GetStateData(const std::string& identifier) const;
    std::optional<SubStateData> GetSubstateData(const std::string& key) const;
    std::string GetStateKeyForType(const std::type_info& type) const;
    std::string GetSubstateKeyForType(const std::type_info& type) const;
    bool IsSubstate(const std::string& key) const;

private:
    std::shared_ptr<StatesConfigNode> node_;
};

}  // namespace Halvene::States

/*
 * Finds the records of states and substates in the configuration node, by key or by class name.
 * The lookups share one linear search, which copies the first match and logs an error if there is
 * none. The node is fetched once, when the reader is constructed.
 */
#include "presentation/states/states_config.h"

#include "framework/core/core.h"
#include "framework/log/log.h"
#include "presentation/states/built_in_states.h"

#include <algorithm>

namespace Halvene::States {

namespace {
// The member pointer selects the field to compare, so one search serves keys and class names of
// both kinds of record. If two records match, the first one wins.
template <class Record>
std::optional<Record> Find(const std::vector<Record>& records, std::string Record::* name, const std::string& wanted, const char* complaint)
{
    auto found = std::ranges::find(records, wanted, name);
    if (found != records.end()) return *found;
    Log::ErrorFormat("{0} ('{1}')", complaint, wanted);
    return std::nullopt;
}
}  // namespace

ConfigReader::ConfigReader() : node_(Core::Config().GetDeserializedPropertyTree<StatesConfigNode>(StatesConfigNode::ConfigKey)) {}

std::optional<StateData> ConfigReader::GetStateData(const std::string& identifier) const
{
    // Built-in states have no record. They get default settings, so that switching away from them
    // works without an error in the log.
    if (std::ranges::find(CoreInternalStateKeys, identifier) != std::end(CoreInternalStateKeys)) return StateData();
    return Find(node_->states, &StateData::identifier, identifier, "Can't find state with key in StateConfig");
}

std::optional<SubStateData> ConfigReader::GetSubstateData(const std::string& key) const
{
    return Find(node_->subStates, &SubStateData::key, key, "Can't find substate with key in StateConfig");
}

std::string ConfigReader::GetStateKeyForType(const std::type_info& type) const
{
    auto state = Find(node_->states, &StateData::type, Engine::FullName(type), "Can't find state key corresponding type");
    return state ? state->identifier : "";
}

std::string ConfigReader::GetSubstateKeyForType(const std::type_info& type) const
{
    auto substate = Find(node_->subStates, &SubStateData::type, Engine::FullName(type), "Can't find state key corresponding type");
    return substate ? substate->key : "";
}

bool ConfigReader::IsSubstate(const std::string& key) const
{
    // Does not use Find, since a miss is an ordinary answer here: EnterState then treats the key
    // as that of a main state.
    return std::ranges::find(node_->subStates, key, &SubStateData::key) != node_->subStates.end();
}

}  // namespace Halvene::States

/*
 * Sets up the default data configuration and looks up containers and properties in it. A new node
 * has one container for general use, "Local", and one internal container, both with the same
 * provider class but different formatters. Lookups by key go through one joined list, so its order
 * decides which container wins if two share a key. The pointers handed out lead into the node's
 * own members and are valid only as long as those lists are not changed.
 */
#include "data/configuration/data_config_node.h"

#include "engine/description/classes.h"
#include "framework/utilities/simple_guid.h"

#include <algorithm>

namespace Halvene::Data::Configuration {

namespace {
constexpr auto preferences = "Halvene.Data.PreferencesDataProvider";
}

const PropertyDefinition* DataContainerConfiguration::FindProperty(std::string_view propertyKey) const
{
    // Used for the container's own definitions first and then for each generated group, so an own
    // definition hides a generated one with the same key.
    auto find = [&](const std::vector<PropertyDefinition>& definitions) -> const PropertyDefinition* {
        auto found = std::ranges::find(definitions, propertyKey, &PropertyDefinition::key);
        return found == definitions.end() ? nullptr : &*found;
    };
    if (auto* found = find(propertiesDefinitions)) return found;
    for (auto& generated : generatedPropertiesDefinitions)
        if (auto* found = find(generated.propertiesDefinitions)) return found;
    return nullptr;
}

DataConfigNode::DataConfigNode()
{
    auto& local = dataContainers.emplace_back();
    // The chain gives the container and both default keys the same text, so looking up either
    // default finds this container.
    local.key = defaultDataContainerKey = defaultLocalDataContainerKey = "Local";
    local.uniqueDataIdentifier = Utility::SimpleGuid::FirstGuid(1);
    local.dataContainerDefinitionHistory = {{preferences, "Halvene.Data.StringContainerToDictionaryProviderFormatter"}};

    auto& internal = internalDataContainer.emplace();
    internal.key = "Internal";
    internal.uniqueDataIdentifier = "-1";
    internal.savingMode = SavingMode::ManualOnly;
    internal.serializeOnThread = false;
    // The last value turns profile support off, so all profiles share the internal values.
    internal.dataContainerDefinitionHistory = {
        {preferences, "Halvene.Data.DictionaryContainerFormatter", SerializationFormat::Json, false}};
}

// Replaces former class names of providers with the current ones.
bool DataConfigNode::UpgradeVersion()
{
    bool hasChanged = false;
    if (version >= CurrentVersion) return hasChanged;
    for (auto& container : dataContainers)
        for (auto& definition : container.dataContainerDefinitionHistory)
            if (auto* known = Engine::Classes::Known().Find(definition.providerTypeName);
                known && known->name != definition.providerTypeName) {
                // Reached only if the class was found under a name other than its current one.
                // Unknown names stay as they are.
                definition.providerTypeName = known->name;
                hasChanged = true;
            }
    return hasChanged;
}

std::vector<const DataContainerConfiguration*> DataConfigNode::GetAllDataContainers() const
{
    std::vector<const DataContainerConfiguration*> all;
    if (internalDataContainer) all.push_back(&*internalDataContainer);
    for (auto* list : {&dataContainers, &generatedDataContainers})
        for (auto& container : *list) all.push_back(&container);
    return all;
}

const DataContainerConfiguration* DataConfigNode::FindContainer(std::string_view key) const
{
    auto all = GetAllDataContainers();
    auto found = std::ranges::find(all, key, [](auto* container) { return std::string_view(container->key); });
    return found == all.end() ? nullptr : *found;
}

}  // namespace Halvene::Data::Configuration

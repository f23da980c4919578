// The configuration node "data": the containers, where and when each of them is saved, and the profiles.
#pragma once
#include "framework/configuration/config_node.h"

#include <optional>

namespace Halvene::Data {

enum class SavingMode : std::int32_t {
    Minimal = 0,    // when the application pauses or quits
    Aggresive = 1,  // also each property when it is created or changed
    ManualOnly = 2  // only on request
};
ENUMERATORS(SavingMode, Minimal, Aggresive, ManualOnly)

enum class SerializationFormat : std::int32_t { Binary = 0, Json = 1 };
ENUMERATORS(SerializationFormat, Binary, Json)

}  // namespace Halvene::Data

namespace Halvene::Data::Configuration {

struct PropertyDefinition {
    std::string key;
    std::vector<std::string> converters;  // class names, the oldest first; their number is the version of the property's format
    FIELDS(PropertyDefinition, key, converters)
};

struct GeneratedPropertiesDefinition {
    std::vector<PropertyDefinition> propertiesDefinitions;
    FIELDS(GeneratedPropertiesDefinition, propertiesDefinitions)
};

// A choice of store, given by class names.
struct DataContainerDefinition {
    std::string providerTypeName;
    std::string formatterTypeName;
    SerializationFormat serializationFormat = SerializationFormat::Binary;
    bool enableProfileSupport = true;  // each profile has its own values
    FIELDS(DataContainerDefinition, providerTypeName, formatterTypeName, serializationFormat, enableProfileSupport)
};

struct DataContainerConfiguration {
    std::string key;
    bool initializeAutomatically = true;
    std::string uniqueDataIdentifier;  // names the container's entries in the store
    SavingMode savingMode = SavingMode::Minimal;
    bool enableSaveBatching = false;
    float saveBatchingDuration = 0.0333f;  // seconds
    bool serializeOnThread = true;
    bool initializeConflictingContainers = false;  // before a conflict is offered
    std::vector<PropertyDefinition> propertiesDefinitions;
    std::vector<GeneratedPropertiesDefinition> generatedPropertiesDefinitions;
    std::vector<DataContainerDefinition> dataContainerDefinitionHistory;  // the last one is in use; data is moved there from the others

    const PropertyDefinition* FindProperty(std::string_view propertyKey) const;
    FIELDS(DataContainerConfiguration, key, initializeAutomatically, uniqueDataIdentifier, savingMode, enableSaveBatching,
           saveBatchingDuration, serializeOnThread, initializeConflictingContainers, propertiesDefinitions, generatedPropertiesDefinitions,
           dataContainerDefinitionHistory)
};

struct FormerTypeNameDefinition {
    std::string typeName;
    std::string formerTypeName;
    FIELDS(FormerTypeNameDefinition, typeName, formerTypeName)
};

struct ProfileDefinition {
    std::string key;
    std::string uniqueIdentifier;  // under which the profile's values are stored
    FIELDS(ProfileDefinition, key, uniqueIdentifier)
};

class DataConfigNode final : public Config::ConfigNode, public Config::IVersionedConfigNode {
public:
    static constexpr std::int32_t CurrentVersion = 1;
    static constexpr std::string_view ConfigKey = "data";
    DataConfigNode();
    std::string_view Key() const override { return ConfigKey; }
    bool UpgradeVersion() override;

    std::vector<const DataContainerConfiguration*> GetAllDataContainers() const;  // the internal one first
    const DataContainerConfiguration* FindContainer(std::string_view key) const;

    bool allowClear = true;
    std::string defaultDataContainerKey;
    std::string defaultLocalDataContainerKey;  // for the settings of this device
    std::string defaultCloudDataContainerKey;
    std::vector<DataContainerConfiguration> dataContainers;
    std::vector<DataContainerConfiguration> generatedDataContainers;
    std::optional<DataContainerConfiguration> internalDataContainer;  // the data service's own
    bool reinitializeCoreOnProfileSwitch = true;
    std::vector<ProfileDefinition> profiles;
    bool saveAllDataOnDeinitialization = false;
    std::vector<FormerTypeNameDefinition> formerTypeNameDefinitions;
    std::string saveRequestBatcherTypeName = "TaskSaveRequestBatcher";

private:
    std::int32_t version = CurrentVersion;

public:
    FIELDS(DataConfigNode, version, allowClear, defaultDataContainerKey, defaultLocalDataContainerKey, defaultCloudDataContainerKey,
           dataContainers, generatedDataContainers, internalDataContainer, reinitializeCoreOnProfileSwitch, profiles,
           saveAllDataOnDeinitialization, formerTypeNameDefinitions, saveRequestBatcherTypeName)
};

}  // namespace Halvene::Data::Configuration

/*
 * Builds containers from class names in the configuration and holds what both kinds of container
 * share. The first Create makes a provider, gives it its formatter and identifiers, and passes it
 * to the second, which picks the container class by the kind of formatter.
 */
#include "data/containers/data_container.h"

#include "engine/description/classes.h"
#include "framework/log/log.h"

namespace Halvene::Data {

std::shared_ptr<DataContainer> DataContainer::Create(const std::string& dataIdentifier, const std::string& profileIdentifier,
                                                     const Configuration::DataContainerDefinition& definition)
{
    auto& classes = Engine::Classes::Known();
    auto provider = classes.Create<IDataProvider>(definition.providerTypeName);
    if (!provider) {
        Log::ErrorFormat("Could not load provider type '{0}'. Check configuration of Data Containers in Data Config to fix the issue.",
                         definition.providerTypeName);
        return nullptr;
    }
    provider->Formatter = classes.Create<DictionaryProviderFormatter>(definition.formatterTypeName);
    provider->DataIdentifier = dataIdentifier;
    // Without profile support each profile gets the same identifier here, and so the same stored
    // values.
    provider->ProfileIdentifier = definition.enableProfileSupport ? profileIdentifier : "";
    provider->Format = definition.serializationFormat;
    if (!provider->Formatter) {
        Log::ErrorFormat(
            "Invalid formatter type '{0}'. Check Data Config's Data Storing Config and Storing Config History of each provider.",
            definition.formatterTypeName);
        return nullptr;
    }
    return Create(std::move(provider));
}

std::shared_ptr<DataContainer> DataContainer::Create(std::shared_ptr<IDataProvider> provider)
{
    // The formatter decides: one that works on a single text needs the container that keeps all
    // properties together. The reference to it stays valid after the move, since the provider
    // still holds the formatter.
    if (auto* formatter = dynamic_cast<IStringContainerFormatter*>(provider->Formatter.get()))
        return std::make_shared<StringSerializedDataContainer>(std::move(provider), *formatter);
    return std::make_shared<DictionaryDataContainer>(std::move(provider));
}

std::optional<StoredValue> DataContainer::Find(const std::string& key)
{
    // Loads all values to return one, so reading many properties this way repeats the load. The
    // result is local, which is why the value can be moved out.
    auto loaded = LoadAll();
    auto found = loaded.values.find(key);
    if (found != loaded.values.end()) return std::move(found->second);
    Log::ErrorFormat("Property not found: {0}", key);
    return std::nullopt;
}

SaveError DataContainer::ErrorOf(bool isSaved)
{
    if (isSaved) return std::nullopt;
    return "Save failed becase of provider error.";
}

}  // namespace Halvene::Data

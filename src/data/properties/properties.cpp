/*
 * Holds the record of each property by key and decides which container it belongs to. The
 * configuration takes precedence over the container named in a request. Load receives the values
 * of one container, converts them to the current version and puts them into records, creating
 * those that are missing. When a property is found in one container but belongs to another,
 * AddMove notes the source in MovedProperties. Values that a record cannot read are kept in extra
 * records beside it.
 */
#include "data/properties/properties.h"

#include "data/properties/property_converter.h"
#include "engine/description/classes.h"
#include "framework/log/log.h"

#include <algorithm>

namespace Halvene::Data {

PropertyData* Properties::Find(const std::string& key) const
{
    auto found = records_.find(key);
    return found == records_.end() ? nullptr : found->second.get();
}

// Returns a list of its own, so callers may change records_ while going through it.
std::vector<PropertyData*> Properties::OfContainer(const std::string& containerKey) const
{
    std::vector<PropertyData*> found;
    for (auto& [key, record] : records_)
        if (record->CurrentDataContainerKey() == containerKey) found.push_back(record.get());
    return found;
}

// The first container that defines the property wins. Both pointers are null if there is no
// configuration or no definition.
Properties::Definition Properties::FindDefinition(const std::string& key) const
{
    if (node_)
        for (auto* container : node_->GetAllDataContainers())
            if (auto* property = container->FindProperty(key)) return {container, property};
    return {};
}

PropertyData& Properties::Create(const std::string& key, const std::string& containerKey)
{
    // Assigning destroys a record already stored under the key, and moves that point to it would
    // dangle. Fetch and FetchTemporary therefore look the key up first.
    auto& record = *(records_[key] = std::make_unique<PropertyData>(key, PropertyUpdated));
    record.RequestDataContainerKey = record.LoadingDataContainerKey = containerKey;
    return record;
}

// containerKey is also an output: for a new property it receives the container actually chosen,
// which is empty if none is valid. For a known property it is left as it was.
PropertyData& Properties::Fetch(const std::string& key, std::string& containerKey)
{
    if (auto* known = Find(key)) return *known;
    containerKey = ChooseContainer(key, containerKey);
    Log::InfoFormat("Create Property data '{0}', Data Container '{1}'", key, containerKey);
    return Create(key, containerKey);
}

PropertyData& Properties::FetchTemporary(const std::string& key)
{
    auto* known = Find(key);
    // The empty container key marks a new record as belonging to no container. A known record is
    // returned as it is, even if it has one.
    return known ? *known : Create(key, {});
}

std::string Properties::ChooseContainer(const std::string& key, const std::string& requested) const
{
    if (auto* configured = FindDefinition(key).container) {
        if (!requested.empty() && requested != configured->key)
            Log::WarningFormat("Trying to get property '{0}' from container '{1}', but it is configured in Data Config with container "
                               "'{2}'. Container '{2}' will be used for this property.",
                               key, requested, configured->key);
        return configured->key;
    }
    if (node_ && node_->FindContainer(requested)) return requested;
    Log::ErrorFormat("Attempting to GetProperty '{0}' from data container '{1}', but '{1}' is not valid data container. Property will not "
                     "be saved.",
                     key, requested);
    return {};
}

void Properties::CheckRequest(PropertyData& record, const std::string& containerKey)
{
    // The first request settles the container; a later one for another container is only logged.
    if (!record.RequestDataContainerKey.empty()) {
        if (record.RequestDataContainerKey != containerKey)
            Log::ErrorFormat("You are trying to access property '{0}' from two different data containers: '{1}' and '{2}'. This is not "
                             "supported. Call either GetProperty or GetTemporaryProperty for one property key.",
                             record.Key, record.RequestDataContainerKey, containerKey);
        return;
    }
    record.RequestDataContainerKey = containerKey;
    // A property loaded from 'a' and first requested in 'b' gets 'b' as its request and a move
    // with source 'a'. If it was not loaded, or loaded from the same container, there is nothing
    // to move.
    if (record.LoadingDataContainerKey.empty() || record.LoadingDataContainerKey == containerKey) return;
    Log::InfoFormat("Changing container for property '{0}' from '{1}' to '{2}' based on request change.", record.Key,
                    record.LoadingDataContainerKey, containerKey);
    AddMove(record, record.LoadingDataContainerKey);
}

void Properties::ReportOtherClass(const PropertyData& record)
{
    // The record must already have a property, since it is dereferenced here.
    auto& property = *record.Property();
    Log::ErrorFormat("Property with Key '{0}' was already created with different type '{1}'.", record.Key,
                     Engine::FullName(typeid(property)));
}

bool Properties::RemoveProperty(const std::string& key)
{
    if (isLoading_) {
        Log::WarningFormat("Deleting property '{0}' is not possible while properties are being set up.", key);
        return false;
    }
    // Extracting keeps the record alive until the method returns: handlers of PropertyRemoved can
    // still read it, but no longer find it by key.
    auto removed = records_.extract(key);
    if (!removed) return false;
    // Moves hold plain pointers to records, so they must go before the record does.
    std::erase_if(MovedProperties, [&](const Move& move) { return move.record == removed.mapped().get(); });
    PropertyRemoved.Raise(*removed.mapped());
    return true;
}

void Properties::Load(const std::string& containerKey, StoredValues values, const std::string& owner)
{
    isLoading_ = true;
    auto [known, isNew] = owners_.try_emplace(containerKey, owner);
    // The first load of a container does not count as a change of owner. After a real change,
    // records without a new value are reset so that the previous owner's values do not remain. If
    // the owner goes from A to B and only x is stored, y is reset and x is overwritten below. With
    // the same owner, y keeps its value.
    if (!isNew && std::exchange(known->second, owner) != owner)
        for (auto* record : OfContainer(containerKey))
            if (!values.contains(record->Key)) record->Reset();
    for (auto& [key, value] : values) LoadProperty(key, containerKey, std::move(value));
    isLoading_ = false;
}

void Properties::LoadProperty(const std::string& key, const std::string& containerKey, StoredValue value)
{
    auto* record = Find(key);
    auto* configured = FindDefinition(key).container;
    // The value lies in a container other than the configured one. If 'old' loads before 'new',
    // the value is used for now but IsLoaded stays false, so a value from 'new' replaces it
    // without noting another move. If 'new' has loaded first, its value is kept and the one from
    // 'old' is ignored. In both cases the move from 'old' is noted.
    bool isElsewhere = configured && configured->key != containerKey;
    if (!record) {
        record = records_.emplace(key, std::make_unique<PropertyData>(key, PropertyUpdated)).first->second.get();
        record->LoadingDataContainerKey = containerKey;
    }
    if (isElsewhere) {
        Log::InfoFormat("Changing dataContainerKey for Property '{0}' from '{1}' to '{2}' based on change in config.", key, containerKey,
                        configured->key);
        AddMove(*record, containerKey);
        bool hasOwnValue = record->IsLoaded && record->LoadingDataContainerKey == configured->key;
        record->RequestDataContainerKey = configured->key;
        if (hasOwnValue) return;
    }
    if (record->IsLoaded && !isElsewhere && record->LoadingDataContainerKey != containerKey)
        AddMove(*record, record->LoadingDataContainerKey);  // both containers have it: the program ended during the move
    record->LoadingDataContainerKey = isElsewhere ? configured->key : containerKey;
    record->IsLoaded = !isElsewhere;
    // Must precede Load, so that the record reads the value in its current version.
    Convert(key, containerKey, value);
    if (auto unreadable = record->Load(std::move(value))) SetAside(*record, std::move(*unreadable));
}

// If one step fails, the value stays unchanged.
void Properties::Convert(const std::string& key, const std::string& containerKey, StoredValue& value) const
try {
    auto* definition = FindDefinition(key).property;
    if (!definition) return;
    // Works on a copy, so a missing converter or an exception at a later step discards the earlier
    // steps too.
    auto converted = value;
    // The converter at index n raises version n to n + 1. A value of version 1 with three
    // converters passes through those at 1 and 2 and ends at version 3. A version at or beyond the
    // number of converters is left alone.
    while (converted.version < definition->converters.size()) {
        auto& name = definition->converters[converted.version];
        auto converter = Engine::Classes::Known().Create<ISmartPropertyConverter>(name);
        if (!converter) {
            Log::ErrorFormat("Unable to create converter '{0}'. Data of property '{1}' will not be updated", name, key);
            return;
        }
        auto version = converted.version + 1;
        converted = converter->ConvertSmartProperty(converted);
        // Set here and not left to the converter, so each round advances by exactly one and the
        // loop ends.
        converted.version = version;
    }
    value = std::move(converted);
} catch (const std::exception& error) {
    Log::ErrorFormat("Property '{0}' of container '{1}' cannot be converted and stays as it is: {2}", key, containerKey, error.what());
}

namespace {
constexpr auto unreadableEnding = ".unreadable";
}

void Properties::SetAside(const PropertyData& record, StoredValue unreadable)
{
    auto earlier = SetAsideFrom(record);
    // The same unreadable value may arrive at every load, so it is compared in its own format and
    // not stored twice.
    for (auto* aside : earlier)
        if (aside->Store(unreadable.format).value == unreadable.value) return;
    // The first one for 'gold' is 'gold.unreadable', the next 'gold.unreadable2', then
    // 'gold.unreadable3'. The new record gets the container of the original and is saved with it.
    auto key = record.Key + unreadableEnding + (earlier.empty() ? "" : std::to_string(earlier.size() + 1));
    Create(key, record.CurrentDataContainerKey()).Load(std::move(unreadable));
}

std::vector<PropertyData*> Properties::SetAsideFrom(const PropertyData& record) const
{
    std::vector<PropertyData*> found;
    const auto beginning = record.Key + unreadableEnding;
    // records_ is ordered by key, so all keys with this beginning are adjacent and the search can
    // stop at the first one without it.
    for (auto aside = records_.lower_bound(beginning); aside != records_.end() && aside->first.starts_with(beginning); ++aside)
        found.push_back(aside->second.get());
    return found;
}

void Properties::AddMove(PropertyData& record, const std::string& source)
{
    Move move{&record, source};
    // Loading can find the same move repeatedly; it is listed once. One record can still have
    // several moves with different sources.
    if (std::ranges::find(MovedProperties, move) == MovedProperties.end()) MovedProperties.push_back(move);
}

void Properties::MoveProperties(const std::string& source, const std::string& destination)
{
    for (auto* record : OfContainer(source)) {
        // Only the request changes here; the values stay in the records, and the move keeps the
        // source for later.
        record->RequestDataContainerKey = destination;
        AddMove(*record, source);
    }
}

bool Properties::WasPropertyMovedToOrFromContainer(const std::string& containerKey) const
{
    return std::ranges::any_of(MovedProperties, [&](const Move& move) {
        // The source is where the property came from, and the record's current container is where
        // it goes.
        return move.source == containerKey || move.record->CurrentDataContainerKey() == containerKey;
    });
}

}  // namespace Halvene::Data

// All properties of the running program, by key. They outlive restarts of the framework, so pointers to them can be kept.
#pragma once
#include "data/properties/property_data.h"

#include <algorithm>

namespace Halvene::Data {

class Properties {
public:
    void Initialize(std::shared_ptr<Configuration::DataConfigNode> node) { node_ = std::move(node); }

    // Creates the property at the first request and returns the same one later. Null, with a logged error, if the key belongs to a value of
    // another class.
    template <class T> std::shared_ptr<SmartProperty<T>> GetProperty(const std::string& key, T defaultValue, std::string containerKey)
    {
        auto& record = Fetch(key, containerKey);
        if (!record.Property()) Make(record, std::move(defaultValue));
        CheckRequest(record, containerKey);
        return As<T>(record);
    }
    // The property belongs to no container, and is therefore not saved, until it is requested with one.
    template <class T> std::shared_ptr<SmartProperty<T>> GetTemporaryProperty(const std::string& key, T defaultValue)
    {
        auto& record = FetchTemporary(key);
        if (!record.Property()) Make(record, std::move(defaultValue));
        return As<T>(record);
    }

    PropertyData* Find(const std::string& key) const;
    std::vector<PropertyData*> OfContainer(const std::string& containerKey) const;
    bool RemoveProperty(const std::string& key);  // false if there is none; the stored value remains

    // Takes the values that a container has loaded, and the player or profile that owns them. If the owner has changed, the container's
    // other properties are reset to their defaults.
    void Load(const std::string& containerKey, StoredValues values, const std::string& owner);

    // Keeps an unreadable value as another property, KEY.unreadable, since the next save overwrites the property's own value.
    void SetAside(const PropertyData& record, StoredValue unreadable);
    std::vector<PropertyData*> SetAsideFrom(const PropertyData& record) const;

    // Properties that now belong to a different container than the one that has stored them.
    struct Move {
        PropertyData* record;
        std::string source;
        bool operator==(const Move&) const = default;
    };
    std::vector<Move> MovedProperties;
    void MoveProperties(const std::string& source, const std::string& destination);
    bool IsMoving(const PropertyData& record) const
    {
        return std::ranges::find(MovedProperties, &record, &Move::record) != MovedProperties.end();
    }
    bool WasPropertyMovedToOrFromContainer(const std::string& containerKey) const;

    Event<PropertyData&> PropertyCreated;
    Event<PropertyData&> PropertyRemoved;
    Event<PropertyData&> PropertyUpdated;  // its value has changed

private:
    PropertyData& Fetch(const std::string& key, std::string& containerKey);
    PropertyData& FetchTemporary(const std::string& key);
    PropertyData& Create(const std::string& key, const std::string& containerKey);
    std::string ChooseContainer(const std::string& key, const std::string& requested) const;
    void CheckRequest(PropertyData& record, const std::string& containerKey);
    void LoadProperty(const std::string& key, const std::string& containerKey, StoredValue value);
    void Convert(const std::string& key, const std::string& containerKey, StoredValue& value) const;
    void AddMove(PropertyData& record, const std::string& source);

    struct Definition {
        const Configuration::DataContainerConfiguration* container = nullptr;  // null: the configuration does not name the property
        const Configuration::PropertyDefinition* property = nullptr;
        std::uint32_t Version() const { return property ? static_cast<std::uint32_t>(property->converters.size()) : 0; }
    };
    Definition FindDefinition(const std::string& key) const;

    template <class T> void Make(PropertyData& record, T defaultValue)
    {
        if (auto unreadable = record.Make(std::move(defaultValue), FindDefinition(record.Key).Version()))
            SetAside(record, std::move(*unreadable));
        if (!record.IsLoaded) PropertyCreated.Raise(record);
    }
    template <class T> std::shared_ptr<SmartProperty<T>> As(const PropertyData& record) const
    {
        auto property = std::dynamic_pointer_cast<SmartProperty<T>>(record.Property());
        if (!property) ReportOtherClass(record);
        return property;
    }
    static void ReportOtherClass(const PropertyData& record);

    std::shared_ptr<Configuration::DataConfigNode> node_;
    std::map<std::string, std::unique_ptr<PropertyData>> records_;
    std::map<std::string, std::string> owners_;  // by container
    bool isLoading_ = false;
};

}  // namespace Halvene::Data

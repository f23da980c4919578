// A property of the running program: its value, which others watch and change, and the container that keeps it.
#pragma once
#include "data/properties/stored_value.h"
#include "framework/primitives/smart_property.h"

namespace Halvene::Data {

class PropertyData {
public:
    PropertyData(std::string key, const Event<PropertyData&>& updated) : Key(std::move(key)), updated_(updated) {}
    PropertyData(const PropertyData&) = delete;
    PropertyData& operator=(const PropertyData&) = delete;
    ~PropertyData();

    const std::string Key;
    std::string RequestDataContainerKey;  // given when the program requests the property; empty until then
    std::string LoadingDataContainerKey;  // in which it was created, or from which it was loaded
    const std::string& CurrentDataContainerKey() const
    {
        return RequestDataContainerKey.empty() ? LoadingDataContainerKey : RequestDataContainerKey;
    }
    bool IsLoaded = false;  // its value was loaded from LoadingDataContainerKey

    const std::shared_ptr<ISmartProperty>& Property() const { return property_; }  // null until it is first requested

    // A stored value that was ignored because it is damaged or of another class. Empty if there was none.
    using Unreadable = std::optional<StoredValue>;

    // Creates the property with its class. A value that was loaded before replaces the default.
    template <class T> Unreadable Make(T defaultValue, std::uint32_t version)
    {
        static constexpr Operations operations{&Write<T>, &Read<T>};
        auto property = std::make_shared<SmartProperty<T>>(std::move(defaultValue));
        default_ = property->UntypedValue();
        operations_ = &operations;
        version_ = version;
        property->SmartPropertyValueChanged().Subscribe({this, &PropertyData::OnValueChanged});
        property_ = std::move(property);
        return TakeStored();
    }

    StoredValue Store(SerializationFormat format) const;
    Unreadable Load(StoredValue value);
    void Reset();  // to the default

private:
    struct Operations {
        StoredValue (*write)(const ISmartProperty& property, SerializationFormat format);
        void (*read)(ISmartProperty& property, const StoredValue& value);
    };
    template <class T> static StoredValue Write(const ISmartProperty& property, SerializationFormat format)
    {
        auto& value = static_cast<const SmartProperty<T>&>(property).Value();
        if constexpr (std::is_same_v<T, StoredValue>) return value;
        else return StoredValue::Of(value, format);
    }
    template <class T> static void Read(ISmartProperty& property, const StoredValue& value)
    {
        auto& target = static_cast<SmartProperty<T>&>(property);
        if constexpr (std::is_same_v<T, StoredValue>) target.SetValue(value);
        else target.SetValue(std::move(*value.template Read<T>()));
    }
    Unreadable TakeStored();
    void OnValueChanged(ISmartProperty&) { updated_.Raise(*this); }

    const Event<PropertyData&>& updated_;
    std::shared_ptr<ISmartProperty> property_;
    const Operations* operations_ = nullptr;
    std::any default_;
    std::uint32_t version_ = 0;
    StoredValue stored_;  // while there is no property
};

}  // namespace Halvene::Data

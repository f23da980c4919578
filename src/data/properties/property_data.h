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
    std::string RequestDataContainerKey;  // in which the program asked for it; empty until then
    std::string LoadingDataContainerKey;  // in which it was made, or from which it was loaded
    const std::string& CurrentDataContainerKey() const
    {
        return RequestDataContainerKey.empty() ? LoadingDataContainerKey : RequestDataContainerKey;
    }
    bool IsLoaded = false;  // its value came from the container it was loaded from

    const std::shared_ptr<ISmartProperty>& Property() const { return property_; }  // none until somebody has asked for it

    // What a value that is passed over since it is of another class or damaged looks like; none when all is well.
    using Unreadable = std::optional<StoredValue>;

    // Gives it its class. A value that was loaded before replaces the default.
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

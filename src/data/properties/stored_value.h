// A property's value as its container stores it. Its class is unknown until the property is requested, so it stays in this form until then.
// Values that are never requested again are kept unchanged.
#pragma once
#include "data/configuration/data_config_node.h"
#include "framework/binary/binary_serializer.h"
#include "framework/json/json.h"

namespace Halvene::Data {

struct StoredValue {
    SerializationFormat format = SerializationFormat::Binary;
    std::uint32_t version = 0;  // how many converters have been applied to it
    std::string value;          // empty: no value
    FIELDS(StoredValue, format, version, value)
    bool operator==(const StoredValue&) const = default;

    template <class T> static StoredValue Of(const T& value, SerializationFormat format)
    {
        if constexpr (std::is_copy_constructible_v<T>)  // models with observable values are always kept in binary form
            if (format == SerializationFormat::Json) return {format, 0, Serialization::Json::SerializeToString(InJson<T>{value})};
        return {SerializationFormat::Binary, 0, Serialization::BinarySerializer::Serialize(value)};
    }
    template <class T> std::shared_ptr<T> Read() const  // throws if it is not a T
    {
        if (format == SerializationFormat::Binary) return Serialization::BinarySerializer::Deserialize<T>(value);
        auto read = Serialization::Json::DeserializeFromString<InJson<T>>(value);
        return {read, &read->value};
    }

private:
    template <class T> struct InJson {  // the text must be an object
        T value;
        FIELDS(InJson, value)
    };
};

using StoredValues = std::map<std::string, StoredValue>;  // by the keys of the properties

// Conversion to and from the texts that stores keep. Reading throws if the text is damaged.
std::string WriteText(const StoredValue& value, SerializationFormat format);
std::string WriteText(const StoredValues& values, SerializationFormat format);
StoredValue ReadValue(std::string_view text, SerializationFormat format);
StoredValues ReadValues(std::string_view text, SerializationFormat format);

}  // namespace Halvene::Data

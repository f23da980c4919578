#include "data/properties/stored_value.h"

namespace Halvene::Data {

namespace {
namespace Json = Serialization::Json;
using Serialization::BinarySerializer;

// JSON cannot hold arbitrary bytes, so they are encoded in Base64.
StoredValue ForJson(StoredValue value)
{
    if (value.format == SerializationFormat::Binary) value.value = Utility::EncodeBase64(value.value);
    return value;
}
void FromJson(StoredValue& value)
{
    if (value.value.empty()) throw std::invalid_argument("a value is missing");
    if (value.format != SerializationFormat::Binary) return;
    auto bytes = Utility::DecodeBase64(value.value);
    if (!bytes) throw std::invalid_argument("a value is no Base64");
    value.value = std::move(*bytes);
}
template <class T> std::shared_ptr<T> ReadJson(std::string_view text)
{
    if (!text.starts_with('{') || !text.ends_with('}'))
        throw std::invalid_argument("the text is no whole JSON object");  // the reader is lenient
    return Json::DeserializeFromString<T>(text);
}
}  // namespace

std::string WriteText(const StoredValue& value, SerializationFormat format)
{
    return format == SerializationFormat::Binary ? BinarySerializer::SerializeToString(value) : Json::SerializeToString(ForJson(value));
}

std::string WriteText(const StoredValues& values, SerializationFormat format)
{
    if (format == SerializationFormat::Binary) return BinarySerializer::SerializeToString(values);
    StoredValues texts;
    for (auto& [key, value] : values) texts.emplace(key, ForJson(value));
    return Json::SerializeToString(texts);
}

StoredValue ReadValue(std::string_view text, SerializationFormat format)
{
    if (format == SerializationFormat::Binary) return std::move(*BinarySerializer::DeserializeFromString<StoredValue>(text));
    auto value = ReadJson<StoredValue>(text);
    FromJson(*value);
    return std::move(*value);
}

StoredValues ReadValues(std::string_view text, SerializationFormat format)
{
    if (format == SerializationFormat::Binary) return std::move(*BinarySerializer::DeserializeFromString<StoredValues>(text));
    auto values = ReadJson<StoredValues>(text);
    for (auto& [key, value] : *values) FromJson(value);
    return std::move(*values);
}

}  // namespace Halvene::Data

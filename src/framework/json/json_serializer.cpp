#include "engine/description/classes.h"
#include "framework/json/json.h"
#include "framework/json/json_interfaces.h"
#include "framework/json/json_marks.h"
#include "framework/json/json_scalars.h"
#include "framework/log/log.h"

#include <charconv>
#include <cmath>

namespace Halvene::Serialization::Json {

namespace {
using Engine::FieldInfo;
using Engine::Kind;
using Engine::Type;

constexpr int deepestWritten = 256;

class Serializer {
public:
    void Write(const Type& type, const void* value, const FieldInfo* field = nullptr);
    JsonOutput json;

private:
    void WriteList(const Type& type, void* list);
    void WriteMap(const Type& type, const void* map);
    void WriteShared(const Type& type, void* pointer, const FieldInfo* field);
    void WriteRecord(const Type& type, void* record, const std::string* className = nullptr);

    int depth_ = 0;
};

template <class Number> std::string RealText(Number number)
{
    if (std::isnan(number)) return "NaN";
    if (std::isinf(number)) return number > 0 ? "Infinity" : "-Infinity";
    char digits[64];
    std::string text(digits, std::to_chars(digits, digits + sizeof digits, number).ptr);
    if (auto exponent = text.find('e'); exponent != text.npos) text[exponent] = 'E';
    return text;
}

std::string IntegerText(const Type& type, const void* value)
{
    auto number = Engine::ReadInteger(type, value);
    return type.isSigned ? std::to_string(number) : std::to_string(static_cast<std::uint64_t>(number));
}

std::string EnumeratorText(const Type& type, const void* value)
{
    auto number = Engine::ReadInteger(type, value);
    for (auto& enumerator : type.enumerators)
        if (enumerator.number == number) return std::string(enumerator.name);
    return std::to_string(number);
}

std::string ScalarText(const Type& type, const void* value, bool byName)
{
    switch (type.kind) {
    case Kind::Boolean:
        return *static_cast<const bool*>(value) ? "true" : "false";
    case Kind::Integer:
        return IntegerText(type, value);
    case Kind::Real:
        return type.size == sizeof(float) ? RealText(*static_cast<const float*>(value)) : RealText(*static_cast<const double*>(value));
    case Kind::Enumeration:
        return byName ? EnumeratorText(type, value) : IntegerText(type, value);
    case Kind::Written:
        return type.write(value);
    default:
        return *static_cast<const std::string*>(value);
    }
}

void Serializer::Write(const Type& type, const void* constant, const FieldInfo* field)
{
    if (++depth_ > deepestWritten)
        throw std::invalid_argument(fmt::format("{} is nested too deeply to be written, perhaps in itself", type.name));
    auto* value = const_cast<void*>(constant);  // descriptions have no const access; nothing is changed
    if (IsScalar(type)) {
        bool asString = field && field->Get<SerializeToJsonAsString>();
        auto text = ScalarText(type, value, asString);
        bool isWord = type.kind == Kind::Text || type.kind == Kind::Written || (type.kind == Kind::Real && !IsValidJsonNumber(text));
        if (asString || isWord) json.AddText(text);
        else json += text;
    } else if (type.kind == Kind::List) WriteList(type, value);
    else if (type.kind == Kind::Map) WriteMap(type, value);
    else if (type.kind == Kind::Record) WriteRecord(type, value);
    else if (type.kind == Kind::Reference) {
        Log::ErrorFormat("A reference to an object of a scene cannot be written ({0})", field ? field->name : "");
        json += "null";
    } else if (!type.count(value)) json += "null";
    else if (type.kind == Kind::Shared) WriteShared(type, value, field);
    else Write(*type.element, type.item(value, 0), field);
    --depth_;
}

void Serializer::WriteList(const Type& type, void* list)
{
    json += '[';
    for (std::size_t i = 0, count = type.count(list); i < count; ++i) {
        Write(*type.element, type.item(list, i));
        json += ',';
    }
    json.Close(']');
}

void Serializer::WriteMap(const Type& type, const void* map)
{
    if (!IsScalar(*type.key)) {
        Log::ErrorFormat("Type {0} can't be used as a key in serialized dictionary!", type.key->name);
        json += "null";
        return;
    }
    struct Context {
        Serializer& serializer;
        const Type& type;
    } context{*this, type};
    auto writeEntry = [](void* place, const void* key, const void* value) {
        auto& [serializer, mapType] = *static_cast<Context*>(place);
        serializer.json.AddText(ScalarText(*mapType.key, key, true));
        serializer.json += ':';
        serializer.Write(*mapType.element, value);
        serializer.json += ',';
    };
    json += '{';
    type.each(map, writeEntry, &context);
    json.Close('}');
}

void Serializer::WriteShared(const Type& type, void* pointer, const FieldInfo* field)
{
    auto& declared = *type.element;
    auto [own, object] = Engine::WholeOf(declared, type.item(pointer, 0));
    if (own == &declared && !(field && field->Get<EncodeInstanceTypeToJson>())) return Write(declared, object);
    if (own) return WriteRecord(*own, object, &own->name);
    Log::ErrorFormat("An object of {0} has an unknown class and is left out (key {1})", declared.name, field ? field->name : "");
    json += "null";
}

void Serializer::WriteRecord(const Type& type, void* record, const std::string* className)
{
    if (*type.info == typeid(PropertyTree)) return AddJson(json, *static_cast<PropertyTree*>(record));
    auto* described = type.described ? type.described(record) : nullptr;
    if (auto* custom = dynamic_cast<ICustomJsonSerialization*>(described)) return AddJson(json, *custom->Serialize());
    json += '{';
    if (className) {
        json.AddText(EncodedTypeKey);
        json += ':';
        json.AddText(*className);
        json += ',';
    }
    for (auto& field : type.fields) {
        if (field.Get<DontSerializeToJson>()) continue;
        auto* alias = field.Get<SerializeToJsonAs>();
        json.AddText(alias ? alias->Alias : field.name);
        json += ':';
        Write(*field.type, field.in(record), &field);
        json += ',';
    }
    json.Close('}');
}

}  // namespace

std::string SerializeToString(const Engine::Type& type, const void* value)
{
    Serializer serializer;
    serializer.Write(type, value);
    return serializer.json.Take();
}

}  // namespace Halvene::Serialization::Json

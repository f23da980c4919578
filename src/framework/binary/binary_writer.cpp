/*
 * Turns values into the tagged bytes that the Reader takes apart, led by the same type
 * descriptions. Serialize finds the object's own class and starts a Writer; Write chooses by kind
 * and calls itself for elements, entries and fields, all appending to the one buffer. Both sides
 * must agree on tags and order, so a change here needs its counterpart there.
 */
#include "engine/description/classes.h"
#include "framework/binary/binary_format.h"
#include "framework/binary/binary_serializer.h"

#include <fmt/format.h>

namespace Halvene::Serialization {

namespace {
using Engine::Kind;
using Engine::Type;

class Writer {
public:
    void Write(const Type& type, const void* value);
    void WriteRecord(const Type& type, void* record, std::string_view className);
    // Begins with the signature, so a Writer serves for one whole value.
    std::string bytes{signature};

private:
    void Add(Tag tag) { bytes += static_cast<char>(tag); }
    void AddNumber(std::uint64_t number);
    void AddText(std::string_view text);
    void WriteMap(const Type& type, const void* map);
    void WriteShared(const Type& type, void* pointer);

    int depth_ = 0;
};

void Writer::AddNumber(std::uint64_t number)
{
    // 300 gives AC, its lowest seven bits with the high bit set, and then 02. Zero skips the loop
    // and still takes one byte.
    for (; number > 127; number >>= 7) bytes += static_cast<char>(number | 128);
    bytes += static_cast<char>(number);
}

void Writer::AddText(std::string_view text)
{
    AddNumber(text.size());
    bytes += text;
}

void Writer::Write(const Type& type, const void* constant)
{
    auto* value = const_cast<void*>(constant);  // descriptions have no const access; nothing is changed
    switch (type.kind) {
    case Kind::Boolean:
        return Add(*static_cast<bool*>(value) ? Tag::True : Tag::False);
    case Kind::Integer:
    case Kind::Enumeration: {
        auto number = Engine::ReadInteger(type, value);
        Add(Tag::Integer);
        // Puts the sign into the lowest bit, so that small negative numbers stay short: 3 becomes
        // 6 and -3 becomes 5. Unfolded, -3 would take ten bytes.
        return AddNumber(static_cast<std::uint64_t>(number) << 1 ^ static_cast<std::uint64_t>(number >> 63));
    }
    case Kind::Real: {
        // A float is widened, so a field may change between float and double without harm to
        // stored data.
        double number = type.size == sizeof(float) ? *static_cast<float*>(value) : *static_cast<double*>(value);
        Add(Tag::Real);
        bytes.append(reinterpret_cast<const char*>(&number), sizeof number);
        return;
    }
    case Kind::Text:
        return Add(Tag::Text), AddText(*static_cast<std::string*>(value));
    case Kind::Written:
        return Add(Tag::Text), AddText(type.write(value));
    case Kind::List:
        Add(Tag::List);
        AddNumber(type.count(value));
        for (std::size_t i = 0, count = type.count(value); i < count; ++i) Write(*type.element, type.item(value, i));
        return;
    case Kind::Map:
        return WriteMap(type, value);
    case Kind::Record:
        return WriteRecord(type, value, {});
    case Kind::Optional:
        // Content is written without a mark of the optional around it. Content that itself writes
        // None therefore reads back as an empty optional.
        return type.count(value) ? Write(*type.element, type.item(value, 0)) : Add(Tag::None);
    case Kind::Shared:
        return WriteShared(type, value);
    // References are not stored; None keeps the field's place.
    case Kind::Reference:
        return Add(Tag::None);
    }
}

void Writer::WriteMap(const Type& type, const void* map)
{
    // The callback captures nothing and gets the writer and the map's type through this context,
    // which lives only until WriteMap returns.
    struct Context {
        Writer& writer;
        const Type& type;
    } context{*this, type};
    Add(Tag::Map);
    AddNumber(type.count(map));
    auto writeEntry = [](void* place, const void* key, const void* value) {
        auto& [writer, mapType] = *static_cast<Context*>(place);
        writer.Write(*mapType.key, key);
        writer.Write(*mapType.element, value);
    };
    type.each(map, writeEntry, &context);
}

void Writer::WriteShared(const Type& type, void* pointer)
{
    if (!type.count(pointer)) return Add(Tag::None);
    // The pointer may be declared as a base class. Its own class and the address of the whole
    // object are needed, or the fields of the derived class would be lost.
    auto [own, object] = Engine::WholeOf(*type.element, type.item(pointer, 0));
    if (!own) throw BinaryFormatError(fmt::format("an object of {} has a class that is not registered", type.element->name));
    if (own->kind == Kind::Record) WriteRecord(*own, object, own->name);
    else Write(*own, object);
}

void Writer::WriteRecord(const Type& type, void* record, std::string_view className)
{
    // The limit is the same as the Reader's: 100 nested records pass, the next one throws. It also
    // ends the recursion when objects hold each other in a circle.
    if (++depth_ > deepestRecord) throw BinaryFormatError(fmt::format("{} is nested too deeply, perhaps in itself", type.name));
    Add(Tag::Record);
    AddText(className);
    AddNumber(type.fields.size());
    for (auto& field : type.fields) {
        AddText(field.name);
        Write(*field.type, field.in(record));
    }
    --depth_;
}
}  // namespace

std::string BinarySerializer::Serialize(const Type& type, const void* input)
{
    Writer writer;
    auto [own, object] = Engine::WholeOf(type, const_cast<void*>(input));
    if (!own) throw BinaryFormatError(fmt::format("an object of {} has a class that is not registered", type.name));
    if (own->kind == Kind::Record) writer.WriteRecord(*own, object, own->name);
    else writer.Write(*own, object);
    // A member of a local object is not moved by itself on return; without the move the whole
    // buffer would be copied.
    return std::move(writer.bytes);
}

}  // namespace Halvene::Serialization

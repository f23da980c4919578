/*
 * Turns a value described by a Type into compact JSON text. ToJson makes a JsonWriter, whose Write
 * picks a form by the type's kind; lists, maps, records, optional and shared values call Write
 * again for their parts. They all append to the one string `text`, so the order of calls is the
 * order of the output.
 */
#include "engine/json/json.h"

#include <charconv>
#include <cmath>

namespace Engine {

namespace {

class JsonWriter {
public:
    void Write(const Type& type, const void* value);
    std::string text;

private:
    void WriteText(std::string_view value);
    template <class Number> void WriteNumber(Number number);
    template <class Number> void WriteReal(Number number);
    void WriteList(const Type& type, void* list);
    void WriteMap(const Type& type, const void* map);
    void WriteRecord(const Type& type, void* record);
    std::string KeyText(const Type& type, const void* key) const;

    int depth_ = 0;
};

// Copies unescaped stretches whole: `written` marks where the text not yet copied begins.
void JsonWriter::WriteText(std::string_view value)
{
    text += '"';
    auto written = value.begin();
    for (auto next = value.begin(); next != value.end(); ++next) {
        // Unsigned, so that the bytes of UTF-8 characters, 0x80 and above, pass as they are
        // instead of comparing below a space.
        auto letter = static_cast<unsigned char>(*next);
        if (letter >= ' ' && letter != '"' && letter != '\\') continue;
        text.append(written, next);
        written = next + 1;
        constexpr std::string_view hexadecimal = "0123456789abcdef";
        if (letter >= ' ') (text += '\\') += *next;
        else if (letter == '\n') text += "\\n";
        else ((text += "\\u00") += hexadecimal[letter >> 4]) += hexadecimal[letter & 15];
    }
    text.append(written, value.end());
    text += '"';
}

template <class Number> void JsonWriter::WriteNumber(Number number)
{
    // Enough for the longest results: 20 characters for a 64-bit integer, 24 for a double in its
    // shortest exact form.
    char digits[32];
    text.append(digits, std::to_chars(digits, digits + sizeof digits, number).ptr);
}

template <class Number> void JsonWriter::WriteReal(Number number)
{
    // JSON has no numbers for infinity and NaN, so these become strings.
    if (std::isfinite(number)) WriteNumber(number);
    else text += std::isnan(number) ? R"("NaN")" : number > 0 ? R"("Infinity")" : R"("-Infinity")";
}

void JsonWriter::WriteList(const Type& type, void* list)
{
    text += '[';
    auto count = type.count(list);
    for (std::size_t i = 0; i < count; ++i) {
        if (i) text += ',';
        Write(*type.element, type.item(list, i));
    }
    text += ']';
}

// JSON keys are strings, so an integer key 7 becomes "7"; WriteMap adds the quotes and escapes.
std::string JsonWriter::KeyText(const Type& type, const void* key) const
{
    if (type.kind == Kind::Text) return *static_cast<const std::string*>(key);
    if (type.kind == Kind::Written) return type.write(key);
    return std::to_string(ReadInteger(type, key));
}

void JsonWriter::WriteMap(const Type& type, const void* map)
{
    struct Context {
        JsonWriter& writer;
        const Type& type;
        bool first = true;
    } context{*this, type};
    text += '{';
    auto writeEntry = [](void* place, const void* key, const void* value) {
        auto& [writer, mapType, first] = *static_cast<Context*>(place);
        if (!std::exchange(first, false)) writer.text += ',';
        writer.WriteText(writer.KeyText(*mapType.key, key));
        writer.text += ':';
        writer.Write(*mapType.element, value);
    };
    type.each(map, writeEntry, &context);
    text += '}';
}

void JsonWriter::WriteRecord(const Type& type, void* record)
{
    // The first field takes the brace, later ones a comma; a brace still here after the loop means
    // that there were no fields.
    char before = '{';
    for (auto& field : type.fields) {
        ((text += std::exchange(before, ',')) += '"').append(field.name) += "\":";
        Write(*field.type, field.in(record));
    }
    if (before == '{') text += '{';
    text += '}';
}

void JsonWriter::Write(const Type& type, const void* constant)
{
    // The outermost value is level 1, so 100 levels pass and the 101st throws. This also ends the
    // walk through shared values that contain themselves.
    if (++depth_ > 100) throw JsonError("JSON: " + type.name + " is nested too deeply, perhaps in itself");
    auto* value = const_cast<void*>(constant);  // descriptions offer no const access; nothing is changed
    switch (type.kind) {
    case Kind::Boolean:
        text += *static_cast<bool*>(value) ? "true" : "false";
        break;
    case Kind::Integer:
    case Kind::Enumeration:
        if (type.isSigned) WriteNumber(ReadInteger(type, value));
        else WriteNumber(static_cast<std::uint64_t>(ReadInteger(type, value)));
        break;
    case Kind::Real:
        // A float stays a float, since 0.1f as a double would print as 0.10000000149011612.
        if (type.size == sizeof(float)) WriteReal(*static_cast<float*>(value));
        else WriteReal(*static_cast<double*>(value));
        break;
    case Kind::Text:
        WriteText(*static_cast<std::string*>(value));
        break;
    case Kind::Written:
        WriteText(type.write(value));
        break;
    case Kind::Optional:
    case Kind::Shared:
        if (type.count(value)) Write(*type.element, type.item(value, 0));
        else text += "null";
        break;
    case Kind::List:
        WriteList(type, value);
        break;
    case Kind::Map:
        WriteMap(type, value);
        break;
    case Kind::Record:
        WriteRecord(type, value);
        break;
    case Kind::Reference:
        throw JsonError("JSON: a reference to an object of a scene cannot be written");
    }
    --depth_;
}

}  // namespace

std::string ToJson(const Type& type, const void* value)
{
    JsonWriter writer;
    writer.Write(type, value);
    // A member is not moved out on return by itself; without the move the text would be copied.
    return std::move(writer.text);
}

}  // namespace Engine

/*
 * Fills a value from JSON by following its type description and the text together. Read picks a
 * method by the kind of the type, and the methods for lists, maps, records, optionals and shared
 * pointers call Read again for what they contain. All of them share one scanner, whose position
 * moves on with each value, so every call must consume exactly its own value. Errors are thrown by
 * the scanner with the chain of places that led there.
 */
#include "engine/json/json_scanner.h"

#include <charconv>
#include <cmath>
#include <cstring>
#include <limits>

namespace Engine {

namespace {

using Place = JsonScanner::Place;

// Serves one text, from its start to its end, since the scanner doesn't go back to the beginning.
class JsonReader {
public:
    explicit JsonReader(std::string_view text) : text_(text) {}
    void ReadWhole(const Type& type, void* value);

private:
    void Read(const Type& type, void* value, const Place& place);
    void ReadBoolean(void* value, const Place& place);
    void ReadInteger(const Type& type, void* value, const Place& place);
    template <class Number> void ReadReal(void* value, const Place& place);
    void ReadWritten(const Type& type, void* value, const Place& place);
    void ReadList(const Type& type, void* list, const Place& place);
    void ReadMap(const Type& type, void* map, const Place& place);
    void ReadEntry(const Type& type, void* map, const std::string& name, const Place& place);
    void ReadRecord(const Type& type, void* record, const Place& place);

    JsonScanner text_;
};

// The whole text must be used up, so "12x" fails. It can fail after having set the number: "1e3"
// read as an integer leaves 1 behind.
template <class Number> bool ReadNumber(std::string_view text, Number& number)
{
    auto [end, error] = std::from_chars(text.begin(), text.end(), number);
    return error == std::errc{} && end == text.end();
}

// Whole numbers may be written with a fraction or an exponent ("5.0", "1e3").
bool ReadWholeNumber(std::string_view text, std::int64_t& number)
{
    if (ReadNumber(text, number)) return true;
    double real = 0;
    // Doubles hold every whole number exactly only up to 2^53, about 9.007e15, so greater ones are
    // refused in this notation. Plain digits took the path above and may use the full 64 bits.
    if (!ReadNumber(text, real) || real != std::floor(real) || std::abs(real) > 9e15) return false;
    number = static_cast<std::int64_t>(real);
    return true;
}

void JsonReader::ReadInteger(const Type& type, void* value, const Place& place)
{
    auto text = text_.Number(place);
    std::int64_t number = 0;
    // Unsigned 64-bit values are tried directly, because those from 2^63 on don't fit into the
    // signed number below. "5.0" fails here and still gets read by the other path.
    if (std::uint64_t large = 0; type.size == sizeof large && !type.isSigned && ReadNumber(text, large))
        std::memcpy(value, &large, sizeof large);
    else if (!ReadWholeNumber(text, number) || (!type.isSigned && number < 0) || !WriteInteger(type, value, number))
        text_.Fail(place, "expected an integer in range, found " + std::string(text));
}

template <class Number> void JsonReader::ReadReal(void* value, const Place& place)
{
    auto& number = *static_cast<Number*>(value);
    constexpr auto infinity = std::numeric_limits<Number>::infinity();
    // JSON has no notation for these three, so they are strings. The quotation marks are part of
    // the word that is compared, which rules out longer strings that start alike.
    if (text_.TakeWord(R"("NaN")")) number = std::numeric_limits<Number>::quiet_NaN();
    else if (text_.TakeWord(R"("Infinity")")) number = infinity;
    else if (text_.TakeWord(R"("-Infinity")")) number = -infinity;
    else if (auto text = text_.Number(place); !ReadNumber(text, number))
        text_.Fail(place, "expected a number in range, found " + std::string(text));
}

void JsonReader::ReadBoolean(void* value, const Place& place)
{
    // Failing throws, so the value is assigned only after one of the two words was found.
    auto isTrue = text_.TakeWord("true");
    if (!isTrue && !text_.TakeWord("false")) text_.FailWanting("a boolean", place);
    *static_cast<bool*>(value) = isTrue;
}

void JsonReader::ReadWritten(const Type& type, void* value, const Place& place)
{
    auto text = text_.Text(place);
    if (!type.read(value, text)) text_.Fail(place, "\"" + std::string(text) + "\" is not a valid " + type.name);
}

void JsonReader::ReadList(const Type& type, void* list, const Place& place)
{
    // The items in the text replace the earlier ones instead of joining them.
    type.clear(list);
    // Each item is read into its place right after it was added, before the next one is added. A
    // null item of a text list is added too, and stays as it was created.
    text_.EachItem(place, [&](const Place& item) { Read(*type.element, type.add(list), item); });
}

void JsonReader::ReadEntry(const Type& type, void* map, const std::string& name, const Place& place)
{
    auto& keyType = *type.key;
    // Names in JSON are strings, so a text key can be used as it is. Other keys are first
    // converted into a temporary key of their type: for integers, both "7" and "7.0" give 7.
    if (keyType.kind == Kind::Text) return Read(*type.element, type.addEntry(map, &name), place);
    auto key = keyType.make();
    std::int64_t number = 0;
    auto isRead = keyType.kind == Kind::Written ? keyType.read(key.get(), name)
                                                : ReadWholeNumber(name, number) && WriteInteger(keyType, key.get(), number);
    if (!isRead) text_.Fail(place, "the name is not a valid key");
    Read(*type.element, type.addEntry(map, key.get()), place);
}

void JsonReader::ReadMap(const Type& type, void* map, const Place& place)
{
    type.clear(map);
    text_.EachMember(place, [&](std::string_view name) {
        // The name may lie in the scanner's buffer, which the next string with an escape
        // overwrites. The copy keeps the key and the error path intact while the entry is read.
        std::string key(name);
        ReadEntry(type, map, key, Place{&place, key});
    });
}

void JsonReader::ReadRecord(const Type& type, void* record, const Place& place)
{
    // With fields a, b, c and d and the members a, c and d, a matches at once, c is looked up and
    // moves this to 3, and d matches at once again.
    std::size_t expected = 0;  // members are mostly in the order of the fields
    text_.EachMember(place, [&](std::string_view name) {
        auto isExpected = expected < type.fields.size() && type.fields[expected].name == name;
        auto* field = isExpected ? &type.fields[expected] : type.FindField(name);
        // An unknown member leaves the expected field as it is, so the next known one can still
        // match without a lookup.
        if (!field) return text_.Skip(place);
        expected = static_cast<std::size_t>(field - type.fields.data()) + 1;
        // The place uses the field's own name, since the scanned one may be overwritten while the
        // value is read.
        Read(*field->type, field->in(record), Place{&place, field->name});
    });
}

void JsonReader::Read(const Type& type, void* value, const Place& place)
{
    auto isNumber = type.kind == Kind::Boolean || type.kind == Kind::Integer || type.kind == Kind::Enumeration || type.kind == Kind::Real;
    // Numbers, enumerations and booleans skip this, so that null reaches their methods and fails
    // there.
    if (!isNumber && text_.Peek() == 'n' && text_.TakeWord("null")) {
        if (type.kind == Kind::Optional || type.kind == Kind::Shared) type.clear(value);
        return;
    }
    switch (type.kind) {
    case Kind::Boolean:
        return ReadBoolean(value, place);
    case Kind::Integer:
    case Kind::Enumeration:
        return ReadInteger(type, value, place);
    case Kind::Real:
        return type.size == sizeof(float) ? ReadReal<float>(value, place) : ReadReal<double>(value, place);
    case Kind::Text:
        // Copies the text, as the view lasts only until the next one is scanned.
        static_cast<std::string*>(value)->assign(text_.Text(place));
        return;
    case Kind::Written:
        return ReadWritten(type, value, place);
    case Kind::Optional:
    case Kind::Shared:
        // Types without a way to create an element have no `add`, so only null can be read for
        // them.
        if (!type.add) text_.Fail(place, type.element->name + " cannot be created without arguments");
        return Read(*type.element, type.add(value), place);
    case Kind::List:
        return ReadList(type, value, place);
    case Kind::Map:
        return ReadMap(type, value, place);
    case Kind::Record:
        return ReadRecord(type, value, place);
    // Null was already accepted above and left the reference alone; anything else ends here.
    case Kind::Reference:
        text_.Fail(place, "a reference to an object of a scene cannot be read");
    }
}

void JsonReader::ReadWhole(const Type& type, void* value)
{
    Place whole;
    Read(type, value, whole);
    // White space may follow the value, but "1 2" is an error.
    if (!text_.IsAtEnd()) text_.Fail(whole, "expected the end of the text");
}

}  // namespace

void ReadJson(const Type& type, void* value, std::string_view text) { JsonReader(text).ReadWhole(type, value); }

}  // namespace Engine

#include "engine/json/json.h"
#include "engine/text/utf8.h"

#include <charconv>
#include <cmath>
#include <cstring>
#include <limits>

namespace Engine {

namespace {

// Where a value stands in the text, to name it in an error.
struct Place {
    const Place* outer = nullptr;
    std::string_view member;
    std::size_t index = 0;  // in a list, when there is no member name

    std::string Path() const
    {
        if (!outer) return {};
        auto path = outer->Path();
        if (member.empty()) return path + "[" + std::to_string(index) + "]";
        return path + (path.empty() ? "" : ".") + std::string(member);
    }
};

class JsonReader {
public:
    explicit JsonReader(std::string_view text) : next_(text.data()), begin_(text.data()), end_(text.data() + text.size()) {}
    void ReadWhole(const Type& type, void* value);

private:
    void Read(const Type& type, void* value, const Place& place);
    void ReadBoolean(void* value, const Place& place);
    void ReadInteger(const Type& type, void* value, const Place& place);
    template <class Number> void ReadReal(void* value, const Place& place);
    void ReadList(const Type& type, void* list, const Place& place);
    void ReadMap(const Type& type, void* map, const Place& place);
    void ReadEntry(const Type& type, void* map, const std::string& name, const Place& place);
    void ReadRecord(const Type& type, void* record, const Place& place);
    void Skip(const Place& place);

    template <class ReadMember> void EachMember(const Place& place, ReadMember&& read);
    template <class ReadItem> void EachItem(const Place& place, ReadItem&& read);
    std::string_view Text(const Place& place, std::string_view wanted = "a text");  // valid until the next text
    std::string_view UnescapedText(const char* from, const Place& place);
    void AddEscaped(const Place& place);
    unsigned Hexadecimal(const Place& place);
    std::string_view NumberText(const Place& place);

    char Peek();  // the next letter that is no white space; 0 at the end
    bool Take(char letter);
    bool TakeWord(std::string_view word);
    void Enter(const Place& place);
    [[noreturn]] void Fail(const Place& place, const std::string& what) const;
    [[noreturn]] void FailWanting(std::string_view wanted, const Place& place);

    const char* next_;
    const char* begin_;
    const char* end_;
    std::string unescaped_;
    int depth_ = 0;
};

void JsonReader::Fail(const Place& place, const std::string& what) const
{
    auto path = place.Path();
    throw JsonError("JSON: " + (path.empty() ? "" : path + ": ") + what + " at character " + std::to_string(next_ - begin_));
}

void JsonReader::FailWanting(std::string_view wanted, const Place& place)
{
    auto letter = Peek();
    std::string_view found = letter == '"'                                ? "a text"
                             : letter == '{'                              ? "an object"
                             : letter == '['                              ? "a list"
                             : letter == 't' || letter == 'f'             ? "a boolean"
                             : letter == 'n'                              ? "null"
                             : letter == '-' || std::isdigit(int{letter}) ? "a number"
                             : letter                                     ? "something else"
                                                                          : "the end of the text";
    Fail(place, "expected " + std::string(wanted) + ", found " + std::string(found));
}

char JsonReader::Peek()
{
    while (next_ != end_ && (*next_ == ' ' || *next_ == '\n' || *next_ == '\r' || *next_ == '\t')) ++next_;
    return next_ == end_ ? '\0' : *next_;
}

bool JsonReader::Take(char letter)
{
    if (Peek() != letter || next_ == end_) return false;
    ++next_;
    return true;
}

bool JsonReader::TakeWord(std::string_view word)
{
    Peek();
    if (!std::string_view(next_, end_).starts_with(word)) return false;
    next_ += word.size();
    return true;
}

void JsonReader::Enter(const Place& place)
{
    if (++depth_ > 100) Fail(place, "nested too deeply");
}

template <class ReadMember> void JsonReader::EachMember(const Place& place, ReadMember&& read)
{
    if (!Take('{')) FailWanting("an object", place);
    Enter(place);
    if (!Take('}')) {
        do {
            auto name = Text(place, "a member's name");
            if (!Take(':')) FailWanting("a colon", place);
            read(name);
        } while (Take(','));
        if (!Take('}')) FailWanting("a comma or the object's end", place);
    }
    --depth_;
}

template <class ReadItem> void JsonReader::EachItem(const Place& place, ReadItem&& read)
{
    if (!Take('[')) FailWanting("a list", place);
    Enter(place);
    if (!Take(']')) {
        std::size_t index = 0;
        do read(Place{&place, {}, index++});
        while (Take(','));
        if (!Take(']')) FailWanting("a comma or the list's end", place);
    }
    --depth_;
}

unsigned JsonReader::Hexadecimal(const Place& place)
{
    unsigned code = 0;
    if (end_ - next_ < 4 || std::from_chars(next_, next_ + 4, code, 16).ptr != next_ + 4) Fail(place, "expected four hexadecimal digits");
    next_ += 4;
    return code;
}

void JsonReader::AddEscaped(const Place& place)
{
    char letter = next_ == end_ ? '\0' : *next_++;
    constexpr std::string_view names = "\"\\/bfnrt", letters = "\"\\/\b\f\n\r\t";
    if (auto i = names.find(letter); i != names.npos) {
        unescaped_ += letters[i];
        return;
    }
    if (letter != 'u') Fail(place, "unknown escape in a text");
    constexpr unsigned unknown = 0xfffd;
    auto isSurrogate = [](unsigned code, unsigned first) { return code >= first && code < first + 0x400; };
    auto code = Hexadecimal(place);
    if (isSurrogate(code, 0xd800) && std::string_view(next_, end_).starts_with("\\u")) {
        next_ += 2;
        auto second = Hexadecimal(place);
        code = isSurrogate(second, 0xdc00) ? 0x10000 + ((code - 0xd800) << 10) + (second - 0xdc00) : unknown;
    } else if (code >= 0xd800 && code < 0xe000) code = unknown;
    AppendUtf8(unescaped_, code);
}

std::string_view JsonReader::UnescapedText(const char* from, const Place& place)
{
    unescaped_.assign(from, next_);
    while (next_ != end_ && *next_ != '"') {
        if (*next_ == '\\') {
            ++next_;
            AddEscaped(place);
        } else unescaped_ += *next_++;
    }
    if (!Take('"')) Fail(place, "the text does not end");
    return unescaped_;
}

std::string_view JsonReader::Text(const Place& place, std::string_view wanted)
{
    if (!Take('"')) FailWanting(wanted, place);
    auto* from = next_;
    while (next_ != end_ && *next_ != '"' && *next_ != '\\') ++next_;
    if (next_ == end_ || *next_ == '\\') return UnescapedText(from, place);
    return {from, next_++};
}

std::string_view JsonReader::NumberText(const Place& place)
{
    Peek();
    auto* from = next_;
    while (next_ != end_ && (std::isdigit(static_cast<unsigned char>(*next_)) || std::strchr("+-.eE", *next_))) ++next_;
    if (from == next_) FailWanting("a number", place);
    return {from, next_};
}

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
    if (!ReadNumber(text, real) || real != std::floor(real) || std::abs(real) > 9e15) return false;
    number = static_cast<std::int64_t>(real);
    return true;
}

void JsonReader::ReadInteger(const Type& type, void* value, const Place& place)
{
    auto text = NumberText(place);
    std::int64_t number = 0;
    if (std::uint64_t large = 0; type.size == sizeof large && !type.isSigned && ReadNumber(text, large))
        std::memcpy(value, &large, sizeof large);
    else if (!ReadWholeNumber(text, number) || (!type.isSigned && number < 0) || !WriteInteger(type, value, number))
        Fail(place, "expected a whole number that fits, found " + std::string(text));
}

template <class Number> void JsonReader::ReadReal(void* value, const Place& place)
{
    auto& number = *static_cast<Number*>(value);
    constexpr auto infinity = std::numeric_limits<Number>::infinity();
    if (TakeWord(R"("NaN")")) number = std::numeric_limits<Number>::quiet_NaN();
    else if (TakeWord(R"("Infinity")")) number = infinity;
    else if (TakeWord(R"("-Infinity")")) number = -infinity;
    else if (auto text = NumberText(place); !ReadNumber(text, number))
        Fail(place, "expected a number that fits, found " + std::string(text));
}

void JsonReader::ReadBoolean(void* value, const Place& place)
{
    auto isTrue = TakeWord("true");
    if (!isTrue && !TakeWord("false")) FailWanting("a boolean", place);
    *static_cast<bool*>(value) = isTrue;
}

void JsonReader::ReadList(const Type& type, void* list, const Place& place)
{
    type.clear(list);
    EachItem(place, [&](const Place& item) { Read(*type.element, type.add(list), item); });
}

void JsonReader::ReadEntry(const Type& type, void* map, const std::string& name, const Place& place)
{
    auto& keyType = *type.key;
    if (keyType.kind == Kind::Text) return Read(*type.element, type.addEntry(map, &name), place);
    auto key = keyType.make();
    std::int64_t number = 0;
    auto isRead = keyType.kind == Kind::Written ? keyType.read(key.get(), name)
                                                : ReadWholeNumber(name, number) && WriteInteger(keyType, key.get(), number);
    if (!isRead) Fail(place, "the name is no such key");
    Read(*type.element, type.addEntry(map, key.get()), place);
}

void JsonReader::ReadMap(const Type& type, void* map, const Place& place)
{
    type.clear(map);
    EachMember(place, [&](std::string_view name) {
        std::string key(name);
        ReadEntry(type, map, key, Place{&place, key});
    });
}

void JsonReader::ReadRecord(const Type& type, void* record, const Place& place)
{
    std::size_t expected = 0;  // members mostly come in the order of the fields
    EachMember(place, [&](std::string_view name) {
        auto isExpected = expected < type.fields.size() && type.fields[expected].name == name;
        auto* field = isExpected ? &type.fields[expected] : type.FindField(name);
        if (!field) return Skip(place);
        expected = static_cast<std::size_t>(field - type.fields.data()) + 1;
        Read(*field->type, field->in(record), Place{&place, field->name});
    });
}

void JsonReader::Skip(const Place& place)
{
    auto letter = Peek();
    if (letter == '{') EachMember(place, [&](std::string_view) { Skip(place); });
    else if (letter == '[') EachItem(place, [&](const Place&) { Skip(place); });
    else if (letter == '"') Text(place);
    else if (!TakeWord("null") && !TakeWord("true") && !TakeWord("false")) NumberText(place);
}

void JsonReader::Read(const Type& type, void* value, const Place& place)
{
    auto isNumber = type.kind == Kind::Boolean || type.kind == Kind::Integer || type.kind == Kind::Enumeration || type.kind == Kind::Real;
    if (!isNumber && Peek() == 'n' && TakeWord("null")) {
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
        static_cast<std::string*>(value)->assign(Text(place));
        return;
    case Kind::Written:
        if (auto text = Text(place); !type.read(value, text)) Fail(place, "\"" + std::string(text) + "\" is no " + type.name);
        return;
    case Kind::Optional:
    case Kind::Shared:
        return Read(*type.element, type.add(value), place);
    case Kind::List:
        return ReadList(type, value, place);
    case Kind::Map:
        return ReadMap(type, value, place);
    case Kind::Record:
        return ReadRecord(type, value, place);
    case Kind::Reference:
        Fail(place, "a reference to an object of a scene cannot be read");
    }
}

void JsonReader::ReadWhole(const Type& type, void* value)
{
    Place whole;
    Read(type, value, whole);
    if (Peek() || next_ != end_) Fail(whole, "expected the end of the text");
}

}  // namespace

void ReadJson(const Type& type, void* value, std::string_view text) { JsonReader(text).ReadWhole(type, value); }

}  // namespace Engine

/*
 * Moves through JSON text in a single pass, with next_ as the shared position, and throws a
 * JsonError at the first mismatch. Strings without escapes are returned as views into the text
 * itself; others are assembled in unescaped_, which the next such string reuses. The text must
 * therefore outlive the scanner, and callers must copy what they want to keep.
 */
#include "engine/json/json_scanner.h"

#include "engine/text/utf8.h"

#include <charconv>

namespace Engine {

namespace {
bool IsDigit(char letter) { return letter >= '0' && letter <= '9'; }
}  // namespace

// Goes from the outermost place inwards. The outermost has no `outer` and adds nothing, so a
// member, an index and a member give "players[2].name".
std::string JsonScanner::Place::Path() const
{
    if (!outer) return {};
    auto path = outer->Path();
    if (member.empty()) return path + "[" + std::to_string(index) + "]";
    return path + (path.empty() ? "" : ".") + std::string(member);
}

void JsonScanner::Fail(const Place& place, const std::string& what) const
{
    auto path = place.Path();
    // The position counts bytes from 0, so letters beyond ASCII count more than once.
    throw JsonError("JSON: " + (path.empty() ? "" : path + ": ") + what + " at character " + std::to_string(next_ - begin_));
}

void JsonScanner::FailWanting(std::string_view wanted, const Place& place)
{
    auto found = [letter = Peek()] {
        switch (letter) {
        case '"':
            return "a string";
        case '{':
            return "an object";
        case '[':
            return "an array";
        case 't':
        case 'f':
            return "a boolean";
        case 'n':
            return "null";
        case '\0':
            return "the end of the text";
        default:
            return IsDigit(letter) || letter == '-' ? "a number" : "something else";
        }
    };
    Fail(place, "expected " + std::string(wanted) + ", found " + found());
}

// Compares only the beginning: "nullable" yields null, and the rest fails at the next punctuation
// or at the end of the text.
bool JsonScanner::TakeWord(std::string_view word)
{
    Peek();
    if (!std::string_view(next_, end_).starts_with(word)) return false;
    next_ += word.size();
    return true;
}

void JsonScanner::Enter(const Place& place)
{
    // Objects and arrays are read recursively, so the limit protects the stack: 100 levels pass,
    // the 101st fails.
    if (++depth_ > 100) Fail(place, "nested too deeply");
}

unsigned JsonScanner::Hexadecimal(const Place& place)
{
    unsigned code = 0;
    // Parsing stops at the first other letter, so "12g4" ends after two digits and is refused.
    if (end_ - next_ < 4 || std::from_chars(next_, next_ + 4, code, 16).ptr != next_ + 4) Fail(place, "expected four hexadecimal digits");
    next_ += 4;
    return code;
}

void JsonScanner::AddEscaped(const Place& place)
{
    char letter = next_ == end_ ? '\0' : *next_++;
    // The two strings run in parallel: the n at index 5 of the first stands for the line feed at
    // index 5 of the second.
    constexpr std::string_view names = "\"\\/bfnrt", letters = "\"\\/\b\f\n\r\t";
    if (auto i = names.find(letter); i != names.npos) {
        unescaped_ += letters[i];
        return;
    }
    if (letter != 'u') Fail(place, "unknown escape sequence in a string");
    auto isSurrogate = [](unsigned code, unsigned first) { return code >= first && code < first + 0x400; };
    auto code = Hexadecimal(place);
    if (isSurrogate(code, 0xd800) && std::string_view(next_, end_).starts_with("\\u")) {
        // Remembers the end of the first escape, so that a second one that doesn't complete the
        // pair is read again on its own.
        auto* afterFirst = std::exchange(next_, next_ + 2);
        if (auto second = Hexadecimal(place); isSurrogate(second, 0xdc00)) code = 0x10000 + ((code - 0xd800) << 10) + (second - 0xdc00);
        else next_ = afterFirst;
    }
    if (code >= 0xd800 && code < 0xe000) code = 0xfffd;  // an unpaired surrogate
    AppendUtf8(unescaped_, code);
}

std::string_view JsonScanner::UnescapedText(const char* from, const Place& place)
{
    // Starts with the part before the first backslash, which Text has already passed.
    unescaped_.assign(from, next_);
    while (next_ != end_ && *next_ != '"') {
        if (*next_ == '\\') {
            ++next_;
            AddEscaped(place);
        } else unescaped_ += *next_++;
    }
    if (!Take('"')) Fail(place, "the string does not end");
    return unescaped_;
}

std::string_view JsonScanner::Text(const Place& place, std::string_view wanted)
{
    if (!Take('"')) FailWanting(wanted, place);
    auto* from = next_;
    while (next_ != end_ && *next_ != '"' && *next_ != '\\') ++next_;
    // A text that ends too early goes there as well, to be reported as a string without an end.
    if (next_ == end_ || *next_ == '\\') return UnescapedText(from, place);
    // The view ends before the closing quotation mark, and the position moves past it.
    return {from, next_++};
}

// Only collects letters that can occur in a number; whether "1-2" is one is decided by the
// conversion in the reader.
std::string_view JsonScanner::Number(const Place& place)
{
    Peek();
    auto* from = next_;
    while (next_ != end_ && (IsDigit(*next_) || std::string_view("+-.eE").find(*next_) != std::string_view::npos)) ++next_;
    if (from == next_) FailWanting("a number", place);
    return {from, next_};
}

// Passes the same place on to everything inside, so an error in a skipped value names what
// contains it.
void JsonScanner::Skip(const Place& place)
{
    auto letter = Peek();
    if (letter == '{') EachMember(place, [&](std::string_view) { Skip(place); });
    else if (letter == '[') EachItem(place, [&](const Place&) { Skip(place); });
    else if (letter == '"') Text(place);
    else if (!TakeWord("null") && !TakeWord("true") && !TakeWord("false")) Number(place);
}

}  // namespace Engine

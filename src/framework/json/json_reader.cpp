/*
 * Reads JSON in one pass by recursive descent, with at_ as the common position. ReadDocument
 * starts a tree, ReadMembers and ReadElements call ReadValue for its contents, and ReadValue
 * returns to ReadTree for a nested bracket. Entries of the open trees lie on two shared stacks,
 * from which Open takes those of one tree when it closes. Text without escapes stays a view of the
 * input; otherwise it is built in key_ or value_. Where the text breaks off between tokens, the
 * open trees close with what they have, while misplaced letters throw.
 */
#include "engine/text/utf8.h"
#include "framework/json/json_parser.h"
#include "framework/log/log.h"

#include <array>
#include <charconv>

namespace Halvene::Serialization::Json {

namespace {

// Each level is a recursion, so this limits the use of the call stack: the 257th open bracket
// fails.
constexpr int deepest = 256;

enum Letter : std::uint8_t { Plain = 0, Space = 1, EndsValue = 2, MayBeSpace = 4, Backslash = 8 };
constexpr auto letters = [] {
    std::array<std::uint8_t, 256> table{};
    for (unsigned char letter : {'\t', '\n', '\v', '\f', '\r', ' '}) table[letter] = Space;
    for (unsigned char letter : {',', '}', ']', '{', '[', '"'}) table[letter] = EndsValue;
    for (unsigned letter : {0xc2u, 0xe1u, 0xe2u, 0xe3u}) table[letter] = MayBeSpace;  // first bytes of the others
    table['\\'] = Backslash;
    return table;
}();
// The cast keeps bytes from 0x80 on from becoming negative indices where char is signed.
std::uint8_t KindOf(char letter) { return letters[static_cast<unsigned char>(letter)]; }

bool IsWideSpace(char32_t c)
{
    return c == 0x85 || c == 0xa0 || c == 0x1680 || (c >= 0x2000 && c <= 0x200a) || c == 0x2028 || c == 0x2029 || c == 0x202f ||
           c == 0x205f || c == 0x3000;
}

// Keeps only a view of the text, which must outlive the reader.
class Reader {
public:
    explicit Reader(std::string_view text) : text_(text) {}
    std::shared_ptr<PropertyTree> ReadDocument();

private:
    std::shared_ptr<PropertyTree> ReadTree();  // from its opening bracket to its closing one
    std::shared_ptr<PropertyTree> ReadMembers();
    std::shared_ptr<PropertyTree> ReadElements();
    void ReadValue(std::string_view key);  // does nothing if the text breaks off
    std::string_view UnquotedText();
    void SkipToEndOfValue();

    // A view of the original text, or of the buffer if there are escaped characters.
    template <class IsEnd> std::string_view TextUntil(IsEnd isEnd, std::string& buffer);
    std::string_view QuotedText(std::string& buffer);
    void AppendEscaped(std::string& buffer);
    char32_t CodeUnit();

    // The position can pass the end by one, because QuotedText steps over a closing quote even if
    // it is missing.
    bool IsAtEnd() const { return at_ >= text_.size(); }
    std::size_t WideSpaceLength() const;
    void SkipSpace();
    bool IsAtClosing();  // or at the end of the text

    std::string Excerpt(std::size_t from, std::size_t length) const;
    [[noreturn]] void Fail(std::string_view what) const;
    [[noreturn]] void FailAtLetter() const;

    // The entries read so far of the trees that are still open, the innermost last. Each tree takes its own when it ends.
    class Open;
    std::vector<PropertyTree::PropertyList::Entry> properties_;
    std::vector<PropertyTree::TreeList::Entry> trees_;

    std::string_view text_;
    std::size_t at_ = 0;
    int depth_ = 0;
    // There are two, because a key may still be a view of its buffer while its value is being
    // read.
    std::string key_;  // buffers
    std::string value_;
};

// Whole characters only.
std::string Reader::Excerpt(std::size_t from, std::size_t length) const
{
    // Bytes of the form 10xxxxxx continue a UTF-8 character. Both ends move past them, so an
    // excerpt of one byte at a two-byte letter holds both bytes.
    auto isInside = [&](std::size_t place) { return place < text_.size() && (text_[place] & 0xc0) == 0x80; };
    auto end = std::min(from + length, text_.size());
    while (isInside(from)) ++from;
    while (isInside(end)) ++end;
    return std::string(text_.substr(from, end - from));
}

void Reader::Fail(std::string_view what) const
{
    // Shows up to ten bytes before the error: at position 25 the excerpt runs from 15 to 45.
    throw InvalidJsonFormatException(fmt::format("JSON error at '{}' '{}': {}", at_, Excerpt(at_ < 10 ? 0 : at_ - 10, 30), what));
}

void Reader::FailAtLetter() const
{
    Fail(fmt::format("Read a '{}' character, but because currently not parsing neither key, nor value, this is not allowed.",
                     Excerpt(at_, 1)));
}

// Gives the length in bytes, such as 3 for U+3000, or 0 if there is no wide space here.
std::size_t Reader::WideSpaceLength() const
{
    auto rest = text_.substr(at_);
    return IsWideSpace(Engine::TakeCharacter(rest)) ? text_.size() - at_ - rest.size() : 0;
}

void Reader::SkipSpace()
{
    for (; !IsAtEnd(); ++at_) {
        auto kind = KindOf(text_[at_]);
        if (kind == Space) continue;
        auto length = kind == MayBeSpace ? WideSpaceLength() : 0;
        if (!length) return;
        // The loop adds the last byte: U+3000 moves by 2 here and by 1 there.
        at_ += length - 1;
    }
}

template <class IsEnd> std::string_view Reader::TextUntil(IsEnd isEnd, std::string& buffer)
{
    auto start = at_;
    while (!IsAtEnd() && text_[at_] != '\\' && !isEnd(text_[at_])) ++at_;
    auto plain = text_.substr(start, at_ - start);
    if (IsAtEnd() || text_[at_] != '\\') return plain;
    // Assigning also drops what an earlier text left in the buffer. The returned view lasts until
    // the buffer is used again.
    buffer = plain;
    while (!IsAtEnd() && !isEnd(text_[at_])) {
        // AppendEscaped consumes the escaped letter too, so an escaped quote is not taken for the
        // end.
        if (text_[at_] == '\\') AppendEscaped(buffer);
        else buffer += text_[at_++];
    }
    return buffer;
}

std::string_view Reader::QuotedText(std::string& buffer)
{
    ++at_;
    auto text = TextUntil([](char letter) { return letter == '"'; }, buffer);
    ++at_;
    return text;
}

char32_t Reader::CodeUnit()
{
    auto digits = text_.substr(std::min(at_, text_.size()), 4);
    auto first = std::min(digits.find_first_not_of(' '), digits.size());
    // If there are only spaces, npos + 1 wraps to 0, and first >= last rejects them. Otherwise
    // outer spaces are allowed: ' 41 ' gives 0x41.
    auto last = digits.find_last_not_of(' ') + 1;
    unsigned code = 0;
    auto end = digits.data() + last;
    if (digits.size() < 4 || first >= last || std::from_chars(digits.data() + first, end, code, 16).ptr != end)
        throw InvalidJsonFormatException(
            fmt::format("The incoming unicode sequence '0x{}' can not be parsed to an integer!", Excerpt(at_, 4)));
    at_ += 4;
    return code;
}

void Reader::AppendEscaped(std::string& buffer)
{
    ++at_;
    if (IsAtEnd()) Fail("The text ends within an escaped character.");
    constexpr std::string_view names = "\"\\/bfnrt", meanings = "\"\\/\b\f\n\r\t";
    if (auto found = names.find(text_[at_]); found != names.npos) {
        buffer += meanings[found];
        ++at_;
        return;
    }
    if (text_[at_] != 'u') {
        auto rest = text_.substr(at_);
        auto code = static_cast<unsigned>(Engine::TakeCharacter(rest));
        throw InvalidJsonFormatException(
            fmt::format("The incoming character '{}' ({}) is not a valid escaped character!", Excerpt(at_, 1), code));
    }
    ++at_;
    auto code = CodeUnit();
    if (code >= 0xd800 && code < 0xdc00 && text_.substr(at_, 2) == "\\u") {  // the first half of a surrogate pair
        auto afterFirst = at_;
        at_ += 2;
        auto second = CodeUnit();
        // For d83d and de00 this is 0x10000 + 0xf400 + 0x200 = 0x1f600. If the second is no
        // matching half, the position goes back so that it is read as an escape of its own.
        if (second >= 0xdc00 && second < 0xe000) code = 0x10000 + ((code - 0xd800) << 10) + (second - 0xdc00);
        else at_ = afterFirst;
    }
    // Half a pair has no UTF-8 form, so a lone one is replaced.
    constexpr char32_t unknown = 0xfffd;
    Engine::AppendUtf8(buffer, code >= 0xd800 && code < 0xe000 ? unknown : code);
}

// Stops on the comma or closing bracket without passing it, as the callers' loops need to see it.
void Reader::SkipToEndOfValue()
{
    for (; !IsAtEnd(); ++at_) {
        auto letter = text_[at_];
        if (letter == ',' || letter == '}' || letter == ']') return;
        if (letter == '"') Fail("Read a '\"' character, but currently parsing unenquoted value, this is not allowed!");
        if (letter == '{' || letter == '[') FailAtLetter();
    }
}

std::string_view Reader::UnquotedText()
{
    auto start = at_;
    // WideSpaceLength looks at at_, which fits because TextUntil tests the letter at that
    // position.
    auto isEnd = [this](char letter) {
        auto kind = KindOf(letter);
        return kind != Plain && kind != Backslash && (kind != MayBeSpace || WideSpaceLength());
    };
    auto text = TextUntil(isEnd, value_);
    // Reached when a delimiter stands in place of the value, as in {"a":,}.
    if (at_ == start) Fail("A value is missing here.");
    return text;
}

void Reader::ReadValue(std::string_view key)
{
    SkipSpace();
    if (IsAtEnd()) return;
    if (text_[at_] == '{' || text_[at_] == '[') {
        // Copied first, since the key may be a view of key_, which nested members overwrite.
        std::string name(key);
        auto tree = ReadTree();
        // Added only after the nested tree has closed, or that tree would take this entry as its
        // own.
        trees_.emplace_back(std::move(name), std::move(tree));
        return;
    }
    bool isQuoted = text_[at_] == '"';
    auto text = isQuoted ? QuotedText(value_) : UnquotedText();
    // Quotes decide the type, so "12" in quotes stays a string.
    auto type = isQuoted ? JsonObjectType::String : TypeOfUnquoted(text);
    if (!isQuoted && type == JsonObjectType::String)
        Log::ErrorFormat("The value {0} is not a proper unescaped value in JSON. This will throw exceptions in future updates", text);
    SkipToEndOfValue();
    // The end of the text may have cut the value short, so it counts only if a delimiter follows:
    // {"a":1,"b":23 keeps only a.
    if (!IsAtEnd()) properties_.emplace_back(std::string(key), PropertyText(std::string(text), type));
}

// Skips spaces first. After false, at_ stands on a letter that callers can read without checking
// for the end.
bool Reader::IsAtClosing()
{
    SkipSpace();
    return IsAtEnd() || text_[at_] == ']' || text_[at_] == '}';
}

// Remembers the height of both stacks when a tree begins. What lies above belongs to that tree,
// because nested trees remove their entries when they close.
class Reader::Open {
public:
    explicit Open(Reader& reader) : reader_(reader), properties_(reader.properties_.size()), trees_(reader.trees_.size()) {}

    std::shared_ptr<PropertyTree> Close(bool mayRepeatNames)
    {
        auto tree = std::make_shared<PropertyTree>(std::span(reader_.properties_).subspan(properties_),
                                                   std::span(reader_.trees_).subspan(trees_), mayRepeatNames);
        // Only after the tree is built, since its spans point into these vectors.
        reader_.properties_.erase(reader_.properties_.begin() + properties_, reader_.properties_.end());
        reader_.trees_.erase(reader_.trees_.begin() + trees_, reader_.trees_.end());
        // Steps over the closing bracket, whose kind sets the layout. If the text ended first, the
        // flag keeps its default.
        if (!reader_.IsAtEnd()) tree->HasSequentialLayout = reader_.text_[reader_.at_++] == ']';
        return tree;
    }

private:
    Reader& reader_;
    std::ptrdiff_t properties_, trees_;
};

std::shared_ptr<PropertyTree> Reader::ReadElements()
{
    Open list(*this);
    for (std::size_t index = 0; !IsAtClosing(); ++index) {
        // The index as name keeps the order across the two stacks: [5,{},6] gives the properties 0
        // and 2 and the tree 1.
        ReadValue(std::to_string(index));
        if (IsAtClosing()) break;
        if (text_[at_] != ',') FailAtLetter();
        ++at_;
        SkipSpace();
        // Unlike in objects, a comma before the closing bracket is an error, but the text may end
        // after it.
        if (!IsAtEnd() && IsAtClosing()) Fail("A value is missing here.");
    }
    return list.Close(false);
}

std::shared_ptr<PropertyTree> Reader::ReadMembers()
{
    Open object(*this);
    std::string_view key;
    while (!IsAtClosing()) {
        switch (text_[at_]) {
        case '"':
            key = QuotedText(key_);
            break;
        case ',':
            ++at_;
            break;
        case ':':
            if (key.empty()) Fail("Read a ':' character, but there is no key before it.");
            ++at_;
            // Taking the key away makes a second colon fail, as in "a":{}:5.
            ReadValue(std::exchange(key, {}));
            break;
        default:
            FailAtLetter();
        }
    }
    return object.Close(true);
}

std::shared_ptr<PropertyTree> Reader::ReadTree()
{
    if (++depth_ > deepest) Fail(fmt::format("It is nested deeper than {} levels.", deepest));
    // Only the opening bracket is passed here; Open::Close passes the closing one.
    auto tree = text_[at_++] == '[' ? ReadElements() : ReadMembers();
    --depth_;
    return tree;
}

std::shared_ptr<PropertyTree> Reader::ReadDocument()
{
    // An empty text goes on to ReadMembers, which closes at once and gives an empty tree.
    SkipSpace();
    bool hasBracket = !IsAtEnd() && (text_[at_] == '{' || text_[at_] == '[');
    return hasBracket ? ReadTree() : ReadMembers();  // an object's brackets may be missing
}

}  // namespace

std::shared_ptr<PropertyTree> GetPropertyTreeFromJson(std::string_view text) { return Reader(text).ReadDocument(); }

}  // namespace Halvene::Serialization::Json

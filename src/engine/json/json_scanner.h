// Splits JSON text into punctuation, names, strings and numbers. The reader interprets them.
#pragma once
#include "engine/json/json.h"

#include <string>
#include <string_view>

namespace Engine {

class JsonScanner {
public:
    // Where a value is in the text, for error messages.
    struct Place {
        const Place* outer = nullptr;
        std::string_view member;
        std::size_t index = 0;  // in a list, when there is no member name

        std::string Path() const;
    };

    explicit JsonScanner(std::string_view text) : next_(text.data()), begin_(text.data()), end_(text.data() + text.size()) {}

    char Peek()  // the next character that is not white space; 0 at the end
    {
        while (next_ != end_ && (*next_ == ' ' || *next_ == '\n' || *next_ == '\r' || *next_ == '\t')) ++next_;
        return next_ == end_ ? '\0' : *next_;
    }
    bool IsAtEnd() { return !Peek() && next_ == end_; }
    bool TakeWord(std::string_view word);
    std::string_view Text(const Place& place, std::string_view wanted = "a string");  // valid until the next text
    std::string_view Number(const Place& place);

    template <class ReadMember> void EachMember(const Place& place, ReadMember&& read);  // read(name)
    template <class ReadItem> void EachItem(const Place& place, ReadItem&& read);        // read(place of the item)
    void Skip(const Place& place);                                                       // any value

    [[noreturn]] void Fail(const Place& place, const std::string& what) const;
    [[noreturn]] void FailWanting(std::string_view wanted, const Place& place);

private:
    bool Take(char letter)
    {
        if (Peek() != letter || next_ == end_) return false;
        ++next_;
        return true;
    }
    void Enter(const Place& place);
    std::string_view UnescapedText(const char* from, const Place& place);
    void AddEscaped(const Place& place);
    unsigned Hexadecimal(const Place& place);

    const char* next_;
    const char* begin_;
    const char* end_;
    std::string unescaped_;
    int depth_ = 0;
};

template <class ReadMember> void JsonScanner::EachMember(const Place& place, ReadMember&& read)
{
    if (!Take('{')) FailWanting("an object", place);
    Enter(place);
    if (!Take('}')) {
        do {
            auto name = Text(place, "a member name");
            if (!Take(':')) FailWanting("a colon", place);
            read(name);
        } while (Take(','));
        if (!Take('}')) FailWanting("a comma or the end of the object", place);
    }
    --depth_;
}

template <class ReadItem> void JsonScanner::EachItem(const Place& place, ReadItem&& read)
{
    if (!Take('[')) FailWanting("an array", place);
    Enter(place);
    if (!Take(']')) {
        std::size_t index = 0;
        do read(Place{&place, {}, index++});
        while (Take(','));
        if (!Take(']')) FailWanting("a comma or the end of the array", place);
    }
    --depth_;
}

}  // namespace Engine

// JSON text under construction. It grows in large steps, since most of what is added is a letter or a short word.
#pragma once
#include <cstring>
#include <string>
#include <string_view>

namespace Halvene::Serialization::Json {

class JsonOutput {
public:
    JsonOutput& operator+=(char letter)
    {
        if (end_ == text_.size()) Grow(1);
        text_[end_++] = letter;
        return *this;
    }
    JsonOutput& operator+=(std::string_view text)
    {
        if (text_.size() - end_ < text.size()) Grow(text.size());
        std::memcpy(text_.data() + end_, text.data(), text.size());
        end_ += text.size();
        return *this;
    }
    void AddText(std::string_view text)  // escaped and in quotes
    {
        *this += '"';
        AddEscaped(text);
        *this += '"';
    }
    void AddEscaped(std::string_view text);

    // Ends a list or an object, whose members were each followed by a comma.
    void Close(char bracket)
    {
        if (text_[end_ - 1] == ',') --end_;
        *this += bracket;
    }
    std::string Take()
    {
        text_.resize(end_);
        return std::move(text_);
    }

private:
    void Grow(std::size_t more) { text_.resize(text_.size() * 2 + more + 256); }
    std::string text_;
    std::size_t end_ = 0;
};

}  // namespace Halvene::Serialization::Json

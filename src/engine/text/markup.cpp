/*
 * Reads tagged text from left to right, collecting the decoded characters and a new stretch
 * wherever the style changes. Open colors and sizes are stacks whose top is in force, while bold
 * is a count. A tag that cannot be read changes none of them and stays in the text.
 */
#include "engine/text/markup.h"

#include "engine/text/utf8.h"

#include <charconv>
#include <optional>

namespace Engine {

namespace {
IconNames icons;

std::string_view Unquoted(std::string_view value)
{
    if (value.size() >= 2 && value.front() == '"' && value.back() == '"') value = value.substr(1, value.size() - 2);
    return value;
}

// With a base of 40, "75%" gives 30 and "50" gives 50, while "50px" gives nothing. Writing
// !(number > 0) also turns away NaN, which from_chars accepts.
std::optional<float> ReadSize(std::string_view value, float base)
{
    float number = 0;
    auto [end, error] = std::from_chars(value.data(), value.data() + value.size(), number);
    std::string_view rest(end, value.data() + value.size());
    if (error != std::errc() || !(number > 0) || number > 10'000) return std::nullopt;
    if (rest == "%") return base * number / 100;
    return rest.empty() ? std::optional(number) : std::nullopt;
}

// Serves for one text, since Read moves the result out.
class MarkupReader {
public:
    explicit MarkupReader(const TextStyle& style) : base_(style), colors_{style.color}, sizes_{style.size} { BeginStretch(); }

    StyledText Read(std::string_view text)
    {
        while (!text.empty()) {
            auto open = text.find('<');
            Append(text.substr(0, open));
            if (open == text.npos) break;
            text.remove_prefix(open);
            auto close = text.find('>');
            // After an unreadable tag only its "<" is kept as text and reading goes on behind it.
            // So in "1 < 2 <b>x", the first try takes " 2 <b" for a tag and fails, but <b> is
            // still found.
            if (close != text.npos && ReadTag(text.substr(1, close - 1))) text.remove_prefix(close + 1);
            else Append(text.substr(0, 1)), text.remove_prefix(1);
        }
        return std::move(result_);
    }

private:
    void Append(std::string_view text) { result_.characters += DecodeUtf8(text); }

    bool ReadTag(std::string_view tag)
    {
        if (tag == "b") ++bold_;
        else if (tag == "/b") bold_ -= bold_ > 0;
        else if (tag == "/color") Close(colors_);
        else if (tag == "/size") Close(sizes_);
        else if (tag.starts_with("#")) return OpenColor(tag);
        else if (tag.starts_with("color=")) return OpenColor(Unquoted(tag.substr(6)));
        else if (tag.starts_with("size=")) {
            // A percentage refers to the base size, not to an enclosing size tag.
            auto size = ReadSize(Unquoted(tag.substr(5)), base_.size);
            if (!size) return false;
            sizes_.push_back(*size);
        } else if (tag.starts_with("sprite name=")) {
            auto icon = icons.find(Unquoted(tag.substr(12)));
            if (icon == icons.end()) return false;
            Append(icon->second);
        } else return false;
        BeginStretch();
        return true;
    }
    bool OpenColor(std::string_view value)
    {
        auto color = Color::Parse(value);
        if (!color) return false;
        colors_.push_back(*color);
        BeginStretch();
        return true;
    }
    template <class T> static void Close(std::vector<T>& open)
    {
        // The first entry is the base style. It stays even if there are too many closing tags, so
        // back() is valid.
        if (open.size() > 1) open.pop_back();
    }
    void BeginStretch()
    {
        auto& stretches = result_.stretches;
        TextStyle style{sizes_.back(), colors_.back(), base_.isBold || bold_ > 0};
        // Tags in a row change the same empty stretch instead of adding more. Neighbours can thus
        // end up with equal styles: "a<b></b>c" gives two plain stretches, at 0 and 1.
        if (!stretches.empty() && stretches.back().begin == result_.characters.size()) stretches.back().style = style;
        else if (stretches.empty() || stretches.back().style != style) stretches.push_back({result_.characters.size(), style});
    }

    StyledText result_;
    TextStyle base_;
    std::vector<Color> colors_;
    std::vector<float> sizes_;
    int bold_ = 0;
};
}  // namespace

const IconNames& NamedIcons() { return icons; }
void SetNamedIcons(IconNames names) { icons = std::move(names); }

StyledText PlainText(std::string_view text, const TextStyle& style) { return {DecodeUtf8(text), {{0, style}}}; }
StyledText ReadMarkup(std::string_view text, const TextStyle& style) { return MarkupReader(style).Read(text); }

}  // namespace Engine

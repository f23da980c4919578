#include "engine/text/text_layout.h"

#include <algorithm>

namespace Engine {

namespace {

struct Line {
    const ShapedText::Paragraph* paragraph;
    std::uint32_t begin, end;  // characters; blanks at the end of a broken line are left out
    float width;
    float height;
    float capitalHeight;
};

bool IsBlank(char32_t c) { return c == ' ' || c == '\t' || c == 0x3000 || c == 0x200b; }
bool IsIdeograph(char32_t c)
{
    return (c >= 0x2e80 && c < 0xa000) || (c >= 0xac00 && c < 0xd7b0) || (c >= 0xf900 && c < 0xfb00) || (c >= 0xff00 && c < 0xffe0);
}
bool IsKatakana(char32_t c) { return c >= 0x30a1 && c <= 0x30fe; }  // used for foreign words, which are not split
bool IsHiragana(char32_t c) { return c >= 0x3041 && c <= 0x309f; }
bool IsClosingMark(char32_t c) { return std::u32string_view(U"、。，．！？：；）」』】〉》").find(c) != std::u32string_view::npos; }
bool MayNotBeginLine(char32_t c) { return IsClosingMark(c) || c == U'ー' || c == U'々'; }
bool IsLetter(char32_t c) { return (c >= 'A' && c <= 'Z') || (c >= 'a' && c <= 'z') || (c >= 0xc0 && c < 0x530); }
bool EndsWord(char32_t c) { return IsBlank(c) || c == '-' || c == 0xad; }
bool BreaksBetween(char32_t before, char32_t after)
{
    if (IsBlank(after)) return false;
    if (EndsWord(before)) return true;
    if (IsKatakana(before) && IsKatakana(after)) return false;
    return (IsIdeograph(before) || IsIdeograph(after)) && !MayNotBeginLine(after);
}

// Where a reader would pause. Japanese is written without blanks, but its phrases mostly end in hiragana, and few begin with it. A
// one-letter word, of which Russian has many, belongs to the next word.
bool IsBetweenPhrases(std::u32string_view text, std::size_t at)
{
    auto before = text[at - 1], after = text[at];
    if (before == ' ' && at > 1 && IsLetter(text[at - 2]) && (at == 2 || IsBlank(text[at - 3]))) return false;
    return EndsWord(before) || IsClosingMark(before) || (IsHiragana(before) && !IsHiragana(after));
}

// The width of each character. If a glyph stands for several, all of its width counts for the first.
std::vector<float> Advances(const ShapedText& text)
{
    std::vector<float> advances(text.characters.size());
    for (auto& paragraph : text.paragraphs)
        for (auto& run : paragraph.runs)
            for (auto& glyph : run.glyphs) advances[glyph.character] += glyph.advance;
    return advances;
}

class LineBreaker {
public:
    LineBreaker(const ShapedText& text, const TextArrangement& arrangement)
        : text_(text),
          arrangement_(arrangement),
          advances_(Advances(text))
    {
    }

    const std::vector<Line>& Break(float longestLine)
    {
        lines_.clear();
        splitPhrases_ = 0;
        for (auto& paragraph : text_.paragraphs) {
            auto begin = paragraph.begin;
            while (arrangement_.wraps) {
                auto next = NextBreak(begin, paragraph.end, longestLine);
                if (next == paragraph.end) break;
                if (!IsBetweenPhrases(text_.characters, next)) ++splitPhrases_;
                Add(paragraph, begin, next);
                begin = next;
            }
            Add(paragraph, begin, paragraph.end);
        }
        return lines_;
    }
    Vector2 Size() const
    {
        Vector2 size(0);
        for (auto& line : lines_) size = {std::max(size.x, line.width), size.y + line.height};
        return size;
    }
    // Breaks the text into as many lines as before, but of about the same length, so that no word is left alone on the last line.
    void Balance(float longestLine)
    {
        auto lineCount = lines_.size();
        int splitPhrases = splitPhrases_;
        float tooShort = 0, enough = longestLine;
        for (int i = 0; i < 8; ++i) {
            float width = (tooShort + enough) / 2;
            bool isAsGood = Break(width).size() == lineCount && splitPhrases_ <= splitPhrases;
            (isAsGood ? enough : tooShort) = width;
        }
        Break(enough);
    }

private:
    std::uint32_t NextBreak(std::uint32_t begin, std::uint32_t end, float longestLine) const
    {
        float width = 0;
        auto possible = end, withinPhrase = end;
        for (auto at = begin; at < end; ++at) {
            if (at > begin && BreaksBetween(text_.characters[at - 1], text_.characters[at]))
                (IsBetweenPhrases(text_.characters, at) ? possible : withinPhrase) = at;
            width += advances_[at];
            if (width <= longestLine + 0.01f || IsBlank(text_.characters[at])) continue;
            if (possible != end) return possible;
            if (withinPhrase != end) return withinPhrase;
        }
        return end;
    }
    void Add(const ShapedText::Paragraph& paragraph, std::uint32_t begin, std::uint32_t end)
    {
        if (end < paragraph.end)
            while (end > begin && IsBlank(text_.characters[end - 1])) --end;
        Line line{&paragraph, begin, end, 0, 0, 0};
        for (auto at = begin; at < end; ++at) line.width += advances_[at];
        const ShapedRun* first = nullptr;
        for (auto& run : paragraph.runs) {
            if (run.begin >= std::max(end, begin + 1) || run.end <= begin) continue;
            if (!first) first = &run;
            line.height = std::max(line.height, run.font->LineHeight() * run.style.size);
            line.capitalHeight = std::max(line.capitalHeight, run.font->CapitalHeight() * run.style.size);
        }
        if (!first && !lines_.empty()) line.height = lines_.back().height, line.capitalHeight = lines_.back().capitalHeight;
        else line.height *= arrangement_.lineSpacing;
        lines_.push_back(line);
    }

    const ShapedText& text_;
    const TextArrangement& arrangement_;
    std::vector<float> advances_;
    std::vector<Line> lines_;
    int splitPhrases_ = 0;
};

// The runs of a line from left to right: those of each level are reversed, beginning with the highest.
std::vector<const ShapedRun*> VisualOrder(const Line& line)
{
    std::vector<const ShapedRun*> runs;
    int highest = 0;
    for (auto& run : line.paragraph->runs)
        if (run.begin < line.end && run.end > line.begin) runs.push_back(&run), highest = std::max<int>(highest, run.level);
    for (int level = highest; level > 0; --level)
        for (auto begin = runs.begin(); begin != runs.end();) {
            auto isInside = [level](const ShapedRun* run) { return run->level >= level; };
            begin = std::find_if(begin, runs.end(), isInside);
            auto end = std::find_if_not(begin, runs.end(), isInside);
            std::reverse(begin, end);
            begin = end;
        }
    return runs;
}

void Place(const Line& line, Vector2 pen, float scale, std::vector<PlacedGlyph>& glyphs)
{
    for (auto* run : VisualOrder(line))
        for (auto& glyph : run->glyphs) {
            if (glyph.character < line.begin || glyph.character >= line.end) continue;
            Vector2 place = pen + Vector2(glyph.offsetX, glyph.offsetY) * scale;
            glyphs.push_back({run->font, glyph.glyph, glyph.character, run->style.size * scale, place, glyph.advance * scale,
                              run->style.color, run->level % 2 == 1});
            pen.x += glyph.advance * scale;
        }
}

// The largest scale at which the text, broken into lines, fits its box.
float ScaleToFit(LineBreaker& breaker, const ShapedText& text, const TextArrangement& arrangement, Rect box)
{
    if (arrangement.smallestScale >= 1) return 1;
    auto mostLines = std::max(static_cast<std::size_t>(arrangement.mostLines), text.paragraphs.size());
    auto fits = [&](float scale) {
        auto lineCount = breaker.Break(box.width / scale).size();
        auto size = breaker.Size() * scale;
        return size.x <= box.width + 0.5f && size.y <= box.height + 0.5f && (arrangement.mostLines == 0 || lineCount <= mostLines);
    };
    if (fits(1)) return 1;
    float fitting = arrangement.smallestScale, tooLarge = 1;
    for (int i = 0; i < 8; ++i) {
        float scale = (fitting + tooLarge) / 2;
        (fits(scale) ? fitting : tooLarge) = scale;
    }
    return fitting;
}

}  // namespace

Vector2 Measure(const ShapedText& text, const TextArrangement& arrangement, float longestLine)
{
    LineBreaker lines(text, arrangement);
    lines.Break(longestLine);
    return lines.Size();
}

PlacedText Arrange(const ShapedText& text, const TextArrangement& arrangement, Rect box)
{
    LineBreaker breaker(text, arrangement);
    PlacedText placed;
    placed.scale = ScaleToFit(breaker, text, arrangement, box);
    const auto& lines = breaker.Break(box.width / placed.scale);
    if (lines.size() > text.paragraphs.size() && HorizontalShare(arrangement.alignment) == 0.5f) breaker.Balance(box.width / placed.scale);
    placed.size = breaker.Size() * placed.scale;
    placed.lineCount = static_cast<int>(lines.size());
    placed.glyphs.reserve(text.characters.size());

    float top = box.Top() - (box.height - placed.size.y) * ShareFromTop(arrangement.alignment);
    for (auto& line : lines) {
        float left = box.x + (box.width - line.width * placed.scale) * HorizontalShare(arrangement.alignment);
        float baseLine = top - (line.height + line.capitalHeight) / 2 * placed.scale;  // centres capitals vertically in their line
        Place(line, {left, baseLine}, placed.scale, placed.glyphs);
        top -= line.height * placed.scale;
    }
    return placed;
}

}  // namespace Engine

/*
 * Turns a label's key and values into the text it shows and lays that text out. Say stores the
 * input and reports a change; Shown then picks between the translation and Written, the English
 * text with its values. ShapeContent shapes that choice and notes in isTranslated_ whether it
 * differs from the English one. Placed reads this note after it has fetched the shaped text, and
 * gives a translation the room that the English text would take.
 */
#include "presentation/localization/label.h"

#include "framework/core/core.h"
#include "framework/localization/text_format.h"
#include "presentation/localization/localization_service.h"

#include <glm/common.hpp>

namespace Halvene::UI {

using Localization::LocalizationService;
using Utility::TextCaseFormat;

namespace {
// Numbers, single letters and pictures are the same in most languages, so they may lack a translation.
bool HasWords(std::string_view text)
{
    // Two letters in a row outside of tags make a word: "<b>x2</b>" has none, since the b's are
    // inside tags and x stands alone. Only the letters A to Z count.
    bool isTag = false, wasLetter = false;
    for (char c : text) {
        if (c == '<' || c == '>') isTag = c == '<';
        bool isLetter = !isTag && ((c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z'));
        if (isLetter && wasLetter) return true;
        wasLetter = isLetter;
    }
    return false;
}

// If the first line reads from right to left, so do all others, whatever they begin with.
std::string WithDirection(std::string text)
{
    if (!Utility::TextUtility::IsCharacterRAndAlCat(text, 0)) return text;
    // The search goes on behind the line break, so the inserted mark, which contains no line
    // break, cannot stop the loop from ending.
    for (auto end = text.find('\n'); end != text.npos; end = text.find('\n', end + 1)) text.insert(end + 1, "\u200f");
    return text;
}

// Enlarges the box to make room for a text of that size, without moving the text.
Engine::Rect WithRoomFor(Engine::Vector2 size, Engine::Rect box, Engine::Alignment alignment)
{
    // A text 120 wide in a box 100 wide has 20 more; with a horizontal share of 0.5, the box
    // starts 10 further left and becomes 120 wide.
    auto more = glm::max(size - Engine::Vector2(box.width, box.height), Engine::Vector2(0));
    return {box.x - more.x * HorizontalShare(alignment), box.y - more.y * (1 - ShareFromTop(alignment)), box.width + more.x,
            box.height + more.y};
}
}  // namespace

void Label::Say(std::string said, std::vector<std::string> values, bool isPlain)
{
    // Must be compared before the text is moved away. The same key with other values changes what
    // is shown, too, so that case reports the change itself.
    bool isSame = said == GetText();
    if (isSame && values == parameters && isPlain == useNonLocalizedTextInput) return;
    parameters = std::move(values);
    useNonLocalizedTextInput = isPlain;
    if (isSame) ContentChanged();
    else Text::SetText(std::move(said));
}

std::string Label::Written() const
{
    if (parameters.empty()) return InCase(GetText());
    // If the values do not fit the text, it is shown with its placeholders.
    return InCase(Localization::FormatText(GetText(), parameters).value_or(GetText()));
}

bool Label::NeedsTranslation() const { return MayBeTranslated() && HasWords(GetText()); }

std::string Label::Shown() const
{
    auto* languages = MayBeTranslated() ? Core::GetService<LocalizationService>() : nullptr;
    auto* language = languages ? languages->ActiveLanguage() : nullptr;
    // A text such as "x2" without a translation stops here, so GetStringFormat does not log it as
    // missing.
    if (!language || (!HasWords(GetText()) && !languages->TryGetString(GetText(), *language))) return Written();
    return WithDirection(InCase(languages->GetStringFormat(GetText(), parameters), language->CultureInfoName()));
}

std::string Label::InCase(std::string said, std::string_view culture) const
{
    bool hasTags = said.find('<') != said.npos;  // tags are only recognized in lower case
    return caseFormat == TextCaseFormat::Raw || hasTags ? said : Utility::TextUtility::ToCase(said, caseFormat, culture);
}

Engine::ShapedText Label::ShapeContent()
{
    auto said = Shown();
    isTranslated_ = said != Written();
    return ShapeAs(said, FontName());
}

Engine::PlacedText Label::Placed()
{
    auto& said = Shaped();
    auto box = GetRect().Area();
    auto arrangement = Arrangement();
    arrangement.mostLines = maxWrapLines;
    constexpr float asNecessary = 0.001f;
    if (!HasTags() && arrangement.smallestScale < 1) arrangement.smallestScale = asNecessary;
    if (isTranslated_) {
        // The English text is arranged with its own limit for shrinking, so this must come before
        // smallestScale is lowered. If it overflows the box, the translation may take up as much
        // room.
        auto written = Arrange(ShapeAs(Written(), FontName()), arrangement, box);
        box = WithRoomFor(written.size, box, arrangement.alignment);
        arrangement.smallestScale = asNecessary;
    }
    return Arrange(said, arrangement, box);
}

}  // namespace Halvene::UI

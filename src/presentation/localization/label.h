// The texts of windows, which follow the player's language. Where a template says `Text`, it gets a label. What it says is written in
// English, and that is the key of its translations:
//
//     Text: { text: Try again }                      # in a template
//     _round->SetText("Round: {0}/{1}", round, rounds);
//     _time->SetTextDirectly(TimeLeft(seconds));     // numbers, names and what else is the same in every language
//
// A translation shrinks until it fits where the English text does. A text with its tags off was written by a player and is not translated.
#pragma once
#include "engine/canvas/graphics/text.h"
#include "framework/utilities/text_utility.h"

#include <fmt/format.h>

namespace Halvene::UI {

class Label final : public Engine::Text {
public:
    void SetText(std::string key) override { Say(std::move(key), {}); }
    void SetText(std::string key, std::vector<std::string> values) { Say(std::move(key), std::move(values)); }
    template <class... Values>
        requires(sizeof...(Values) > 0)
    void SetText(std::string key, const Values&... values)
    {
        Say(std::move(key), {fmt::format("{}", values)...});
    }
    void SetTextDirectly(std::string said) { Say(std::move(said), {}, true); }
    std::string Shown() const;      // what it says now
    bool NeedsTranslation() const;  // "+5s" and "x2" may have one, but do without

    void Renew() { ContentChanged(); }  // the language is another one
    Engine::PlacedText Placed() override;

protected:
    Engine::ShapedText ShapeContent() override;

private:
    void Say(std::string said, std::vector<std::string> values, bool isPlain = false);
    bool MayBeTranslated() const { return HasTags() && !useNonLocalizedTextInput; }
    std::string Written() const;  // in English, with its values
    std::string InCase(std::string said, std::string_view culture = {}) const;

    std::vector<std::string> parameters;
    bool useNonLocalizedTextInput = false;                              // the text is no key
    Utility::TextCaseFormat caseFormat = Utility::TextCaseFormat::Raw;  // not of texts with tags
    int maxWrapLines = 0;                                               // above 0: a text that shrinks takes no more lines
    bool isTranslated_ = false;

public:
    FIELDS_OF(Engine::Text, Label, parameters, useNonLocalizedTextInput, caseFormat, maxWrapLines)
};

}  // namespace Halvene::UI

// The texts of windows, shown in the player's language. Each `Text` in a template becomes a label. Its text is written in English, which is
// also the key of the translations:
//
//     Text: { text: Try again }                      # in a template
//     _round->SetText("Round: {0}/{1}", round, rounds);
//     _time->SetTextDirectly(TimeLeft(seconds));     // numbers, names and other texts that are the same in every language
//
// A translation shrinks until it fits where the English text does. A text with tags turned off was written by a player: it is not
// translated, and if it may shrink, it does so until it fits.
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
    bool NeedsTranslation() const;  // "+5s" and "x2" can have one but do not need it

    void Renew() { ContentChanged(); }  // the language has changed
    Engine::PlacedText Placed() override;

protected:
    Engine::ShapedText ShapeContent() override;

private:
    void Say(std::string said, std::vector<std::string> values, bool isPlain = false);
    bool MayBeTranslated() const { return HasTags() && !useNonLocalizedTextInput; }
    std::string Written() const;  // in English, with its values
    std::string InCase(std::string said, std::string_view culture = {}) const;

    std::vector<std::string> parameters;
    bool useNonLocalizedTextInput = false;                              // the text is not a key
    Utility::TextCaseFormat caseFormat = Utility::TextCaseFormat::Raw;  // ignored for texts with tags
    int maxWrapLines = 0;                                               // above 0: the most lines that a shrinking text may take
    bool isTranslated_ = false;

public:
    FIELDS_OF(Engine::Text, Label, parameters, useNonLocalizedTextInput, caseFormat, maxWrapLines)
};

}  // namespace Halvene::UI

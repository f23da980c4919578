/*
 * Reads, writes and evaluates the text form of key frames. Parse works through a view of the text
 * from which its helpers cut what they recognise, and anything unexpected makes the whole result
 * empty. At relies on the strictly rising times that Parse enforces.
 */
#include "engine/animation/key_frames.h"

#include <fmt/format.h>
#include <glm/common.hpp>

#include <algorithm>
#include <charconv>

namespace Engine {

namespace {
// If nothing but spaces is left, the search gives npos, and the minimum then empties the view.
void SkipSpaces(std::string_view& text) { text.remove_prefix(std::min(text.find_first_not_of(" \n"), text.size())); }

std::optional<float> TakeNumber(std::string_view& text)
{
    // from_chars does not skip leading spaces itself.
    SkipSpaces(text);
    float number = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error != std::errc()) return std::nullopt;
    text.remove_prefix(static_cast<std::size_t>(end - text.data()));
    SkipSpaces(text);
    return number;
}
bool IsLetter(char letter) { return (letter >= 'A' && letter <= 'Z') || (letter >= 'a' && letter <= 'z'); }

bool Take(std::string_view& text, char wanted)
{
    if (!text.starts_with(wanted)) return false;
    text.remove_prefix(1);
    return true;
}
}  // namespace

std::optional<KeyFrames> KeyFrames::Parse(std::string_view text)
{
    KeyFrames frames;
    do {
        auto time = TakeNumber(text);
        // Equal times are refused too, since At divides by their difference.
        if (!time || !Take(text, ':') || (!frames.keys_.empty() && *time <= frames.Length())) return std::nullopt;
        auto first = TakeNumber(text);
        if (!first) return std::nullopt;
        // The first number fills all four parts and later ones overwrite theirs: "5 100" becomes
        // 5, 100, 5, 5.
        KeyFrame key{*time, Vector4(*first)};
        for (; key.count < 4 && !text.empty() && text[0] != ',' && !IsLetter(text[0]); ++key.count) {
            auto next = TakeNumber(text);
            if (!next) return std::nullopt;
            key.value[key.count] = *next;
        }
        if (!text.empty() && IsLetter(text[0])) {
            auto word = text.substr(0, text.find_first_of(", \n"));
            key.easing = EnumeratorNamed<Easing>(word);
            if (!key.easing) return std::nullopt;
            text.remove_prefix(word.size());
            SkipSpaces(text);
        }
        frames.keys_.push_back(key);
    } while (Take(text, ','));
    // A fifth number is left over here and fails; a trailing comma fails earlier, for want of a
    // time.
    return text.empty() ? std::optional(std::move(frames)) : std::nullopt;
}

std::string KeyFrames::ToString() const
{
    std::string text;
    for (auto& key : keys_) {
        text += fmt::format("{}{}:", text.empty() ? "" : ", ", key.time);
        for (int i = 0; i < key.count; ++i) text += fmt::format(" {}", key.value[i]);
        if (key.easing) text += fmt::format(" {}", NameOf(*key.easing));
    }
    return text;
}

Vector4 KeyFrames::At(float time, Easing easing) const
{
    if (keys_.empty()) return Vector4(0);
    auto after = std::ranges::upper_bound(keys_, time, {}, &KeyFrame::time);
    if (after == keys_.begin()) return after->value;
    auto& before = after[-1];
    if (after == keys_.end()) return before.value;
    float share = (time - before.time) / (after->time - before.time);
    // The later key's easing counts: for "0: 0, 0.2: 1.1 InQuad" at 0.1, the share 0.5 eases to
    // 0.25 and gives 0.275.
    return before.value + (after->value - before.value) * Ease(after->easing.value_or(easing), share);
}

}  // namespace Engine

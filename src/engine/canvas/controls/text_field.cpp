#include "engine/canvas/controls/text_field.h"

#include "engine/canvas/pointers/canvas_pointers.h"
#include "engine/text/fonts.h"
#include "engine/text/utf8.h"
#include "engine/time/clock.h"
#include "engine/window/clipboard.h"
#include "engine/window/typing.h"

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {
std::u32string OnOneLine(std::string_view text)
{
    auto characters = DecodeUtf8(text);
    std::erase_if(characters, [](char32_t c) { return c < 0x20 || c == 0x7f; });
    return characters;
}

// Many emoji consist of several characters, which the caret never separates.
bool IsWithinEmoji(const PlacedText& placed, std::size_t place, std::size_t end)
{
    const PlacedGlyph* last = nullptr;  // in reading order, up to that place
    for (auto& glyph : placed.glyphs)
        if (glyph.character <= place && (!last || glyph.character > last->character)) last = &glyph;
    return last && last->character < place && place < end && last->font == &Fonts::Installed().Emoji();
}
}  // namespace

void TextField::SetText(std::string value)
{
    auto characters = OnOneLine(value);
    if (characterLimit > 0 && characters.size() > static_cast<std::size_t>(characterLimit))
        characters.resize(static_cast<std::size_t>(characterLimit));
    caretPlace_ = std::min(caretPlace_, characters.size());
    isAllSelected_ = false;
    value = EncodeUtf8(characters);
    bool isChange = value != text;
    text = std::move(value);
    Show();
    if (isChange) changed.Raise(text);
}

void TextField::Focus()
{
    if (IsInteractable()) CanvasPointers::Current().Select(Handle<ISelectable>(this));
}

void TextField::OnSelected()
{
    if (!IsInteractable()) return CanvasPointers::Current().Select(nullptr);  // if it stayed selected, the next touch would have no effect
    isFocused_ = true;
    finished_.clear();
    lastTouch_ = Clock::Current().UnscaledNow();
    SelectAll();
    selected.Raise(text);
}

void TextField::OnDeselected()
{
    if (!std::exchange(isFocused_, false)) return;
    FinishComposing();
    EndTyping();
    Show();
    ended.Raise(text);
}

void TextField::OnPointerDown(const PointerEvent& event)
{
    if (!isFocused_) return;
    FinishComposing();
    constexpr double doubleClick = 0.4;  // seconds
    auto now = Clock::Current().UnscaledNow();
    if (now - std::exchange(lastTouch_, now) < doubleClick) return SelectAll();
    if (!label) return;
    auto placed = label->Placed();
    auto x = label->GetRect().FromScreen(event.position).x;
    auto distance = [&](std::size_t place) { return std::abs(CaretX(placed, place) - x); };
    std::size_t nearest = 0;
    for (std::size_t place = 1, end = DecodeUtf8(text).size(); place <= end; ++place)
        if (distance(place) <= distance(nearest) && !IsWithinEmoji(placed, place, end)) nearest = place;
    MoveCaret(nearest);
}

void TextField::OnDisabled()
{
    if (isFocused_) CanvasPointers::Current().Select(nullptr);
}

void TextField::OnUpdate()
{
    if (!isFocused_) return;
    if (!IsInteractable()) return CanvasPointers::Current().Select(nullptr);
    for (auto& stroke : std::vector(Input::Current().Strokes().begin(), Input::Current().Strokes().end()))
        if (isFocused_) Type(stroke);
    if (caret) caret->GetObject().SetActive(isFocused_ && !isAllSelected_ && std::fmod(Clock::Current().UnscaledNow(), 1.0) < 0.6);
}

void TextField::Type(const Stroke& stroke)
{
    if (stroke.isUnfinished) return Compose(stroke.text);
    if (stroke.text.empty() && stroke.key >= Key{' '} && stroke.key < Key::Delete) return;  // its text follows
    if (!stroke.text.empty() && stroke.text == finished_) return finished_.clear();
    bool isFromKey = stroke.text.size() < 2 && stroke.text != composed_;  // not from an input method
    if (isFromKey) FinishComposing();
    else composed_.clear();
    auto characters = DecodeUtf8(text);
    // What the key replaces: the selected text, or nothing at the caret.
    auto from = isAllSelected_ ? 0 : std::min(caretPlace_, characters.size());
    auto to = isAllSelected_ ? characters.size() : from;
    auto placed = label ? label->Placed() : PlacedText();
    auto previous = from - (from > 0), next = to + (to < characters.size());
    while (IsWithinEmoji(placed, previous, characters.size())) --previous;
    while (IsWithinEmoji(placed, next, characters.size())) ++next;
    std::u32string typed;
    switch (stroke.key) {
    case Key::Enter:
        return CanvasPointers::Current().Select(nullptr);
    case Key::Left:
        return MoveCaret(previous);
    case Key::Right:
        return MoveCaret(next);
    case Key::Home:
        return MoveCaret(0);
    case Key::End:
        return MoveCaret(characters.size());
    case Key::SelectAll:
        return SelectAll();
    case Key::Copy:
    case Key::Cut:
        if (isAllSelected_) CopyToClipboard(text);
        if (stroke.key == Key::Copy) return;
        break;
    case Key::Backspace:
        from = previous;
        break;
    case Key::Delete:
        to = next;
        break;
    default:
        typed = OnOneLine(stroke.key == Key::Paste ? ReadClipboard() : stroke.text);
        if (typed.empty()) return;
    }
    characters.erase(from, to - from);
    auto limit = characterLimit > 0 ? static_cast<std::size_t>(characterLimit) : std::u32string::npos;
    typed.resize(std::min(typed.size(), limit - std::min(characters.size(), limit)));
    characters.insert(from, typed);
    caretPlace_ = from + typed.size();
    SetText(EncodeUtf8(characters));
}

void TextField::Compose(const std::string& unfinished)
{
    if (isAllSelected_ && !unfinished.empty()) Type({.key = Key::Delete, .text = {}});
    if (!unfinished.empty()) finished_.clear();
    composed_ = unfinished;
    Show();
}

// Makes the unfinished text part of the field's text, where the player sees it. An input method may report it as finished only after the
// key or touch that has ended it.
void TextField::FinishComposing()
{
    auto finished = std::exchange(composed_, {});
    if (finished.empty()) return;
    EndTyping();
    Type({.key = {}, .text = finished});
    finished_ = finished;
}

void TextField::SelectAll()
{
    MoveCaret(DecodeUtf8(text).size());
    isAllSelected_ = !text.empty();
    Show();
}

void TextField::MoveCaret(std::size_t place)
{
    caretPlace_ = place;
    isAllSelected_ = false;
    Show();
}

float TextField::CaretX(const PlacedText& placed, std::size_t place) const
{
    const PlacedGlyph *first = nullptr, *before = nullptr;  // in reading order; `before` is the last one before the caret
    auto end = DecodeUtf8(label->GetText()).size();         // where the characters of `before` end: the ligature "ffi" has three
    for (auto& glyph : placed.glyphs) {
        if (glyph.character >= place) end = std::min<std::size_t>(end, glyph.character);
        if (glyph.advance <= 0) continue;  // an accent
        if (!first || glyph.character < first->character) first = &glyph;
        bool isLater = !before || glyph.character > before->character || (glyph.character == before->character && !glyph.isRightToLeft);
        if (glyph.character < place && isLater) before = &glyph;
    }
    if (before) {
        float share = static_cast<float>(place - before->character) / static_cast<float>(end - before->character);
        return before->pen.x + before->advance * (before->isRightToLeft ? 1 - share : share);
    }
    return first ? first->pen.x + (first->isRightToLeft ? first->advance : 0) : label->GetRect().Area().x;
}

void TextField::Show()
{
    if (placeholder) placeholder->SetActive(text.empty() && !isFocused_);
    if (!label) return;
    auto shown = DecodeUtf8(text), composed = OnOneLine(composed_);
    shown.insert(std::min(caretPlace_, shown.size()), composed);
    label->SetTags(false);
    label->SetText(EncodeUtf8(shown));
    auto placed = label->Placed();
    if (caret) {
        caret->GetObject().SetActive(isFocused_ && !isAllSelected_);
        caret->SetAnchors({0, 0.5f}, {0, 0.5f});
        caret->SetAnchoredPosition({CaretX(placed, caretPlace_ + composed.size()) - label->GetRect().Area().x, 0});
        Vector2 low = caret->WorldCorners()[0], high = caret->WorldCorners()[2];
        if (isFocused_) BeginTyping({low.x, low.y, high.x - low.x, high.y - low.y});
    }
    if (selection) {
        selection->GetObject().SetActive(isFocused_ && isAllSelected_);
        selection->SetSize(Axis::Horizontal, placed.size.x);
    }
}

}  // namespace Engine

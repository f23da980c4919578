/*
 * Edits one line of UTF-8 text by decoding it, so that places count characters and not bytes.
 * OnUpdate hands each stroke to Type, which passes it to Compose, Write or Press; their edits meet
 * in Replace, which sets the caret and ends in SetText, where listeners are told. Unfinished text
 * from an input method stays out of the field's text and is only shown, until FinishComposing
 * takes it over. Focus comes and goes through CanvasPointers, which calls back.
 */
#include "engine/canvas/controls/text_field.h"

#include "engine/canvas/pointers/canvas_pointers.h"
#include "engine/text/utf8.h"
#include "engine/time/clock.h"
#include "engine/window/clipboard.h"
#include "engine/window/typing.h"

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {
// Drops control characters, line breaks and tabs among them: "a", a line break and "b" become
// "ab".
std::u32string OnOneLine(std::string_view text)
{
    auto characters = DecodeUtf8(text);
    std::erase_if(characters, [](char32_t c) { return c < 0x20 || c == 0x7f; });
    return characters;
}
}  // namespace

void TextField::SetText(std::string value)
{
    auto characters = OnOneLine(value);
    if (characterLimit > 0 && characters.size() > static_cast<std::size_t>(characterLimit))
        characters.resize(static_cast<std::size_t>(characterLimit));
    isAllSelected_ = false;
    value = EncodeUtf8(characters);
    // Compared after cleaning and shortening, so a value that comes out the same raises nothing.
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
    // Otherwise text taken over during an earlier focus could swallow the first thing typed now.
    finished_.clear();
    lastTouch_ = Clock::Current().UnscaledNow();
    SelectAll();
    selected.Raise(text);
}

void TextField::OnDeselected()
{
    // The flag falls first, so that Show doesn't begin typing again while the last composed text
    // is inserted. A field that never got the focus reports no end.
    if (!std::exchange(isFocused_, false)) return;
    FinishComposing();
    EndTyping();
    Show();
    ended.Raise(text);
}

void TextField::OnPointerDown(const PointerEvent& event)
{
    // The touch that gives the focus leaves the whole text selected either way: before OnSelected
    // it is ignored here, and right after it, it counts as a double click.
    if (!isFocused_) return;
    FinishComposing();
    constexpr double doubleClick = 0.4;  // seconds
    auto now = Clock::Current().UnscaledNow();
    if (now - std::exchange(lastTouch_, now) < doubleClick) return SelectAll();
    if (label) MoveCaret(Places().Nearest(label->GetRect().FromScreen(event.position).x));
}

void TextField::OnDisabled()
{
    if (isFocused_) CanvasPointers::Current().Select(nullptr);
}

void TextField::OnUpdate()
{
    if (!isFocused_) return;
    if (!IsInteractable()) return CanvasPointers::Current().Select(nullptr);
    auto now = Clock::Current().UnscaledNow();
    // A copy, because listeners run during the loop and may do anything to the input.
    auto strokes = std::vector(Input::Current().Strokes().begin(), Input::Current().Strokes().end());
    if (!strokes.empty()) lastStroke_ = now;
    // Enter or a listener can end the focus midway; the remaining strokes are then ignored.
    for (auto& stroke : strokes)
        if (isFocused_) Type(stroke);
    // Visible for 0.6 of each second: hidden 0.7 seconds after the last touch or stroke, back
    // after 1.
    bool isBlinkedOut = std::fmod(now - std::max(lastTouch_, lastStroke_), 1.0) > 0.6;  // never just after it has moved
    if (caret) caret->GetObject().SetActive(isFocused_ && !isAllSelected_ && !isBlinkedOut);
}

void TextField::Type(const Stroke& stroke)
{
    // Comes first even if its text is empty, since that clears what was being composed.
    if (stroke.isUnfinished) return Compose(stroke.text);
    if (!stroke.text.empty()) return Write(stroke.text);
    if (stroke.key < Key{' '} || stroke.key >= Key::Delete) Press(stroke.key);  // the text of other keys follows
}

void TextField::Press(Key key)
{
    // Must precede Places(), which measures what is shown: only without composed text do its
    // places match those in the field's text.
    FinishComposing();
    auto places = Places();
    // The selected range, or an empty one at the caret. Backspace widens it to the left and Delete
    // to the right, so both cases share one Replace.
    auto from = isAllSelected_ ? 0 : caretPlace_, to = isAllSelected_ ? places.Last() : caretPlace_;
    switch (key) {
    case Key::Enter:
        return CanvasPointers::Current().Select(nullptr);
    case Key::Left:
        return MoveCaret(places.Before(from));
    case Key::Right:
        return MoveCaret(places.After(to));
    case Key::Home:
        return MoveCaret(0);
    case Key::End:
        return MoveCaret(places.Last());
    case Key::Backspace:
        return Replace(places.Before(from), to, {});
    case Key::Delete:
        return Replace(from, places.After(to), {});
    case Key::SelectAll:
        return SelectAll();
    case Key::Copy:
    case Key::Cut:
        // Without a selection nothing is copied, and Cut then removes an empty range.
        if (isAllSelected_) CopyToClipboard(text);
        if (key == Key::Cut) Replace(from, to, {});
        return;
    case Key::Paste:
        return Insert(ReadClipboard());
    default:
        return;
    }
}

void TextField::Write(const std::string& typed)
{
    // FinishComposing has already inserted this text. It is forgotten after one match, so typing
    // the same again counts.
    if (typed == finished_) return finished_.clear();
    // A single byte that isn't the composed text itself comes after that text, which is kept;
    // anything else replaces it. With "ka" composed, "1" gives "ka1".
    bool isFromKey = typed.size() < 2 && typed != composed_;  // not from an input method
    if (isFromKey) FinishComposing();
    else composed_.clear();
    Insert(typed);
}

void TextField::Compose(const std::string& unfinished)
{
    // Composing replaces a selection as typing does, but an empty report must not delete it.
    if (isAllSelected_ && !unfinished.empty()) Press(Key::Delete);
    if (!isFocused_) return;  // a listener has disabled it
    if (!unfinished.empty()) finished_.clear();
    composed_ = unfinished;
    Show();
}

// Makes the unfinished text part of the field's text, where the player sees it. An input method may report it as finished only after the
// key or touch that has ended it.
void TextField::FinishComposing()
{
    // Emptied before the insertion, or Show would display the text twice.
    auto finished = std::exchange(composed_, {});
    if (finished.empty()) return;
    EndTyping();
    Insert(finished);
    finished_ = finished;
}

void TextField::Insert(std::string_view typed)
{
    auto characters = OnOneLine(typed);
    if (characters.empty()) return;
    if (isAllSelected_) Replace(0, DecodeUtf8(text).size(), characters);
    else Replace(caretPlace_, caretPlace_, characters);
}

void TextField::Replace(std::size_t from, std::size_t to, std::u32string_view typed)
{
    auto characters = DecodeUtf8(text);
    characters.erase(from, to - from);
    auto limit = characterLimit > 0 ? static_cast<std::size_t>(characterLimit) : std::u32string::npos;
    // Shortens what is typed, not the text behind the caret: with a limit of 5, "xyz" typed after
    // the "a" of "abcd" gives "axbcd". std::min prevents an underflow if the text is already too
    // long.
    typed = typed.substr(0, limit - std::min(characters.size(), limit));
    characters.insert(from, typed);
    // Set before SetText, which shows the caret and tells listeners.
    caretPlace_ = from + typed.size();
    SetText(EncodeUtf8(characters));
}

void TextField::SelectAll()
{
    MoveCaret(DecodeUtf8(text).size());
    // After MoveCaret, which clears the flag. An empty text is never selected, so its caret stays
    // visible.
    isAllSelected_ = !text.empty();
    Show();
}

void TextField::MoveCaret(std::size_t place)
{
    caretPlace_ = place;
    isAllSelected_ = false;
    Show();
}

CaretPlaces TextField::Places() const
{
    return label ? CaretPlaces(DecodeUtf8(label->GetText()), label->Placed()) : CaretPlaces(DecodeUtf8(text), {});
}

void TextField::Show()
{
    auto shown = DecodeUtf8(text), composed = OnOneLine(composed_);
    // The text may have become shorter, and inserting beyond its end would throw.
    caretPlace_ = std::min(caretPlace_, shown.size());
    if (placeholder) placeholder->SetActive(text.empty() && !isFocused_);
    if (!label) return;
    shown.insert(caretPlace_, composed);
    label->SetTags(false);
    label->SetText(EncodeUtf8(shown));
    if (caret) {
        auto start = label->GetRect().Area().x;
        caret->GetObject().SetActive(isFocused_ && !isAllSelected_);
        caret->SetAnchors({0, 0.5f}, {0, 0.5f});
        // The caret stands behind the composed text. Its anchor is the label's left edge, so the
        // start is subtracted; without a known place it stands there.
        caret->SetAnchoredPosition({Places().X(caretPlace_ + composed.size()).value_or(start) - start, 0});
        // Read after the caret has moved, so that typing begins at its new place.
        Vector2 low = caret->WorldCorners()[0], high = caret->WorldCorners()[2];
        if (isFocused_) BeginTyping({low.x, low.y, high.x - low.x, high.y - low.y});
    }
    if (selection) {
        selection->GetObject().SetActive(isFocused_ && isAllSelected_);
        selection->SetSize(Axis::Horizontal, label->Placed().size.x);
    }
}

}  // namespace Engine

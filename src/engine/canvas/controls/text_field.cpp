#include "engine/canvas/controls/text_field.h"

#include "engine/canvas/pointers/canvas_pointers.h"
#include "engine/text/utf8.h"
#include "engine/time/clock.h"

#include <algorithm>
#include <cmath>

namespace Engine {

void TextField::SetText(std::string value)
{
    auto characters = DecodeUtf8(value);
    std::erase_if(characters, [](char32_t c) { return c < 0x20 || c == 0x7f; });
    if (characterLimit > 0 && characters.size() > static_cast<std::size_t>(characterLimit))
        characters.resize(static_cast<std::size_t>(characterLimit));
    caretPlace_ = std::min(caretPlace_, characters.size());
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
    caretPlace_ = DecodeUtf8(text).size();
    Show();
    selected.Raise(text);
}

void TextField::OnDeselected()
{
    if (!std::exchange(isFocused_, false)) return;
    Show();
    ended.Raise(text);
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
    if (caret) caret->GetObject().SetActive(isFocused_ && std::fmod(Clock::Current().UnscaledNow(), 1.0) < 0.6);
}

void TextField::Type(const Stroke& stroke)
{
    auto characters = DecodeUtf8(text);
    auto place = std::min(caretPlace_, characters.size());
    switch (stroke.key) {
    case Key::Enter:
        return CanvasPointers::Current().Select(nullptr);
    case Key::Left:
        place -= place > 0;
        break;
    case Key::Right:
        place += place < characters.size();
        break;
    case Key::Home:
        place = 0;
        break;
    case Key::End:
        place = characters.size();
        break;
    case Key::Backspace:
        if (place > 0) characters.erase(--place, 1);
        break;
    case Key::Delete:
        if (place < characters.size()) characters.erase(place, 1);
        break;
    default: {
        auto typed = DecodeUtf8(stroke.text);
        auto limit = characterLimit > 0 ? static_cast<std::size_t>(characterLimit) : std::u32string::npos;
        typed.resize(std::min(typed.size(), limit - std::min(characters.size(), limit)));
        characters.insert(place, typed);
        place += typed.size();
    }
    }
    caretPlace_ = place;
    SetText(EncodeUtf8(characters));
}

void TextField::Show()
{
    if (placeholder) placeholder->SetActive(text.empty() && !isFocused_);
    if (!label) return;
    label->SetTags(false);
    label->SetText(text);
    if (!caret) return;
    caret->GetObject().SetActive(isFocused_);
    auto placed = label->Placed();
    auto area = label->GetRect().Area();
    float x = area.x;
    for (auto& glyph : placed.glyphs)
        if (glyph.character < caretPlace_) x = std::max(x, glyph.pen.x + glyph.advance);
    caret->SetAnchors({0, 0.5f}, {0, 0.5f});
    caret->SetAnchoredPosition({x - area.x, 0});
}

}  // namespace Engine

// One line of text that the player can edit. A touch that focuses it, a double click or Ctrl+A selects the whole text; parts of it can't be
// selected.
#pragma once
#include "engine/actions/signal.h"
#include "engine/canvas/controls/control.h"
#include "engine/canvas/graphics/text.h"
#include "engine/text/caret_places.h"
#include "engine/window/input.h"

namespace Engine {

class TextField final : public Control, public ISelectable {
public:
    const std::string& GetText() const { return text; }
    void SetText(std::string value);  // shortened to the limit; notifies the listeners of a change
    void Focus();
    bool IsFocused() const { return isFocused_; }

    Signal<const std::string&> selected;  // all three pass the text
    Signal<const std::string&> changed;
    Signal<const std::string&> ended;  // by the enter key, or by a touch elsewhere

    void OnSelected() override;
    void OnDeselected() override;
    void OnPointerDown(const PointerEvent& event) override;
    void OnUpdate() override;
    void OnDisabled() override;
    void OnFieldsWritten() override { Show(); }
    void OnEnabled() override { Show(); }

private:
    void Type(const Stroke& stroke);
    void Press(Key key);
    void Write(const std::string& typed);
    void Compose(const std::string& unfinished);
    void FinishComposing();
    void Insert(std::string_view typed);  // in place of the selected text, or at the caret
    void Replace(std::size_t from, std::size_t to, std::u32string_view typed);
    void SelectAll();
    void MoveCaret(std::size_t place);
    CaretPlaces Places() const;  // in what is shown
    void Show();

    std::string text;
    int characterLimit = 0;  // 0: no limit
    Handle<Text> label;
    Handle<Object> placeholder;       // visible while there is no text
    Handle<RectTransform> caret;      // a child of the label
    Handle<RectTransform> selection;  // a child of the label, as wide as the selected text

    std::size_t caretPlace_ = 0;  // characters before it
    std::string composed_;        // shown at the caret; an input method has not finished it
    std::string finished_;        // taken over from an input method that may still report it
    bool isFocused_ = false;
    bool isAllSelected_ = false;
    double lastTouch_ = 0;   // unscaled seconds
    double lastStroke_ = 0;  // the same

public:
    FIELDS_OF(Control, TextField, text, characterLimit, label, placeholder, caret, selection)
};

}  // namespace Engine

// A text in its rectangle. Turn tags off for what players or servers have written.
#pragma once
#include "engine/canvas/graphics/graphic.h"
#include "engine/canvas/layout/layout_part.h"
#include "engine/text/text_layout.h"

namespace Engine {

class Text : public Graphic, public ILayoutPart {
public:
    const std::string& GetText() const { return text; }  // in reading order
    virtual void SetText(std::string value) { SetContent(text, std::move(value)); }
    const std::string& FontName() const { return font; }
    bool HasTags() const { return tags; }
    void SetTags(bool reads) { SetContent(tags, reads); }
    void SetAlignment(Alignment value) { SetContent(alignment, value); }

    // Of the current text: on one line, and in the rectangle's current width.
    float PreferredWidth() { return Measured(1e9f).x; }
    float PreferredHeight() { return Measured(GetRect().Size().x).y; }
    virtual PlacedText Placed();

    LayoutSizes WantedSizes(Axis axis) override;
    void OnFieldsWritten() override { ContentChanged(); }

protected:
    void Draw(Quads& quads, float pixelsPerUnit) override;

    void ContentChanged();
    virtual ShapedText ShapeContent() { return ShapeAs(text, font); }  // a subclass may show something other than `text`
    ShapedText ShapeAs(const std::string& shown, const std::string& fontName) const;
    const ShapedText& Shaped();
    TextArrangement Arrangement() const { return {alignment, wraps, lineSpacing, smallestSize > 0 ? smallestSize / size : 1}; }

private:
    template <class T> void SetContent(T& field, T value)
    {
        if (field == value) return;
        field = std::move(value);
        ContentChanged();
    }
    void MoveLetter(const PlacedText& placed, std::size_t letter, std::span<Quad> pieces) const;
    Vector2 Measured(float longestLine) { return Measure(Shaped(), Arrangement(), longestLine); }

    std::string text;
    std::string font = "Title";
    float size = 40;
    Alignment alignment = Alignment::MiddleCenter;
    bool wraps = true;
    bool tags = true;
    float lineSpacing = 1;
    float smallestSize = 0;  // above 0: a text that doesn't fit shrinks, but not below this
    float shadow = 0;        // how far below the text
    Color shadowColor{0, 0, 0, 0.18f};
    float outline = 0;  // width of the line around the letters; their shadow then has its color
    Color outlineColor{0.133f, 0.188f, 0.361f};
    float arrived = 1;  // share of the letters that have appeared; they pop up one after another
    float lean = 0;     // degrees by which the letters lean, alternately to one side and the other

    std::optional<ShapedText> shaped_;
    Color shapedColor_;

public:
    FIELDS_OF(Graphic, Text, text, font, size, alignment, wraps, tags, lineSpacing, smallestSize, shadow, shadowColor, outline,
              outlineColor, arrived, lean)
};

}  // namespace Engine

/*
 * Registers the canvas components for templates and translates the word `rect` into anchors and
 * offsets. ReadRect makes one Span for each axis, and Apply starts from the rectangle's present
 * values, so an axis without words keeps them. The order of the cases in Apply decides which words
 * win when too many are given.
 */
#include "engine/canvas/words.h"

#include "engine/canvas/canvas.h"
#include "engine/canvas/canvas_group.h"
#include "engine/canvas/controls/button.h"
#include "engine/canvas/controls/scroll_view.h"
#include "engine/canvas/controls/slider.h"
#include "engine/canvas/controls/text_field.h"
#include "engine/canvas/controls/toggle.h"
#include "engine/canvas/graphics/image.h"
#include "engine/canvas/graphics/particle_image.h"
#include "engine/canvas/graphics/portrait.h"
#include "engine/canvas/graphics/text.h"
#include "engine/canvas/layout/grid.h"
#include "engine/canvas/layout/layout_element.h"
#include "engine/canvas/layout/line_layout.h"
#include "engine/canvas/layout/safe_area.h"
#include "engine/canvas/layout/scale_fitter.h"
#include "engine/canvas/layout/size_fitter.h"
#include "engine/canvas/mask.h"
#include "engine/templates/value_reader.h"
#include "engine/templates/vocabulary.h"

namespace Engine {

namespace {

struct RectWords {
    std::optional<float> left, right, top, bottom, width, height, x, y;
    std::optional<Vector2> pivot;
    FIELDS(RectWords, left, right, top, bottom, width, height, x, y, pivot)
};

struct Span {
    std::optional<float> lower, upper, size, middle;  // distances from the lower and upper edges, and between the middles
};

void Apply(const Span& span, RectTransform& rect, int axis)
{
    auto min = rect.AnchorMin(), max = rect.AnchorMax();
    auto low = rect.OffsetMin(), high = rect.OffsetMax();
    // Anchors both edges to one point of the parent, so the size no longer follows the parent's.
    // With top 220 and height 190, the anchor is 1 and the offsets are -410 and -220.
    auto place = [&](float anchor, float from, float to) {
        min[axis] = max[axis] = anchor;
        low[axis] = from;
        high[axis] = to;
    };
    bool isStretched = min[axis] != max[axis];
    float size = span.size.value_or(high[axis] - low[axis]);
    // Two given edges win over a size. A rectangle that is already stretched stays so if at most
    // one edge is given.
    bool fills = (span.lower && span.upper) || (isStretched && !span.size && !span.middle);
    if (fills) {
        min[axis] = 0, max[axis] = 1;
        low[axis] = span.lower.value_or(low[axis]);
        // The word counts inwards but the offset counts upwards or to the right, hence the sign:
        // right 30 becomes -30.
        high[axis] = span.upper ? -*span.upper : high[axis];
    } else if (span.lower) place(0, *span.lower, *span.lower + size);
    else if (span.upper) place(1, -*span.upper - size, -*span.upper);
    else if (span.middle || isStretched) place(0.5f, span.middle.value_or(0) - size / 2, span.middle.value_or(0) + size / 2);
    else if (span.size) {
        // With anchor 1 and offsets -410 and -220, a new size of 100 gives middle -220 and offsets
        // -320 and -220, so the upper edge stays.
        float middle = low[axis] + (high[axis] - low[axis]) * min[axis];  // the edge or middle that it is anchored to stays
        low[axis] = middle - size * min[axis], high[axis] = low[axis] + size;
    }
    rect.SetAnchors(min, max);
    rect.SetOffsets(low, high);
}

void ReadRect(Object& object, const YamlNode& value, ValueReader& reader)
{
    auto& rect = RectTransform::Of(object);
    if (value.text == "fill") return rect.Fill();
    auto words = reader.Read<RectWords>(value);
    if (words.pivot) {
        // A new pivot alone would move the edges whenever the size delta isn't zero. Writing the
        // old offsets back keeps them in place.
        auto low = rect.OffsetMin(), high = rect.OffsetMax();
        rect.SetPivot(*words.pivot);
        rect.SetOffsets(low, high);
    }
    Apply({words.left, words.right, words.width, words.x}, rect, 0);
    // The vertical axis runs upwards, so bottom is the lower distance and top the upper one.
    Apply({words.bottom, words.top, words.height, words.y}, rect, 1);
}

}  // namespace

void AddCanvasWords()
{
    auto& known = Vocabulary::Known();
    known.Add<RectTransform, Canvas, CanvasScaler, CanvasGroup, Mask, Image, Text, Portrait, ParticleImage, Row, Column, Grid,
              LayoutElement, SizeFitter, ScaleFitter, SafeArea, Button, Toggle, Slider, TextField, ScrollView>();
    known.AddWord("rect", &ReadRect);
}

}  // namespace Engine

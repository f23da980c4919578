// A solid in the world, in flat colors. Every new form costs a mesh that is kept, so use the object's scale to grow or squeeze a solid.
#pragma once
#include "engine/graphics/listed.h"
#include "engine/graphics/solids/form.h"
#include "engine/values/color.h"

namespace Engine {

// Where the second color appears. Lengths are in the solid's own space.
enum class Pattern : std::uint8_t {
    Stripes,   // every other stripe along z
    Net,       // threads of the first color with nothing between them
    Football,  // on the pentagons
    Plain,

    // For clothes; those before Halves repeat.
    Bars,    // side by side
    Hoops,   // one above the other
    Zigzag,  // pointed hoops
    Checks,
    Tartan,
    Dots,
    Hearts,
    Stars,
    Spots,   // like a cow's
    Halves,  // on the right half
    Band,    // one hoop in the middle
    Sash,    // one band from a shoulder to the hip
    Flames,  // from the bottom to the middle
    Fade,    // gradually from top to bottom
    Gloss    // where metal would shine
};
ENUMERATORS(Pattern, Stripes, Net, Football, Plain, Bars, Hoops, Zigzag, Checks, Tartan, Dots, Hearts, Stars, Spots, Halves, Band, Sash,
            Flames, Fade, Gloss)

class Solid final : public Listed<Solid>, public Form {
public:
    std::string paint;        // the name of its color in the Paints above it; empty: `color` stays as it is
    std::string secondPaint;  // the same for its second color
    Color color;              // if transparent, the solid casts no shadow and has no line
    Color secondColor;
    Pattern pattern = Pattern::Plain;
    float patternSize = 1;    // of a stripe or mesh
    float line = 0;           // width of the dark line around it
    bool joinsAbove = false;  // no line between it and the nearest solid above it in the tree
    bool isLit = true;        // by the sun; if false, its colors are shown unchanged
    bool castsShadow = true;
    bool receivesShadow = false;

    FIELDS_OF(Form, Solid, paint, secondPaint, color, secondColor, pattern, patternSize, line, joinsAbove, isLit, castsShadow,
              receivesShadow)

    int FormNumber();  // the same for all solids of this form
    static const Form& FormOf(int number);

private:
    Form numbered_;
    int number_ = -1;
};

}  // namespace Engine

/*
 * Opens a font file twice: FreeType finds and draws glyphs, HarfBuzz measures and shapes them. The
 * constructor divides the metrics by the font's design units, so that callers can multiply them by
 * a text size. Measuring does not depend on a pixel size, whereas Draw sets one on the FreeType
 * face and loads into its single glyph slot. So although Draw is const, two draws from one font
 * must not run at the same time.
 */
#include "engine/text/font.h"

#include <algorithm>
#include <cmath>
#include <ft2build.h>
#include <hb-ot.h>
#include <hb.h>
#include <stdexcept>
#include FT_FREETYPE_H
#include FT_STROKER_H
#include FT_TRUETYPE_TABLES_H

namespace Engine {

namespace {

template <auto Delete> struct Deleter {
    template <class T> void operator()(T* object) const { Delete(object); }
};

// Shared by the faces, so that it outlives them.
using Library = std::shared_ptr<std::remove_pointer_t<FT_Library>>;
Library OpenLibrary()
{
    static const Library library = [] {
        FT_Library made = nullptr;
        if (FT_Init_FreeType(&made)) throw std::runtime_error("FreeType cannot be initialized");
        return Library(made, FT_Done_FreeType);
    }();
    return library;
}

// They change the writing direction and are not drawn, so every font can write them.
bool IsDirectionMark(char32_t c) { return c == 0x200e || c == 0x200f || (c >= 0x202a && c <= 0x202e) || (c >= 0x2066 && c <= 0x2069); }

struct Rgba {
    float r = 0, g = 0, b = 0, a = 0;
};

// Each part must lie within 0 to 255, or it would spill into the next byte. Red 255, green 128,
// blue 0 and alpha 255 give 0xff0080ff.
std::uint32_t Pack(Rgba color)
{
    auto byte = [](float part) { return static_cast<std::uint32_t>(std::lround(part)); };
    return byte(color.r) | byte(color.g) << 8 | byte(color.b) << 16 | byte(color.a) << 24;
}

// Averages the pixels of a colored bitmap that fall into each pixel of a smaller one.
std::vector<std::uint32_t> Shrink(const FT_Bitmap& bitmap, int width, int height)
{
    std::vector<std::uint32_t> pixels(static_cast<std::size_t>(width) * height);
    float stepX = static_cast<float>(bitmap.width) / static_cast<float>(width);
    float stepY = static_cast<float>(bitmap.rows) / static_cast<float>(height);
    auto share = [](float from, float to, int at) {
        return std::min(to, static_cast<float>(at + 1)) - std::max(from, static_cast<float>(at));
    };
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            float left = static_cast<float>(x) * stepX, right = left + stepX;
            float top = static_cast<float>(y) * stepY, bottom = top + stepY;
            Rgba sum;
            for (int row = static_cast<int>(top); row < std::min<int>(static_cast<int>(std::ceil(bottom)), bitmap.rows); ++row)
                for (int column = static_cast<int>(left); column < std::min<int>(static_cast<int>(std::ceil(right)), bitmap.width);
                     ++column) {
                    // Divided by the covered area, the weights add up to 1. With steps of 1.5, a
                    // wholly covered pixel weighs 1 / 2.25, about 0.44.
                    float weight = share(left, right, column) * share(top, bottom, row) / (stepX * stepY);
                    const auto* bgra = bitmap.buffer + row * bitmap.pitch + 4 * column;
                    sum.b += weight * bgra[0], sum.g += weight * bgra[1], sum.r += weight * bgra[2], sum.a += weight * bgra[3];
                }
            pixels[static_cast<std::size_t>(y) * width + x] = Pack(sum);
        }
    return pixels;
}

// The last loaded glyph, thickened on all sides; null if the glyph is a bitmap.
std::unique_ptr<FT_GlyphRec_, Deleter<FT_Done_Glyph>> Thicken(FT_Face face, int pixels)
{
    FT_Glyph glyph = nullptr;
    FT_Stroker stroker = nullptr;
    if (face->glyph->format != FT_GLYPH_FORMAT_OUTLINE || FT_Get_Glyph(face->glyph, &glyph)) return nullptr;
    FT_Stroker_New(face->glyph->library, &stroker);
    // The radius is in 64ths of a pixel: 3 pixels are 192.
    FT_Stroker_Set(stroker, pixels * 64, FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
    // Keeps the outer border, which when filled is the letter together with its rim. This call and
    // FT_Glyph_To_Bitmap put a new glyph in place of the old one and free that.
    FT_Glyph_StrokeBorder(&glyph, stroker, false, true);
    FT_Stroker_Done(stroker);
    FT_Glyph_To_Bitmap(&glyph, FT_RENDER_MODE_NORMAL, nullptr, true);
    return std::unique_ptr<FT_GlyphRec_, Deleter<FT_Done_Glyph>>(glyph);
}

}  // namespace

// Members are destroyed from the last to the first, so the face goes before the library that made
// it. Keep this order.
struct Font::Faces {
    Library library = OpenLibrary();
    std::unique_ptr<FT_FaceRec_, Deleter<FT_Done_Face>> drawn;
    std::unique_ptr<hb_font_t, Deleter<hb_font_destroy>> shaped;
};

Font::Font(std::string name, const std::string& file, int faceIndex) : faces_(std::make_unique<Faces>()), name_(std::move(name))
{
    FT_Face face = nullptr;
    if (FT_New_Face(faces_->library.get(), file.c_str(), faceIndex, &face)) throw std::runtime_error("cannot read the font " + file);
    faces_->drawn.reset(face);

    // HarfBuzz counts references: the font keeps the face and the face keeps the blob, so these
    // local owners may let go.
    std::unique_ptr<hb_blob_t, Deleter<hb_blob_destroy>> blob(hb_blob_create_from_file(file.c_str()));
    std::unique_ptr<hb_face_t, Deleter<hb_face_destroy>> shaped(hb_face_create(blob.get(), static_cast<unsigned>(faceIndex)));
    faces_->shaped.reset(hb_font_create(shaped.get()));
    // A new HarfBuzz font is scaled to its units per em, so its measures come in these units.
    unitsPerSize_ = static_cast<float>(hb_face_get_upem(shaped.get()));

    hb_font_extents_t extents{};
    hb_font_get_h_extents(faces_->shaped.get(), &extents);
    // The descender is negative, so subtracting it adds the depth: 950, -250 and a gap of 0 make
    // 1.2 with 1000 units.
    lineHeight_ = static_cast<float>(extents.ascender - extents.descender + extents.line_gap) / unitsPerSize_;
    auto* metrics = static_cast<TT_OS2*>(FT_Get_Sfnt_Table(face, FT_SFNT_OS2));
    // The field exists only from version 2 of the table; without it, the default of 0.7 stays.
    if (metrics && metrics->version >= 2 && metrics->sCapHeight > 0)
        capitalHeight_ = static_cast<float>(metrics->sCapHeight) / unitsPerSize_;
    // Emoji also reach below the baseline. At this height, their middle is about that of capitals, so they move no letters beside them.
    if (FT_HAS_COLOR(face)) capitalHeight_ = static_cast<float>(extents.ascender + extents.descender) / unitsPerSize_;
}

Font::~Font() = default;

hb_font_t* Font::Shaper() const { return faces_->shaped.get(); }

bool Font::Has(char32_t character) const { return IsDirectionMark(character) || FT_Get_Char_Index(faces_->drawn.get(), character) != 0; }

float Font::Advance(char32_t character) const
{
    return static_cast<float>(hb_font_get_glyph_h_advance(Shaper(), FT_Get_Char_Index(faces_->drawn.get(), character))) / unitsPerSize_;
}

// HarfBuzz gives the top edge and a negative height. With 1000 units, a top of 700 and a height of
// -720 give a lower edge of -0.02 and a height of 0.72.
Rect Font::Area(std::uint32_t glyph) const
{
    hb_glyph_extents_t extents{};
    hb_font_get_glyph_extents(Shaper(), glyph, &extents);
    auto share = [this](int units) { return static_cast<float>(units) / unitsPerSize_; };
    return {share(extents.x_bearing), share(extents.y_bearing + extents.height), share(extents.width), share(-extents.height)};
}

GlyphPicture Font::Draw(std::uint32_t glyph, int pixelSize, int outline) const
{
    auto* face = faces_->drawn.get();
    bool isFixed = !FT_IS_SCALABLE(face) && face->num_fixed_sizes > 0;
    if (isFixed) FT_Select_Size(face, 0);
    else FT_Set_Pixel_Sizes(face, 0, static_cast<FT_UInt>(pixelSize));

    GlyphPicture picture;
    // The stroker needs an outline, so a glyph to be thickened is not rendered yet. A failed load
    // gives a picture without pixels, just as a blank glyph does.
    if (FT_Load_Glyph(face, glyph, (outline > 0 ? FT_LOAD_DEFAULT : FT_LOAD_RENDER) | FT_LOAD_COLOR | FT_LOAD_NO_HINTING)) return picture;
    auto thick = outline > 0 ? Thicken(face, outline) : nullptr;
    auto* thickened = reinterpret_cast<FT_BitmapGlyph>(thick.get());
    const auto& bitmap = thickened ? thickened->bitmap : face->glyph->bitmap;
    if (bitmap.width == 0 || bitmap.rows == 0) return picture;
    picture.width = static_cast<int>(bitmap.width);
    picture.height = static_cast<int>(bitmap.rows);
    picture.left = static_cast<float>(thickened ? thickened->left : face->glyph->bitmap_left);
    picture.top = static_cast<float>(thickened ? thickened->top : face->glyph->bitmap_top);
    if (bitmap.pixel_mode == FT_PIXEL_MODE_BGRA) {
        picture.isColored = true;
        // Bitmaps larger than requested are shrunk, smaller ones are kept and given a scale. If
        // the font has 100 pixels, a request for 50 gives shrink 2 and scale 1; one for 200 gives
        // own 0.5, shrink 1 and scale 2.
        float own = static_cast<float>(face->size->metrics.y_ppem) / static_cast<float>(pixelSize);
        float shrink = std::max(own, 1.0f);
        picture.scale = shrink / own;
        picture.width = std::max(1, static_cast<int>(std::lround(static_cast<float>(picture.width) / shrink)));
        picture.height = std::max(1, static_cast<int>(std::lround(static_cast<float>(picture.height) / shrink)));
        picture.left /= shrink, picture.top /= shrink;
        picture.pixels = Shrink(bitmap, picture.width, picture.height);
    } else {
        // One-bit rows hold eight pixels per byte, the leftmost in the highest bit: x = 10 is bit
        // 5 of byte 1.
        auto coverage = [&, isOneBit = bitmap.pixel_mode == FT_PIXEL_MODE_MONO](int x, int y) -> std::uint32_t {
            auto* row = bitmap.buffer + y * bitmap.pitch;
            return isOneBit ? (row[x / 8] >> (7 - x % 8) & 1) * 255 : row[x];
        };
        picture.pixels.reserve(static_cast<std::size_t>(picture.width) * picture.height);
        // The multiplication copies the coverage into all four bytes, which makes premultiplied
        // white: 128 becomes 0x80808080.
        for (int y = 0; y < picture.height; ++y)
            for (int x = 0; x < picture.width; ++x) picture.pixels.push_back(coverage(x, y) * 0x01010101u);
    }
    return picture;
}

}  // namespace Engine

// A picture with a name: a drawn shape of the game's look ("Panel", "ButtonGo"), an icon ("coin") or any emoji ("⚽").
#pragma once
#include "engine/values/color.h"
#include "engine/values/vector.h"

#include <map>
#include <memory>

namespace Engine {

// One rounded shape of a drawn sprite, or an emoji. Distances are measured inwards from the rectangle's edges; negative ones reach outside.
struct SpriteLayer {
    std::optional<Color> color;  // empty: the color of the image that shows it
    std::optional<Color> lowerColor;
    float radius = 0;     // limited by the shape's size
    float thickness = 0;  // above 0: only a ring
    float softness = 0;   // above 0: its edges fade over this distance, like light
    int rays = 0;         // above 0: only this many rays around its middle, without a lower color
    float inset = 0;      // on all sides, in addition to the following
    float left = 0, right = 0, top = 0, bottom = 0;
    float turn = 0;     // degrees, about its middle
    std::string emoji;  // instead of a shape, as large as fits
    FIELDS(SpriteLayer, color, lowerColor, radius, thickness, softness, rays, inset, left, right, top, bottom, turn, emoji)
};

struct SpriteData {
    std::vector<SpriteLayer> layers;  // from the back to the front
    std::string emoji;                // instead of layers
    Vector2 size{0};                  // above 0: a picture drawn at this size, which scales as a whole
    FIELDS(SpriteData, layers, emoji, size)
};

class Sprite {
public:
    Sprite() = default;
    static std::optional<Sprite> TryFind(std::string_view name);  // an emoji is its own name
    static Sprite Find(std::string_view name);                    // an unknown name is logged and gives an empty sprite

    const std::string& Name() const { return name_; }
    const SpriteData* Data() const { return data_.get(); }
    explicit operator bool() const { return data_ != nullptr; }
    friend bool operator==(const Sprite& a, const Sprite& b) { return a.data_ == b.data_; }

private:
    std::string name_;
    std::shared_ptr<const SpriteData> data_;
};

// The drawn sprites, set once when the game's look is read.
void SetNamedSprites(std::map<std::string, SpriteData, std::less<>> sprites);

template <> struct TypeExtension<Sprite> {
    static void Describe(Type& type)
    {
        type.kind = Kind::Written;
        type.write = [](const void* sprite) { return static_cast<const Sprite*>(sprite)->Name(); };
        type.read = [](void* sprite, std::string_view name) {
            auto found = name.empty() ? Sprite() : Sprite::TryFind(name);
            if (found) *static_cast<Sprite*>(sprite) = *found;
            return found.has_value();
        };
    }
};

}  // namespace Engine

// The values that a clip gives to one field. Text form: "0: 0, 0.2: 1.1, 0.35: 1", or for several numbers "0: 0 100, 0.5: 0 0".
// One number stands for all parts of a vector. A key may name the easing that leads to it: "0: 0, 0.2: 1.1 InQuad".
#pragma once
#include "engine/animation/easing.h"
#include "engine/description/type.h"
#include "engine/values/vector.h"

#include <optional>
#include <vector>

namespace Engine {

struct KeyFrame {
    float time = 0;
    Vector4 value{0};
    int count = 1;                 // of numbers in the text
    std::optional<Easing> easing;  // empty: the track's
};

class KeyFrames {
public:
    KeyFrames() = default;
    static std::optional<KeyFrames> Parse(std::string_view text);  // empty if the text is invalid or its times do not rise
    std::string ToString() const;

    const std::vector<KeyFrame>& Keys() const { return keys_; }
    float Length() const { return keys_.empty() ? 0 : keys_.back().time; }
    Vector4 At(float time, Easing easing) const;  // constant outside the keys

private:
    std::vector<KeyFrame> keys_;
};

template <> struct TypeExtension<KeyFrames> {
    static void Describe(Type& type)
    {
        type.kind = Kind::Written;
        type.write = [](const void* keys) { return static_cast<const KeyFrames*>(keys)->ToString(); };
        type.read = [](void* keys, std::string_view text) {
            auto parsed = KeyFrames::Parse(text);
            if (parsed) *static_cast<KeyFrames*>(keys) = std::move(*parsed);
            return parsed.has_value();
        };
    }
};

}  // namespace Engine

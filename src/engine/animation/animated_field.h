// A field of an object or of one of its components, as numbers that a clip can change.
//
// Its name is one of the object's own ("position", "rotation" in degrees, "scale", "active") or that of a component and its field
// ("Image.fillAmount", "Image.enabled"); a single part of it is "position.y" or "Image.color.a".
#pragma once
#include "engine/objects/handle.h"
#include "engine/values/vector.h"

#include <functional>
#include <string_view>

namespace Engine {

class Object;

class AnimatedField {
public:
    AnimatedField(Object& object, std::string_view name);  // throws an error that says what is missing

    // False once the object or the component is destroyed; Read then returns 0 and Write does nothing.
    explicit operator bool() const { return static_cast<bool>(owner_); }
    Vector4 Read() const { return owner_ ? read_() : Vector4(0); }  // as many numbers as the field has parts
    void Write(Vector4 value) const;
    Vector4 Between(Vector4 from, Vector4 to, float share) const;  // rotations take the shorter way

private:
    bool UseOwnField(Object& object, std::string_view name);
    void UseComponentField(Object& object, std::string_view component, std::string_view path);
    void UseOnlyPart(std::string_view letter);

    Handle<Entity> owner_;
    int parts_ = 3;
    bool isRotation_ = false;
    std::function<Vector4()> read_;
    std::function<void(Vector4)> write_;
};

}  // namespace Engine

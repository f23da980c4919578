/*
 * Turns a dotted name into two functions that read and write one to four numbers of an object or
 * component. The constructor tries the object's own fields first, otherwise it finds a component
 * and follows the described types down to a field; a last letter wraps both functions so that they
 * handle a single part. owner_ is what these functions point into, and Read and Write check it
 * before they call them. A name that cannot be resolved throws in the constructor, so a finished
 * instance has both functions.
 */
#include "engine/animation/animated_field.h"

#include "engine/objects/object.h"
#include "engine/templates/vocabulary.h"
#include "engine/values/color.h"

#include <fmt/format.h>
#include <glm/common.hpp>

#include <cmath>
#include <stdexcept>

namespace Engine {

namespace {

struct Names {
    std::string_view first, rest;
};
// Cuts at the first dot: "Image.color.a" gives "Image" and "color.a". Without a dot, all of it is
// `first` and `rest` is empty.
Names Split(std::string_view path)
{
    auto dot = path.find('.');
    return {path.substr(0, dot), dot == path.npos ? std::string_view() : path.substr(dot + 1)};
}

// A value within a component.
struct Place {
    const Type* type;
    void* value;
};

// Follows the field names in the path as far as such fields exist, and leaves the rest in `path`.
Place Follow(Place place, std::string_view& path)
{
    while (!path.empty() && place.type) {
        auto [first, rest] = Split(path);
        auto* field = place.type->FindField(first);
        // The unknown name stays in `path`, so the caller can tell a missing field from a part
        // such as "a" of a color.
        if (!field) break;
        place = {&*field->type, field->in(place.value)};
        path = rest;
    }
    return place;
}

// A number of any kind within a component.
struct Number {
    const Type* type;
    void* place;

    float Read() const
    {
        if (type->kind != Kind::Real) return static_cast<float>(ReadInteger(*type, place));
        return type->size == sizeof(float) ? *static_cast<float*>(place) : static_cast<float>(*static_cast<double*>(place));
    }
    void Write(float value) const
    {
        // An animated value passes through fractions, so a boolean switches at one half and an
        // integer is rounded: 2.5 is written as 3, -2.5 as -3.
        if (type->kind == Kind::Boolean) *static_cast<bool*>(place) = value >= 0.5f;
        else if (type->kind != Kind::Real) WriteInteger(*type, place, std::lround(value));
        else if (type->size == sizeof(float)) *static_cast<float*>(place) = value;
        else *static_cast<double*>(place) = value;
    }
};

std::vector<Number> NumbersIn(const Type& type, void* value)
{
    // Comes before the general cases so that a color yields its parts in the order r, g, b, a, on
    // which UseOnlyPart relies.
    if (*type.info == typeid(Color)) {
        auto& color = *static_cast<Color*>(value);
        auto& real = TypeOf<float>();
        return {{&real, &color.r}, {&real, &color.g}, {&real, &color.b}, {&real, &color.a}};
    }
    if (type.kind == Kind::Record) {
        std::vector<Number> numbers;
        // Nested records are flattened in the order of their fields; a field that is not a number
        // adds nothing.
        for (auto& field : type.fields)
            for (auto& number : NumbersIn(*field.type, field.in(value))) numbers.push_back(number);
        return numbers;
    }
    bool isNumber = type.kind == Kind::Real || type.kind == Kind::Boolean || type.kind == Kind::Integer || type.kind == Kind::Enumeration;
    return isNumber ? std::vector<Number>{{&type, value}} : std::vector<Number>{};
}

Component* FindComponent(Object& object, std::string_view name)
{
    for (auto& component : object.Components()) {
        std::string_view fullName = component->GetClass().name;
        // Matches the full class name or the part after its last dot. Without a dot, rfind gives
        // npos, and npos + 1 is 0, so the whole name is compared.
        if (fullName == name || fullName.substr(fullName.rfind('.') + 1) == name) return component.get();
    }
    // Reached when no component has a class of that name itself; then the classes that the
    // vocabulary knows by it are tried.
    for (auto* known : Vocabulary::Known().FindClasses(name))
        if (auto* component = object.Find(*known, 0)) return component;
    return nullptr;
}

}  // namespace

AnimatedField::AnimatedField(Object& object, std::string_view name)
{
    auto [first, rest] = Split(name);
    // The object's own names win, so a component called "position" could not be reached by that
    // name.
    if (UseOwnField(object, first)) {
        owner_ = object;
        if (!rest.empty()) UseOnlyPart(rest);
    } else UseComponentField(object, first, rest);
}

void AnimatedField::Write(Vector4 value) const
{
    // Writes only if one of the used parts differs, which spares the setters and OnFieldsWritten
    // when a clip holds a value still.
    auto present = Read();
    for (int i = 0; i < parts_ && owner_; ++i)
        if (present[i] != value[i]) return write_(value);
}

Vector4 AnimatedField::Between(Vector4 from, Vector4 to, float share) const
{
    // The ends are returned as they are, so rotations arrive at exactly the given angles and a
    // share outside 0 to 1 does not overshoot.
    if (share <= 0) return from;
    if (share >= 1) return to;
    if (!isRotation_) return glm::mix(from, to, share);
    // A single angle: from 350 to 10 the remainder of -340 is 20, so half the way is 360 and not
    // 180.
    if (parts_ == 1) return from + std::remainder(to.x - from.x, 360.0f) * share;
    return Vector4(ToEuler(glm::slerp(FromEuler(from), FromEuler(to), share)), 0);
}

bool AnimatedField::UseOwnField(Object& object, std::string_view name)
{
    auto& transform = object.GetTransform();
    if (name == "position") {
        // These functions keep references to the object and its transform, so they may run only
        // while owner_ is alive.
        read_ = [&] { return Vector4(transform.LocalPosition(), 0); };
        write_ = [&](Vector4 value) { transform.SetLocalPosition(value); };
    } else if (name == "rotation") {
        isRotation_ = true;
        read_ = [&] { return Vector4(ToEuler(transform.LocalRotation()), 0); };
        write_ = [&](Vector4 value) { transform.SetLocalRotation(FromEuler(value)); };
    } else if (name == "scale") {
        read_ = [&] { return Vector4(transform.LocalScale(), 0); };
        write_ = [&](Vector4 value) { transform.SetLocalScale(value); };
    } else if (name == "active") {
        parts_ = 1;
        read_ = [&] { return Vector4(object.IsActiveSelf() ? 1.0f : 0.0f); };
        write_ = [&](Vector4 value) { object.SetActive(value.x >= 0.5f); };
    } else return false;
    return true;
}

void AnimatedField::UseComponentField(Object& object, std::string_view name, std::string_view path)
{
    auto* component = FindComponent(object, name);
    if (!component) throw std::runtime_error(fmt::format("there is no component {}", name));
    owner_ = *component;
    auto rest = path;
    auto place = Follow({component->GetClass().type, component->GetClass().described(*component)}, rest);
    // `rest == path` means that no field was followed, so a described field named "enabled" takes
    // precedence over the component's own state.
    if (path == "enabled" && rest == path) {
        parts_ = 1;
        read_ = [component] { return Vector4(component->IsEnabled() ? 1.0f : 0.0f); };
        write_ = [component](Vector4 value) { component->SetEnabled(value.x >= 0.5f); };
        return;
    }
    // A leftover path is accepted only within a color; anything else left over is a field that
    // does not exist.
    bool isPart = !rest.empty() && place.type && *place.type->info == typeid(Color);
    if (!rest.empty() && !isPart) throw std::runtime_error(fmt::format("{} has no field {}", name, path));
    auto numbers = place.type ? NumbersIn(*place.type, place.value) : std::vector<Number>();
    if (numbers.empty() || numbers.size() > 4)
        throw std::runtime_error(fmt::format("{}.{} does not consist of one to four numbers", name, path));
    parts_ = static_cast<int>(numbers.size());
    read_ = [numbers] {
        Vector4 value(0);
        for (int i = 0; auto& number : numbers) value[i++] = number.Read();
        return value;
    };
    // The numbers point into the component itself. It is told once, after all of them are written,
    // so that it never sees half a value.
    write_ = [component, numbers](Vector4 value) {
        for (int i = 0; auto& number : numbers) number.Write(value[i++]);
        component->OnFieldsWritten();
    };
    if (isPart) UseOnlyPart(rest);
}

void AnimatedField::UseOnlyPart(std::string_view letter)
{
    constexpr std::string_view letters = "xyzwrgba";
    auto place = letter.size() == 1 ? letters.find(letter) : letters.npos;
    if (place == letters.npos) throw std::runtime_error(fmt::format("a vector or color has no component {}", letter));
    // Both sets of letters share their positions: y is at 1 and g at 5, and both give part 1.
    int part = static_cast<int>(place % 4);
    parts_ = 1;
    auto whole = read_;
    read_ = [part, readWhole = whole] { return Vector4(readWhole()[part]); };
    write_ = [part, readWhole = whole, writeWhole = write_](Vector4 value) {
        // Reads the whole value anew at each write, so the other parts keep what they have at that
        // moment.
        auto all = readWhole();
        all[part] = value.x;
        writeWhole(all);
    };
}

}  // namespace Engine

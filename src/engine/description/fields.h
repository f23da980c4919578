// Lists a class's fields once; JSON, saves, configuration, templates and debug pages all read that list.
//
//     struct InventoryItemData {
//         std::string Id;
//         int Amount = 0;
//         FIELDS(InventoryItemData, Id, Amount)
//     };
//
// A field with marks is listed as (Name, Mark{}, Mark{}…); a class that adds fields to its base is listed with FIELDS_OF(Base, Type, …).
#pragma once
#include <string_view>
#include <tuple>
#include <type_traits>

namespace Engine {

template <class Owner, class T, class... Marks> struct Field {
    std::string_view name;
    T Owner::* member;
    std::tuple<Marks...> marks;
};
template <class Owner, class T, class... Marks>
constexpr Field<Owner, T, Marks...> MakeField(std::string_view name, T Owner::* member, Marks... marks)
{
    return {name, member, {marks...}};
}

// Specialize this to list the fields of a class from a library.
template <class T> struct FieldList {
    static constexpr auto Fields()
        requires requires { T::Fields(); }
    {
        return T::Fields();
    }
};
template <class T>
concept HasFields = requires { FieldList<T>::Fields(); };

// Calls visit(field, value) for each field: the class's own in declaration order, then its base's.
template <class T, class Visit> void ForEachField(T& object, Visit&& visit)
{
    std::apply([&](const auto&... field) { (visit(field, object.*(field.member)), ...); }, FieldList<std::remove_const_t<T>>::Fields());
}

}  // namespace Engine

#define FIELDS_PARENS ()
#define FIELDS_EXPAND(...) FIELDS_EXPAND4(FIELDS_EXPAND4(FIELDS_EXPAND4(FIELDS_EXPAND4(__VA_ARGS__))))
#define FIELDS_EXPAND4(...) FIELDS_EXPAND3(FIELDS_EXPAND3(FIELDS_EXPAND3(FIELDS_EXPAND3(__VA_ARGS__))))
#define FIELDS_EXPAND3(...) FIELDS_EXPAND2(FIELDS_EXPAND2(FIELDS_EXPAND2(FIELDS_EXPAND2(__VA_ARGS__))))
#define FIELDS_EXPAND2(...) __VA_ARGS__
#define FIELDS_CAT(a, b) FIELDS_CAT2(a, b)
#define FIELDS_CAT2(a, b) a##b
// (Name, Marks…) or Name
#define FIELDS_IS_MARKED(x) FIELDS_SECOND(FIELDS_PROBE x, 0)
#define FIELDS_PROBE(...) ~, 1
#define FIELDS_SECOND(...) FIELDS_SECOND2(__VA_ARGS__, 0)
#define FIELDS_SECOND2(a, b, ...) b
#define FIELDS_ONE(x) FIELDS_CAT(FIELDS_ONE_, FIELDS_IS_MARKED(x))(x)
#define FIELDS_ONE_0(name) ::Engine::MakeField(#name, &Self::name)
#define FIELDS_ONE_1(x) FIELDS_MARKED x
#define FIELDS_MARKED(name, ...) ::Engine::MakeField(#name, &Self::name, __VA_ARGS__)
#define FIELDS_EACH(x, ...) FIELDS_ONE(x) __VA_OPT__(, FIELDS_AGAIN FIELDS_PARENS(__VA_ARGS__))
#define FIELDS_AGAIN() FIELDS_EACH

// Fields() is a template, so that a class's list costs compile time only where it is read.
#define FIELDS(Type, ...)                                                                                                                  \
    using FieldsOwner = Type;                                                                                                              \
    template <class Self = Type> static constexpr auto Fields() { return std::tuple{__VA_OPT__(FIELDS_EXPAND(FIELDS_EACH(__VA_ARGS__)))}; }
#define FIELDS_OF(Base, Type, ...)                                                                                                         \
    using FieldsOwner = Type;                                                                                                              \
    template <class Self = Type> static constexpr auto Fields()                                                                            \
    {                                                                                                                                      \
        return std::tuple_cat(std::tuple{__VA_OPT__(FIELDS_EXPAND(FIELDS_EACH(__VA_ARGS__)))}, Base::Fields());                            \
    }

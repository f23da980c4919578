// The description of a class at run time. Codecs, the template loader and the debug pages work with it, so a new record needs nothing but
// its field list.
#pragma once
#include "engine/description/described.h"
#include "engine/description/fields.h"
#include "engine/description/names.h"

#include <array>
#include <cstddef>
#include <map>
#include <memory>
#include <span>
#include <string>
#include <typeinfo>
#include <utility>
#include <vector>

namespace Engine {

enum class Kind : std::uint8_t {
    Boolean,
    Integer,
    Real,
    Text,
    Enumeration,
    List,
    Map,
    Optional,
    Record,
    Shared,     // a record held by shared pointer, perhaps of a derived class
    Reference,  // a weak handle to an object or component of the loaded scenes
    Written     // a value with a text form of its own
};

class Entity;
struct Type;

// The description of a field's class, created on first use.
struct FieldType {
    const Type& (*find)();
    const Type& operator*() const { return find(); }
    const Type* operator->() const { return &find(); }
};

struct FieldInfo {
    std::string_view name;
    FieldType type;
    void* (*in)(void* object);                   // the field's address in an object
    const void* (*mark)(const std::type_info&);  // the field's mark of that class, or null

    template <class Mark> const Mark* Get() const { return static_cast<const Mark*>(mark(typeid(Mark))); }
};

// Only the members that apply to the kind are set. A "void*" points to a value of the described class.
struct Type {
    Kind kind{};
    std::size_t size = 0;
    bool isSigned = false;
    std::string name;  // full name: of a record, enumeration or written value, or of a reference's target class
    const std::type_info* info = nullptr;
    const Type* element = nullptr;        // of a list, map, optional or shared record
    const Type* key = nullptr;            // of a map
    std::span<const FieldInfo> fields;    // of a record: own ones first, then the base's
    std::vector<Enumerator> enumerators;  // in declaration order

    std::size_t (*count)(const void*) = nullptr;          // list, map; optional and shared: 0 or 1
    void* (*item)(void*, std::size_t) = nullptr;          // list, optional, shared
    void* (*add)(void*) = nullptr;                        // list, optional, shared: a new element
    void* (*addEntry)(void*, const void* key) = nullptr;  // map: the value for the key, added if missing
    void (*each)(const void*, void (*visit)(void* context, const void* key, const void* value), void* context) = nullptr;  // map
    void (*clear)(void*) = nullptr;             // list, map, optional, shared
    std::shared_ptr<void> (*make)() = nullptr;  // a new default value
    void (*assign)(void* to, const void* from) = nullptr;
    Described* (*described)(void*) = nullptr;  // record that derives from Described
    struct Whole {
        const std::type_info* info;
        void* object;
    };
    Whole (*whole)(void*) = nullptr;                        // polymorphic record: the complete object and its actual class
    std::string (*write)(const void*) = nullptr;            // written
    bool (*read)(void*, std::string_view) = nullptr;        // written, or a record with a short form: false if the text is no such value
    Entity* (*referred)(const void*) = nullptr;             // reference: its target, or null
    bool (*refer)(void*, Entity*) = nullptr;                // reference: false if the target has the wrong class
    void (*share)(void*, std::shared_ptr<void>) = nullptr;  // shared: makes it hold this object of the element's class
    void (*unshare)(void*) = nullptr;                       // shared: replaces the record with a copy of its own
    bool shares = false;                                    // it is or contains a shared pointer

    const FieldInfo* FindField(std::string_view fieldName) const
    {
        for (auto& field : fields)
            if (field.name == fieldName) return &field;
        return nullptr;
    }
};

template <class T> const Type& TypeOf();
bool Shares(const Type& type);

// Specialize this for a class that the kinds below do not cover, with a static void Describe(Type&).
template <class T> struct TypeExtension;

namespace Detail {
template <class T> struct IsOptional : std::false_type {};
template <class T> struct IsOptional<std::optional<T>> : std::true_type {};
template <class T> struct IsVector : std::false_type {};
template <class T> struct IsVector<std::vector<T>> : std::true_type {};
template <class T> struct IsMap : std::false_type {};
template <class K, class T, class Less> struct IsMap<std::map<K, T, Less>> : std::true_type {};
template <class T> struct IsShared : std::false_type {};
template <class T> struct IsShared<std::shared_ptr<T>> : std::true_type {};

inline const void* NoMark(const std::type_info&) { return nullptr; }

// Evaluated once per class, not once per field.
template <class T> inline constexpr auto fieldsOf = FieldList<T>::Fields();

template <class T, std::size_t I> constexpr auto FindMark()
{
    if constexpr (std::tuple_size_v<decltype(std::get<I>(fieldsOf<T>).marks)> == 0) return &NoMark;
    else
        return +[](const std::type_info& wanted) -> const void* {
            const void* found = nullptr;
            std::apply([&](const auto&... mark) { ((typeid(mark) == wanted ? void(found = &mark) : void()), ...); },
                       std::get<I>(fieldsOf<T>).marks);
            return found;
        };
}

template <class T, auto member> void* Inside(void* object) { return &(static_cast<T*>(object)->*member); }

template <class T, std::size_t I> constexpr FieldInfo DescribeField()
{
    constexpr auto& field = std::get<I>(fieldsOf<T>);
    using Member = std::remove_cvref_t<decltype(std::declval<T&>().*(field.member))>;
    return {field.name, {&TypeOf<Member>}, &Inside<T, field.member>, FindMark<T, I>()};
}

// Built at compile time, so it costs nothing at run time.
template <class T, class Indices = std::make_index_sequence<std::tuple_size_v<std::remove_const_t<decltype(fieldsOf<T>)>>>>
struct FieldTable;
template <class T, std::size_t... I> struct FieldTable<T, std::index_sequence<I...>> {
    static constexpr std::array<FieldInfo, sizeof...(I)> fields{DescribeField<T, I>()...};
};

template <class T> void DescribeNumber(Type& type)
{
    if constexpr (std::is_same_v<T, bool>) type.kind = Kind::Boolean;
    else if constexpr (std::is_floating_point_v<T>) type.kind = Kind::Real;
    else if constexpr (std::is_enum_v<T>) {
        type.kind = Kind::Enumeration;
        type.name = FullName<T>();
        type.isSigned = std::is_signed_v<std::underlying_type_t<T>>;
        if constexpr (HasEnumerators<T>) {
            constexpr auto enumerators = EnumeratorsOf(T{});
            type.enumerators.assign(enumerators.begin(), enumerators.end());
        }
    } else {
        type.kind = Kind::Integer;
        type.isSigned = std::is_signed_v<T>;
    }
}

template <class T> void DescribeHolder(Type& type)  // optional and shared pointer
{
    type.element = &TypeOf<std::remove_cvref_t<decltype(*std::declval<T&>())>>();
    type.count = [](const void* p) { return std::size_t{static_cast<bool>(*static_cast<const T*>(p))}; };
    type.item = [](void* p, std::size_t) -> void* { return &**static_cast<T*>(p); };
    type.clear = [](void* p) { static_cast<T*>(p)->reset(); };
}

template <class T> void DescribeList(Type& type)
{
    type.kind = Kind::List;
    type.element = &TypeOf<typename T::value_type>();
    type.count = [](const void* p) { return static_cast<const T*>(p)->size(); };
    type.item = [](void* p, std::size_t i) -> void* { return &(*static_cast<T*>(p))[i]; };
    type.add = [](void* p) -> void* { return &static_cast<T*>(p)->emplace_back(); };
    type.clear = [](void* p) { static_cast<T*>(p)->clear(); };
}

template <class T> void DescribeMap(Type& type)
{
    type.kind = Kind::Map;
    type.key = &TypeOf<typename T::key_type>();
    type.element = &TypeOf<typename T::mapped_type>();
    type.count = [](const void* p) { return static_cast<const T*>(p)->size(); };
    type.addEntry = [](void* p, const void* key) -> void* {
        return &(*static_cast<T*>(p))[*static_cast<const typename T::key_type*>(key)];
    };
    type.each = [](const void* p, void (*visit)(void*, const void*, const void*), void* context) {
        for (const auto& [key, value] : *static_cast<const T*>(p)) visit(context, &key, &value);
    };
    type.clear = [](void* p) { static_cast<T*>(p)->clear(); };
}

template <class T> void DescribeRecord(Type& type)
{
    static_assert(HasFields<T>, "list the fields of this class with FIELDS");
    type.kind = Kind::Record;
    type.name = FullName<T>();
    if constexpr (std::is_base_of_v<Described, T>) type.described = [](void* p) -> Described* { return static_cast<T*>(p); };
    if constexpr (std::is_polymorphic_v<T>)
        type.whole = [](void* p) { return Type::Whole{&typeid(*static_cast<T*>(p)), dynamic_cast<void*>(static_cast<T*>(p))}; };
    type.fields = FieldTable<T>::fields;
}

// Lets all classes use the same shared pointer type, which saves the compiler a dozen templates for each.
template <class T> void Delete(void* object) { delete static_cast<T*>(object); }

template <class T> Type Describe()
{
    Type type;
    type.size = sizeof(T);
    type.info = &typeid(T);
    if constexpr (std::is_default_constructible_v<T>)
        type.make = [] { return std::shared_ptr<void>(static_cast<void*>(new T()), &Delete<T>); };
    if constexpr (std::is_copy_assignable_v<T>)
        type.assign = [](void* to, const void* from) { *static_cast<T*>(to) = *static_cast<const T*>(from); };

    if constexpr (requires { TypeExtension<T>::Describe(type); }) TypeExtension<T>::Describe(type);
    else if constexpr (std::is_arithmetic_v<T> || std::is_enum_v<T>) DescribeNumber<T>(type);
    else if constexpr (std::is_same_v<T, std::string>) type.kind = Kind::Text;
    else if constexpr (IsOptional<T>::value) {
        type.kind = Kind::Optional;
        DescribeHolder<T>(type);
        type.add = [](void* p) -> void* { return &static_cast<T*>(p)->emplace(); };
    } else if constexpr (IsShared<T>::value) {
        type.kind = Kind::Shared;
        DescribeHolder<T>(type);
        if constexpr (std::is_default_constructible_v<typename T::element_type>)
            type.add = [](void* p) -> void* { return (*static_cast<T*>(p) = std::make_shared<typename T::element_type>()).get(); };
        if constexpr (std::is_copy_constructible_v<typename T::element_type> && !std::is_polymorphic_v<typename T::element_type>)
            type.unshare = [](void* p) { *static_cast<T*>(p) = std::make_shared<typename T::element_type>(**static_cast<T*>(p)); };
        type.share = [](void* p, std::shared_ptr<void> object) {
            *static_cast<T*>(p) = std::static_pointer_cast<typename T::element_type>(std::move(object));
        };
    } else if constexpr (IsVector<T>::value) DescribeList<T>(type);
    else if constexpr (IsMap<T>::value) DescribeMap<T>(type);
    else DescribeRecord<T>(type);
    if (type.kind == Kind::Written && type.name.empty()) type.name = FullName<T>();

    type.shares = Shares(type);
    return type;
}
}  // namespace Detail

template <class T> const Type& TypeOf()
{
    static const Type type = Detail::Describe<T>();
    return type;
}

// An integer or enumeration of any size as a 64-bit number; an unsigned 64-bit value keeps its bits.
std::int64_t ReadInteger(const Type& type, const void* value);
bool WriteInteger(const Type& type, void* value, std::int64_t number);  // false if it does not fit

}  // namespace Engine

// Describing a large class takes the compiler seconds. Such a class has DESCRIBED_ELSEWHERE at the end of its header and DESCRIBED_HERE in
// its source file, both outside all namespaces.
#define DESCRIBED_ELSEWHERE(...) extern template const ::Engine::Type& ::Engine::TypeOf<__VA_ARGS__>();
#define DESCRIBED_HERE(...) template const ::Engine::Type& ::Engine::TypeOf<__VA_ARGS__>();

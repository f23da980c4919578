// The classes that text (configuration, saves, scenes) may name, each with its roles: the base classes by which it can be requested.
// Each folder adds its own in one function that the program calls, so their order is fixed.
#pragma once
#include "engine/description/type.h"

#include <functional>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <typeindex>
#include <vector>

namespace Engine {

struct ClassInfo {
    struct Role {
        std::type_index type;
        void* (*cast)(void* object);  // from the class to the role
    };
    std::string name;  // full name, with dots
    std::vector<std::string> formerNames;
    const std::type_info* info = nullptr;
    const Type* type = nullptr;                 // describes its fields; null if it lists none
    std::shared_ptr<void> (*make)() = nullptr;  // null if its constructor needs arguments
    std::vector<Role> roles;                    // the class itself first

    const Role* FindRole(std::type_index type) const;
};

class Classes {
public:
    static Classes& Known();

    template <class T> class Registration {
    public:
        explicit Registration(ClassInfo& info) : info_(info) {}
        template <class... Roles> Registration& As()
        {
            (info_.roles.push_back({typeid(Roles), [](void* object) -> void* { return static_cast<Roles*>(static_cast<T*>(object)); }}),
             ...);
            return *this;
        }
        Registration& FormerlyKnownAs(std::string name)
        {
            info_.formerNames.push_back(std::move(name));
            return *this;
        }

    private:
        ClassInfo& info_;
    };
    template <class T> Registration<T> Add()  // when repeated, returns the first registration
    {
        ClassInfo info;
        info.name = FullName<T>();
        info.info = &typeid(T);
        if constexpr (HasFields<T>) info.type = &TypeOf<T>();
        if constexpr (std::is_default_constructible_v<T>) info.make = [] { return std::static_pointer_cast<void>(std::make_shared<T>()); };
        info.roles.push_back({typeid(T), [](void* object) { return object; }});
        return Registration<T>(Keep(std::move(info)));
    }

    // By current or former name. A comma and whatever follows it (the class's module, in stored names) are ignored.
    const ClassInfo* Find(std::string_view name) const;
    const ClassInfo* Find(const std::type_info& type) const;
    template <class Role> std::vector<const ClassInfo*> WithRole() const { return WithRole(typeid(Role)); }  // in order of registration
    std::vector<const ClassInfo*> WithRole(std::type_index role) const;

    bool AddFormerName(std::string_view name, std::string formerName);  // false if there is no class called `name`

    // Creates an object of the named class; null if there is none with that role and a default constructor.
    template <class Role> std::shared_ptr<Role> Create(std::string_view name) const
    {
        auto* info = Find(name);
        auto* role = info && info->make ? info->FindRole(typeid(Role)) : nullptr;
        if (!role) return nullptr;
        auto object = info->make();
        auto* cast = static_cast<Role*>(role->cast(object.get()));
        return std::shared_ptr<Role>(std::move(object), cast);
    }

private:
    ClassInfo& Keep(ClassInfo info);
    std::vector<std::unique_ptr<ClassInfo>> classes_;
};

// The complete object to which an object of a described base class belongs.
struct WholeObject {
    const Type* type;  // null if its class is not registered or lists no fields
    void* object;
};
WholeObject WholeOf(const Type& declared, void* object);

}  // namespace Engine

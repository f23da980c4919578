// Finds out at compile time which hooks, fields and operations a component class has. A component that needs other modules declares
//     void Inject(PlayerFacade& player, Lazy<TeamFacade> team);
// which is called before OnCreated.
#pragma once
#include "engine/container/container.h"
#include "engine/objects/component.h"

namespace Engine {

template <class T> std::vector<Operation<Component>> OperationsOf()
{
    return []<std::size_t... I>(std::index_sequence<I...>) {
        return std::vector<Operation<Component>>{
            {T::Operations()[I].name, [](Component& component) { T::Operations()[I].call(static_cast<T&>(component)); }}...};
    }(std::make_index_sequence<T::Operations().size()>());
}

struct InjectName {
    int Inject;
};
template <class T> struct WithInjectName : T, InjectName {};
// Whether T has a member called Inject, even if it is private or overloaded.
template <class T> constexpr bool NamesInject()
{
    if constexpr (std::is_final_v<T>) return false;
    else return !requires { &WithInjectName<T>::Inject; };
}

template <class T> const ComponentClass& ComponentClassOf()
{
    static const ComponentClass description = [] {
        ComponentClass made;
        made.name = FullName<T>();
        made.info = &typeid(T);
        made.make = [] { return std::unique_ptr<Component>(new T()); };
        if constexpr (HasFields<T>) made.type = &TypeOf<T>();
        made.described = [](Component& component) -> void* { return static_cast<T*>(&component); };
        if constexpr (requires { T::Operations(); }) made.operations = OperationsOf<T>();
        static_assert(!NamesInject<T>() || requires { &T::Inject; }, "a component must have only one Inject, which must be public");
        if constexpr (requires { &T::Inject; })
            made.inject = [](Component& component, Container& container) { container.Inject(static_cast<T&>(component), &T::Inject); };
        made.updates = !std::is_same_v<decltype(&T::OnUpdate), void (Component::*)()>;
        made.lateUpdates = !std::is_same_v<decltype(&T::OnLateUpdate), void (Component::*)()>;
        made.fixedUpdates = !std::is_same_v<decltype(&T::OnFixedUpdate), void (Component::*)()>;
        return made;
    }();
    return description;
}

}  // namespace Engine

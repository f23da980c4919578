// Creates the objects of a module and passes each constructor what it asks for. A constructor can take
//     Thing&          the object bound for Thing in this container or one above; throws if there is none
//     Optional<Thing> the same, but empty if there is none
//     Lazy<Thing>     looked up on first use, so that two modules can use each other
//     All<Thing>      everything bound for Thing, in binding order
//     Container&      the container itself
// A module's parts live in a container of their own; the scene sees only the module's facade.
#pragma once
#include "engine/container/hooks.h"
#include "engine/flows/flow.h"

#include <cstddef>
#include <functional>
#include <memory>
#include <string>
#include <type_traits>
#include <typeindex>
#include <unordered_map>
#include <utility>
#include <vector>

namespace Engine {

class Kernel;

template <class T> class Lazy {
public:
    explicit Lazy(Container& container) : container_(&container) {}
    T& operator*() const;
    T* operator->() const { return &**this; }

private:
    Container* container_;
    mutable T* object_ = nullptr;
};
template <class T> class Optional {
public:
    explicit Optional(Container& container);
    explicit operator bool() const { return object_ != nullptr; }
    T& operator*() const { return *object_; }
    T* operator->() const { return object_; }

private:
    T* object_;
};
template <class T> class All {
public:
    explicit All(Container& container);
    auto begin() const { return objects_.begin(); }
    auto end() const { return objects_.end(); }
    std::size_t size() const { return objects_.size(); }
    T& operator[](std::size_t place) const { return objects_[place]; }

private:
    std::vector<std::reference_wrapper<T>> objects_;
};

namespace Detail {
template <class T> constexpr bool isLookUp = false;
template <class T> constexpr bool isLookUp<Lazy<T>> = true;
template <class T> constexpr bool isLookUp<Optional<T>> = true;
template <class T> constexpr bool isLookUp<All<T>> = true;
}  // namespace Detail

// Stands in for one constructor parameter: converts to a reference to the object bound for it, or to a look-up.
template <class Made> struct Dependency {
    Container& container;
    template <class T>
        requires(!std::is_base_of_v<std::remove_cv_t<T>, Made> && !Detail::isLookUp<std::remove_cv_t<T>>)
    operator T&() const;
    template <class T>
        requires Detail::isLookUp<T>
    operator T() const
    {
        return T(container);
    }
};

namespace Detail {
template <class T, std::size_t> using DependencyAt = Dependency<T>;
template <class T, class... Arguments, std::size_t... I> constexpr bool IsMadeFrom(std::index_sequence<I...>)
{
    return std::is_constructible_v<T, Arguments..., DependencyAt<T, I>...>;
}
// How many bound objects the constructor takes after `Arguments`; -1 if there is no such constructor.
template <class T, class... Arguments> struct Dependencies {
    template <int Count = 0> static consteval int CountFrom()
    {
        if constexpr (Count == 24 || std::is_abstract_v<T>) return -1;
        else if constexpr (IsMadeFrom<T, Arguments...>(std::make_index_sequence<Count>())) return Count;
        else return CountFrom<Count + 1>();
    }
    static constexpr int count = CountFrom();
};
}  // namespace Detail

enum class Lifetime {
    Single,  // one object for all bindings of its class in the container
    Cached   // one object for each binding
};

class Container {
    struct Source;

public:
    explicit Container(Container* parent = nullptr);
    Container(const Container&) = delete;
    Container& operator=(const Container&) = delete;
    ~Container();  // disposes its objects, then destroys them in reverse order of creation

    template <class T> class Binding {
    public:
        Binding(Container& container, std::shared_ptr<Source> source) : container_(container), source_(std::move(source)) {}

        // Binds it to these interfaces, too.
        template <class... Interfaces> Binding& As()
        {
            (container_.AddBinding(typeid(Interfaces), source_,
                                   [](void* object) -> void* { return static_cast<Interfaces*>(static_cast<T*>(object)); }),
             ...);
            return *this;
        }
        Binding& FromInstance(T& instance)  // must outlive the container
        {
            return From([&instance](Container&) { return std::shared_ptr<void>(&instance, [](void*) {}); });
        }
        Binding& FromInstance(std::shared_ptr<T> instance)
        {
            return From([instance = std::move(instance)](Container&) { return std::static_pointer_cast<void>(instance); });
        }
        Binding& From(std::function<std::shared_ptr<void>(Container&)> make)
        {
            source_->make = std::move(make);
            return *this;
        }
        Binding& Eager()  // created when the container starts, not on first use
        {
            container_.eager_.push_back(source_);
            return *this;
        }

    private:
        Container& container_;
        std::shared_ptr<Source> source_;
    };

    // Binds a class to itself and to the hooks that it implements.
    template <class T> Binding<T> Bind(Lifetime lifetime = Lifetime::Single)
    {
        auto binding = BindToItself<T>(lifetime);
        AddHook<T, IInitializable>(binding);
        AddHook<T, ITickable>(binding);
        AddHook<T, IFixedTickable>(binding);
        AddHook<T, ILateTickable>(binding);
        AddHook<T, IDisposable>(binding);
        AddHook<T, ILateDisposable>(binding);
        return binding;
    }
    // Binds a facade whose module has a container of its own, filled by `install` when the facade is created.
    template <class Facade> Binding<Facade> BindModule(std::function<void(Container&)> install, Lifetime lifetime = Lifetime::Single)
    {
        static_assert(std::is_base_of_v<Kernel, Facade>, "a module's facade must derive from Kernel, which starts and ticks its systems");
        return Bind<Facade>(lifetime)
            .From([install = std::move(install)](Container& outer) { return outer.MakeModule<Facade>(install); })
            .Eager();
    }
    // Creates a facade with a container of its own below this one; that container lives as long as the facade.
    template <class Facade, class Install> std::shared_ptr<Facade> MakeModule(const Install& install)
    {
        auto module = std::make_shared<Container>(this);
        module->BindToItself<Facade>(Lifetime::Single).Eager();
        install(*module);
        module->MakeEager();
        auto* facade = &module->template Resolve<Facade>();
        return std::shared_ptr<Facade>(std::move(module), facade);
    }

    template <class T> T* TryResolve()
    {
        if constexpr (std::is_same_v<T, Container>) return this;
        else return static_cast<T*>(Find(typeid(T)));
    }
    template <class T> T& Resolve()
    {
        if (auto* object = TryResolve<T>()) return *object;
        ThrowUnbound(typeid(T));
    }
    // Everything bound for T, in binding order, from the nearest container that has any.
    template <class T> std::vector<std::reference_wrapper<T>> ResolveAll()
    {
        std::vector<std::reference_wrapper<T>> all;
        for (void* object : FindAll(typeid(T))) all.push_back(*static_cast<T*>(object));
        return all;
    }
    // Only what is bound in this container itself.
    template <class T> std::vector<std::reference_wrapper<T>> ResolveOwn()
    {
        std::vector<std::reference_wrapper<T>> all;
        for (void* object : FindOwn(typeid(T))) all.push_back(*static_cast<T*>(object));
        return all;
    }

    // Creates an object: its constructor gets `arguments`, then the bound objects that it asks for.
    template <class T, class... Arguments> std::shared_ptr<T> Make(Arguments&&... arguments)
    {
        constexpr int count = Detail::Dependencies<T, Arguments...>::count;
        static_assert(count >= 0, "the constructor must take the given arguments first, and then only bound objects");
        auto* object = [&]<std::size_t... I>(std::index_sequence<I...>) {
            return new T(std::forward<Arguments>(arguments)..., Detail::DependencyAt<T, I>{*this}...);
        }(std::make_index_sequence<count>());
        return std::shared_ptr<T>(object, [](T* made) {
            if constexpr (std::is_base_of_v<TaskOwner, T>) made->Retire();  // while its members are still alive
            delete made;
        });
    }
    // Calls object.Inject(…) with what it asks for. Meant for components, which the container does not create.
    template <class T, class Base, class... Parameters> void Inject(T& object, void (Base::*inject)(Parameters...))
    {
        (object.*inject)(static_cast<Parameters>(Ask<std::remove_cvref_t<Parameters>>())...);
    }

    void Start();  // creates the eager objects, then initializes everything that has hooks
    void MakeEager();
    // Look-ups then also search the other container (but not those above it) before the parent of this one.
    void AlsoSearch(Container& other) { neighbours_.push_back(&other); }
    void StopSearching(Container& other) { std::erase(neighbours_, &other); }
    Hooks& OwnHooks() { return hooks_; }
    Container* Parent() { return parent_; }

private:
    struct Source {
        const std::type_info* type;
        std::function<std::shared_ptr<void>(Container&)> make = nullptr;
        void* object = nullptr;
        bool making = false;
        void* Get(Container& container);
    };
    struct Bound {
        std::shared_ptr<Source> source;
        void* (*cast)(void*);
    };

    template <class T> decltype(auto) Ask()
    {
        if constexpr (Detail::isLookUp<T>) return T(*this);
        else return Resolve<T>();
    }
    template <class T> Binding<T> BindToItself(Lifetime lifetime)
    {
        auto source = SourceOf(typeid(T), lifetime);
        if constexpr (Detail::Dependencies<T>::count >= 0)
            if (!source->make) source->make = [](Container& container) -> std::shared_ptr<void> { return container.Make<T>(); };
        return Binding<T>(*this, std::move(source)).template As<T>();
    }
    template <class T, class Hook> static void AddHook(Binding<T>& binding)
    {
        if constexpr (std::is_base_of_v<Hook, T>) binding.template As<Hook>();
    }
    std::shared_ptr<Source> SourceOf(const std::type_info& type, Lifetime lifetime);
    void AddBinding(std::type_index type, std::shared_ptr<Source> source, void* (*cast)(void*));
    void* Find(std::type_index type);
    void* FindFirstOwn(std::type_index type);
    std::vector<void*> FindAll(std::type_index type);
    std::vector<void*> FindOwn(std::type_index type);
    void* Keep(std::shared_ptr<void> object);
    template <class Made> friend struct Dependency;
    [[noreturn]] static void ThrowUnbound(const std::type_info& type, const std::type_info* asking = nullptr);

    Container* parent_;
    std::vector<Container*> neighbours_;
    Hooks hooks_;
    std::unordered_map<std::type_index, std::vector<Bound>> bindings_;
    std::unordered_map<std::type_index, std::shared_ptr<Source>> singles_;
    std::vector<std::shared_ptr<Source>> eager_;
    std::vector<std::shared_ptr<void>> made_;
};

template <class Made>
template <class T>
    requires(!std::is_base_of_v<std::remove_cv_t<T>, Made> && !Detail::isLookUp<std::remove_cv_t<T>>)
Dependency<Made>::operator T&() const
{
    if (auto* object = container.TryResolve<std::remove_cv_t<T>>()) return *object;
    Container::ThrowUnbound(typeid(T), &typeid(Made));
}
template <class T> T& Lazy<T>::operator*() const
{
    if (!object_) object_ = &container_->Resolve<T>();
    return *object_;
}
template <class T> Optional<T>::Optional(Container& container) : object_(container.TryResolve<T>()) {}
template <class T> All<T>::All(Container& container) : objects_(container.ResolveAll<T>()) {}

}  // namespace Engine

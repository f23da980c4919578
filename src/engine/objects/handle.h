// Weak handles to objects and components: they are null once their target is destroyed. Main thread only.
#pragma once
#include "engine/description/type.h"

#include <compare>
#include <cstdint>
#include <type_traits>
#include <utility>

namespace Engine {

// Anything that a handle can refer to. Its instance id is never reused while the program runs.
class Entity {
public:
    Entity();
    Entity(const Entity&) = delete;
    Entity& operator=(const Entity&) = delete;
    virtual ~Entity();

    std::int32_t InstanceId() const { return life_->instanceId; }
    bool IsDestroyed() const { return !life_->alive; }

protected:
    void EndLife() { life_->alive = false; }

private:
    template <class T> friend class Handle;
    struct Life {
        std::int32_t instanceId;
        int references = 1;
        bool alive = true;
        void Release()
        {
            if (--references == 0) delete this;
        }
    };
    Life* life_;
};

// The error names the component and the field that contain the handle.
[[noreturn]] void ThrowNoTarget(const void* handle, const std::string& targetClass, bool wasDestroyed);

template <class T> class Handle {
public:
    Handle() = default;
    Handle(std::nullptr_t) {}
    Handle(T& target) : Handle(&target) {}
    Handle(T* target) : target_(target)
    {
        if (!target) return;
        if constexpr (std::is_base_of_v<Entity, T>) life_ = target->life_;
        else life_ = dynamic_cast<const Entity&>(*target).life_;  // an interface of a component
        ++life_->references;
    }
    template <class Derived>
        requires std::is_convertible_v<Derived*, T*>
    Handle(const Handle<Derived>& other) : Handle(static_cast<T*>(other.Get()))
    {
    }
    Handle(const Handle& other) : life_(other.life_), target_(other.target_)
    {
        if (life_) ++life_->references;
    }
    Handle(Handle&& other) noexcept : life_(std::exchange(other.life_, nullptr)), target_(std::exchange(other.target_, nullptr)) {}
    Handle& operator=(Handle other) noexcept
    {
        std::swap(life_, other.life_);
        std::swap(target_, other.target_);
        return *this;
    }
    ~Handle()
    {
        if (life_) life_->Release();
    }

    T* Get() const { return life_ && life_->alive ? target_ : nullptr; }
    explicit operator bool() const { return Get() != nullptr; }
    T& operator*() const { return *operator->(); }
    T* operator->() const  // throws if there is none
    {
        if (auto* target = Get()) return target;
        ThrowNoTarget(this, FullName<T>(), life_ != nullptr);
    }
    Entity* Target() const  // also if T is an interface
    {
        if constexpr (std::is_base_of_v<Entity, T>) return Get();
        else return dynamic_cast<Entity*>(Get());
    }
    friend bool operator==(const Handle& a, const Handle& b) { return a.Get() == b.Get(); }

private:
    Entity::Life* life_ = nullptr;
    T* target_ = nullptr;
};

// A field of this type is a reference; templates write it as the path of an object.
template <class T> struct TypeExtension<Handle<T>> {
    static void Describe(Type& type)
    {
        type.kind = Kind::Reference;
        type.name = FullName<T>();
        type.referred = [](const void* p) { return static_cast<const Handle<T>*>(p)->Target(); };
        type.refer = [](void* p, Entity* target) {
            auto* found = dynamic_cast<T*>(target);
            if (found || !target) *static_cast<Handle<T>*>(p) = found;
            return found || !target;
        };
    }
};

}  // namespace Engine

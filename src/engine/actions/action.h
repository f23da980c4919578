// Something to call, which can be found again: two actions are equal when they call the same member function of the same object,
// or when they are copies of one lambda. Lists of subscribers hold actions.
#pragma once
#include "engine/objects/handle.h"

#include <cstring>
#include <functional>
#include <memory>
#include <type_traits>
#include <utility>

namespace Engine {

template <class Signature> class Action;

template <class Result, class... Arguments> class Action<Result(Arguments...)> {
public:
    Action() = default;
    Action(std::nullptr_t) {}

    // Does not own the object: unsubscribe before it ends.
    template <class Object, class Base, class Answer, class... Parameters>
        requires std::is_invocable_r_v<Result, Answer (Base::*)(Parameters...), Object*, Arguments...>
    Action(Object* object, Answer (Base::*method)(Parameters...))
        : call_(&CallMethod<Base, Answer (Base::*)(Parameters...)>),
          object_(static_cast<Base*>(object))
    {
        Keep(method);
        Watch(static_cast<Base*>(object));
    }
    template <class Object, class Base, class Answer, class... Parameters>
        requires std::is_invocable_r_v<Result, Answer (Base::*)(Parameters...) const, const Object*, Arguments...>
    Action(const Object* object, Answer (Base::*method)(Parameters...) const)
        : call_(&CallMethod<const Base, Answer (Base::*)(Parameters...) const>),
          object_(const_cast<Base*>(static_cast<const Base*>(object)))
    {
        Keep(method);
        Watch(const_cast<Base*>(static_cast<const Base*>(object)));
    }
    template <class Callable>
        requires(!std::is_same_v<std::remove_cvref_t<Callable>, Action> && std::is_invocable_r_v<Result, Callable&, Arguments...>)
    Action(Callable&& callable)
        : call_(&CallCallable<std::decay_t<Callable>>),
          owned_(std::make_shared<std::decay_t<Callable>>(std::forward<Callable>(callable)))
    {
        object_ = owned_.get();
    }

    explicit operator bool() const { return call_ != nullptr; }
    bool IsLambdaHeldElsewhere() const { return owned_.use_count() > 1; }  // by a copy of this action
    Result operator()(Arguments... arguments) const { return call_(*this, std::forward<Arguments>(arguments)...); }

    friend bool operator==(const Action& a, const Action& b)
    {
        return a.call_ == b.call_ && a.object_ == b.object_ && std::memcmp(a.method_, b.method_, sizeof a.method_) == 0;
    }

private:
    using Call = Result (*)(const Action&, Arguments&&...);

    template <class Method> void Keep(Method method)
    {
        static_assert(sizeof method <= sizeof method_);
        std::memcpy(method_, &method, sizeof method);
    }
    template <class Object> void Watch(Object* object)  // a component that has ended is not called any more
    {
        if constexpr (std::is_base_of_v<Entity, Object> && std::is_void_v<Result>) owned_ = std::make_shared<Handle<Entity>>(object);
    }
    template <class Object, class Method> static Result CallMethod(const Action& action, Arguments&&... arguments)
    {
        if constexpr (std::is_base_of_v<Entity, Object> && std::is_void_v<Result>)
            if (!*static_cast<const Handle<Entity>*>(action.owned_.get())) return;
        Method method;
        std::memcpy(&method, action.method_, sizeof method);
        return static_cast<Result>((static_cast<Object*>(action.object_)->*method)(std::forward<Arguments>(arguments)...));
    }
    template <class Callable> static Result CallCallable(const Action& action, Arguments&&... arguments)
    {
        return static_cast<Result>((*static_cast<Callable*>(action.object_))(std::forward<Arguments>(arguments)...));
    }

    Call call_ = nullptr;
    void* object_ = nullptr;
    alignas(void*) unsigned char method_[2 * sizeof(void*)] = {};
    std::shared_ptr<void> owned_;
};

}  // namespace Engine

// A callable that can be compared: two actions are equal if they call the same member function of the same object or are copies of one
// lambda. Lists of subscribers hold actions.
// An action without a result never calls a TaskOwner (such as a component, facade or system) that has ended. Other objects must outlive it.
#pragma once
#include "engine/actions/subscriptions.h"
#include "engine/flows/flow.h"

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

    template <class Object, class Base, class Answer, class... Parameters>
        requires std::is_invocable_r_v<Result, Answer (Base::*)(Parameters...), Object*, Arguments...>
    Action(Object* object, Answer (Base::*method)(Parameters...))
        : call_(&CallMethod<Base, Answer (Base::*)(Parameters...)>),
          object_(static_cast<Base*>(object))
    {
        Keep(method);
        EndWith(*object);
    }
    template <class Object, class Base, class Answer, class... Parameters>
        requires std::is_invocable_r_v<Result, Answer (Base::*)(Parameters...) const, const Object*, Arguments...>
    Action(const Object* object, Answer (Base::*method)(Parameters...) const)
        : call_(&CallMethod<const Base, Answer (Base::*)(Parameters...) const>),
          object_(const_cast<Base*>(static_cast<const Base*>(object)))
    {
        Keep(method);
        EndWith(*object);
    }
    template <class Callable>
        requires(!std::is_base_of_v<Action, std::remove_cvref_t<Callable>> && std::is_invocable_r_v<Result, Callable&, Arguments...>)
    Action(Callable&& callable)
        : call_(&CallCallable<std::decay_t<Callable>>),
          callable_(std::make_shared<std::decay_t<Callable>>(std::forward<Callable>(callable)))
    {
        object_ = callable_.get();
    }
    // An action that ends with these subscriptions: {shown_, this, &CardRow::ShowLevel} or {shown_, [this](int level) {…}}.
    template <class... Called>
        requires(std::is_void_v<Result> && std::is_constructible_v<Action, Called...>)
    Action(const Subscriptions& subscriptions, Called&&... called) : Action(std::forward<Called>(called)...)
    {
        isFollowed_ = subscriptions.AreOn();
    }
    // Whether there is still something to call.
    explicit operator bool() const { return call_ && (!isOn_ || *isOn_) && (!isFollowed_ || *isFollowed_); }
    Result operator()(Arguments... arguments) const
    {
        if constexpr (std::is_void_v<Result>)
            if (!*this) return;
        return call_(*this, std::forward<Arguments>(arguments)...);
    }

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
    template <class Object> void EndWith(const Object& object)
    {
        if constexpr (std::is_base_of_v<TaskOwner, Object> && std::is_void_v<Result>)
            isOn_ = static_cast<const TaskOwner&>(object).subscriptions_.AreOn();
    }
    // The action may be destroyed while it is being called.
    template <class Object, class Method> static Result CallMethod(const Action& action, Arguments&&... arguments)
    {
        Method method;
        std::memcpy(&method, action.method_, sizeof method);
        return static_cast<Result>((static_cast<Object*>(action.object_)->*method)(std::forward<Arguments>(arguments)...));
    }
    template <class Callable> static Result CallCallable(const Action& action, Arguments&&... arguments)
    {
        auto callable = action.callable_;
        return static_cast<Result>((*static_cast<Callable*>(callable.get()))(std::forward<Arguments>(arguments)...));
    }

    Call call_ = nullptr;
    void* object_ = nullptr;
    alignas(void*) unsigned char method_[2 * sizeof(void*)] = {};
    std::shared_ptr<void> callable_;
    std::shared_ptr<const bool> isOn_;        // false once the object has ended; null if that does not end the action
    std::shared_ptr<const bool> isFollowed_;  // false once its subscriptions have ended; null if it has none
};

}  // namespace Engine

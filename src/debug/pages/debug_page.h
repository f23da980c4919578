// A page of options for developers, there in some states of the game. Its constructor lists what it offers:
//
//     class DebugOptions_Weather : public DebugOptionGameStateBase {
//     public:
//         DebugOptions_Weather() : DebugOptionGameStateBase("Weather", In<MatchGameState>())
//         {
//             Value("Wind", wind_, {.most = 12});
//             Reading("IsRaining", [] { return IsRaining(); });
//             Button("Clear", this, &DebugOptions_Weather::Clear);
//         }
//
// and a line in pages.cpp brings it into the game. Pages outlast the scenes, so they look up what they need at each use: with Resolve, and
// silently where a value is read, since that happens in every frame.
#pragma once
#include "debug/pages/debug_option.h"
#include "framework/neighbours/states.h"
#include "toolkit/installers/resolve.h"

#include <algorithm>
#include <typeindex>

namespace Tarnwick::Pellaro::DebugOptions {

class DebugOptionGameStateBase {
public:
    using States = std::vector<std::type_index>;  // none: all

    DebugOptionGameStateBase(std::string category, States states) : category_(std::move(category)), states_(std::move(states)) {}
    DebugOptionGameStateBase(const DebugOptionGameStateBase&) = delete;
    virtual ~DebugOptionGameStateBase() = default;

    const std::string& Category() const { return category_; }
    const std::vector<DebugOption>& Options() const { return options_; }
    bool IsThereIn(const Halvene::States::IState& state) const
    {
        return states_.empty() || std::ranges::find(states_, std::type_index(typeid(state))) != states_.end();
    }
    virtual void HandleStateChange(const Halvene::States::IState&) {}  // the game has come into this state

protected:
    template <class... State> static States In() { return {typeid(State)...}; }

    template <class T> void Value(std::string name, T& value, OptionLimits limits = {})
    {
        Value<T>(
            std::move(name), [&value] { return value; }, [&value](T written) { value = std::move(written); }, limits);
    }
    template <class T, class Read, class Write> void Value(std::string name, Read read, Write write, OptionLimits limits = {})
    {
        Add({.name = std::move(name),
             .limits = limits,
             .read = [read] { return ToShown<T>(read()); },
             .write = [write](const DebugOption::Value& value) { write(FromShown<T>(value)); },
             .choices = ChoicesOf<T>()});
    }
    template <class Read> void Reading(std::string name, Read read, int order = 0)
    {
        Add({.name = std::move(name), .limits = {.order = order}, .read = [read] { return ToShown(read()); }});
    }
    void Button(std::string name, std::function<void()> press, int order = 0)
    {
        Add({.name = std::move(name), .limits = {.order = order}, .press = std::move(press)});
    }
    template <class Page> void Button(std::string name, Page* page, void (Page::*press)(), int order = 0)
    {
        Button(
            std::move(name), [page, press] { (page->*press)(); }, order);
    }

    template <class T> static T* Resolve(bool silent = false) { return InjectionExtensions::Resolve<T>(silent); }

private:
    void Add(DebugOption option)
    {
        auto place = std::ranges::upper_bound(options_, option.limits.order, {}, [](auto& other) { return other.limits.order; });
        options_.insert(place, std::move(option));
    }

    const std::string category_;
    const States states_;
    std::vector<DebugOption> options_;
};

}  // namespace Tarnwick::Pellaro::DebugOptions

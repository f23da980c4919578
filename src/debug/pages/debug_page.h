// A page of options for developers, available in some states of the game. Its constructor lists what it offers:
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
// A line in pages.cpp adds it to the game. Pages outlive the scenes, so they look up what they need at each use: with Resolve, and silently
// where a value is read, since that happens in every frame.
#pragma once
#include "debug/pages/option_list.h"
#include "framework/neighbours/states.h"
#include "toolkit/installers/resolve.h"

#include <algorithm>
#include <typeindex>

namespace Tarnwick::Pellaro::DebugOptions {

class DebugOptionGameStateBase : public OptionList {
public:
    using States = std::vector<std::type_index>;  // empty: all

    DebugOptionGameStateBase(std::string category, States states) : category_(std::move(category)), states_(std::move(states)) {}
    virtual ~DebugOptionGameStateBase() = default;

    const std::string& Category() const { return category_; }
    bool IsThereIn(const Halvene::States::IState& state) const
    {
        return states_.empty() || std::ranges::find(states_, std::type_index(typeid(state))) != states_.end();
    }
    virtual void HandleStateChange(const Halvene::States::IState&) {}  // called when the game has entered a state

protected:
    template <class... State> static States In() { return {typeid(State)...}; }
    template <class T> static T* Resolve(bool silent = false) { return InjectionExtensions::Resolve<T>(silent); }

private:
    const std::string category_;
    const States states_;
};

}  // namespace Tarnwick::Pellaro::DebugOptions

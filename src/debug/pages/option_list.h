// A list of what developers can read, change and press. Derived classes fill it (see debug_page.h).
#pragma once
#include "debug/pages/debug_option.h"

#include <algorithm>
#include <optional>

namespace Tarnwick::Pellaro::DebugOptions {

// Keeps the options sorted by their order. The helpers wrap values, readings and actions into
// functions of a DebugOption, and all of them end in AddOption.
class OptionList {
public:
    OptionList() = default;
    // The stored functions may refer to members of the page, so a copied list would still read and
    // change the original.
    OptionList(const OptionList&) = delete;
    OptionList& operator=(const OptionList&) = delete;

    const std::vector<DebugOption>& Options() const { return options_; }

protected:
    ~OptionList() = default;

    // Only a reference is kept, so the value must live as long as the list, as a member of the
    // same page does.
    template <class T> void Value(std::string name, T& value, OptionLimits limits = {})
    {
        Value<T>(std::move(name), [&value] { return value; }, [&value](T written) { value = std::move(written); }, limits);
    }
    // Read and write deal in T, while the option holds the shown form, so each direction converts.
    template <class T, class Read, class Write> void Value(std::string name, Read read, Write write, OptionLimits limits = {})
    {
        AddOption({.name = std::move(name),
                   .limits = limits,
                   .read = [read] { return ToShown<T>(read()); },
                   .write = [write](const DebugOption::Value& value) { write(FromShown<T>(value)); },
                   .choices = ChoicesOf<T>()});
    }
    void Value(std::string name, std::optional<std::string>& value, OptionLimits limits = {})  // an empty text clears it
    {
        Value<std::string>(
            std::move(name), [&value] { return value.value_or(""); },
            [&value](std::string text) { value = text.empty() ? std::nullopt : std::optional(std::move(text)); }, limits);
    }
    // Without a write function the option is drawn as plain text.
    template <class Read> void Reading(std::string name, Read read, int order = 0)
    {
        AddOption({.name = std::move(name), .limits = {.order = order}, .read = [read] { return ToShown(read()); }});
    }
    void Button(std::string name, std::function<void()> press, int order = 0)
    {
        AddOption({.name = std::move(name), .limits = {.order = order}, .press = std::move(press)});
    }
    // The page pointer is stored and must stay valid for as long as the button can be pressed.
    template <class Page> void Button(std::string name, Page* page, void (Page::*press)(), int order = 0)
    {
        Button(std::move(name), [page, press] { (page->*press)(); }, order);
    }
    void AddOption(DebugOption option)
    {
        // upper_bound finds the place behind all equal orders, so options with the same order stay
        // as added: a new 15 in 10, 15, 16 goes between 15 and 16.
        auto place = std::ranges::upper_bound(options_, option.limits.order, {}, [](auto& other) { return other.limits.order; });
        options_.insert(place, std::move(option));
    }

private:
    std::vector<DebugOption> options_;
};

}  // namespace Tarnwick::Pellaro::DebugOptions

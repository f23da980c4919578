// What a caller passes to the log: a text, an exception, or a function that builds the text, which only runs if the line is written.
#pragma once
#include "framework/log/severity.h"

#include <fmt/core.h>

#include <concepts>
#include <exception>
#include <source_location>

namespace Halvene {

// Refers to the caller's values, so it must never be stored.
class LogMessage {
public:
    template <std::convertible_to<std::string_view> Source>
    LogMessage(const Source& text, std::source_location caller = std::source_location::current())
        : LogMessage(&text, [](const void* source) { return std::string(std::string_view(*static_cast<const Source*>(source))); }, caller)
    {
    }
    template <class Source>
        requires std::is_invocable_r_v<std::string, const Source&>
    LogMessage(const Source& builder, std::source_location caller = std::source_location::current())
        : LogMessage(&builder, [](const void* source) -> std::string { return (*static_cast<const Source*>(source))(); }, caller)
    {
    }
    LogMessage(const std::exception& error, std::source_location caller = std::source_location::current())
        : LogMessage(&error, [](const void* source) { return std::string(static_cast<const std::exception*>(source)->what()); }, caller)
    {
    }

    std::string Text() const { return build_(source_); }
    const std::source_location& Caller() const { return caller_; }

private:
    LogMessage(const void* source, std::string (*build)(const void*), std::source_location caller)
        : source_(source),
          build_(build),
          caller_(caller)
    {
    }
    const void* source_;
    std::string (*build_)(const void*);
    std::source_location caller_;
};

// A format string with placeholders {0}, {1}…, checked by the compiler.
template <class... Arguments> struct LogFormat {
    template <class Text>
    consteval LogFormat(const Text& given, std::source_location from = std::source_location::current()) : text(given),
                                                                                                          caller(from)
    {
    }
    fmt::format_string<Arguments...> text;
    std::source_location caller;
};

}  // namespace Halvene

// The settings of the publisher's services for this game. A remote value overrides the packaged one unless it is empty; a missing value is
// an empty text.
#pragma once
#include "publisher/sdk/property_list.h"

#include <charconv>
#include <optional>

namespace Dravendt::Vantaplay {

// Empty unless the whole text is a number.
template <class Number> std::optional<Number> ReadNumber(std::string_view text)
{
    Number number{};
    auto* end = text.data() + text.size();
    auto [rest, error] = std::from_chars(text.data(), end, number);
    return error == std::errc() && rest == end ? std::optional(number) : std::nullopt;
}

bool SaysTrue(std::string text);  // in any letter case

class SdkParameters {
public:
    SdkParameters();  // reads assets/Android/AndroidConfiguration.plist

    std::string GetParameter(std::string_view key) const;
    std::string GetLocalParameter(std::string_view key) const;
    bool IsOn(std::string_view localKey) const { return GetLocalParameter(localKey) == "TRUE"; }  // false for a boolean, which is "True"
    std::string GetRemoteParameter(std::string_view key) const;

private:
    Properties local_;
};

}  // namespace Dravendt::Vantaplay

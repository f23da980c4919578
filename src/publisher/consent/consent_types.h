// What players are asked for, and what they have answered.
#pragma once
#include "framework/neighbours/consent.h"

#include <array>
#include <string>
#include <vector>

namespace Halvene::Privacy {

// Code that handles all consents loops over this list, so a new type must be added here. Its order
// is also the order of names in Describe.
inline constexpr std::array singleConsentTypes{ConsentType::PrivacyPolicy, ConsentType::Analytics, ConsentType::Profiling,
                                               ConsentType::AdvertisingIdentifier, ConsentType::Over16YearsOld};

// Treats the types as bit flags, so each single type needs a bit of its own.
constexpr ConsentType operator|(ConsentType a, ConsentType b)
{
    return static_cast<ConsentType>(static_cast<int>(a) | static_cast<int>(b));
}
constexpr ConsentType Common(ConsentType a, ConsentType b) { return static_cast<ConsentType>(static_cast<int>(a) & static_cast<int>(b)); }
constexpr ConsentType Without(ConsentType a, ConsentType b) { return static_cast<ConsentType>(static_cast<int>(a) & ~static_cast<int>(b)); }
// True only if all bits of other are set: 0b011 contains 0b001 but not 0b101, as the common part
// is just 0b001.
constexpr bool Contains(ConsentType types, ConsentType other) { return Common(types, other) == other; }

std::string Describe(ConsentType types);  // "PrivacyPolicy, Analytics"

struct ConsentState {
    ConsentType Type{};  // a single one
    ConsentStatus Status{};
    bool operator==(const ConsentState&) const = default;
};

struct ConsentViewResult {
    std::string Error;  // empty: the player has answered
    std::vector<ConsentState> ConsentsStates;
};

}  // namespace Halvene::Privacy

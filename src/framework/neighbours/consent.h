// The interface to the player's consent, which the publisher's layer manages. Core::GetService<Privacy::IConsentService>() returns it;
// without one, everything counts as granted.
#pragma once
#include "engine/description/names.h"
#include "framework/primitives/event.h"

namespace Halvene::Privacy {

// Flags; a status belongs to a single one.
enum class ConsentType : std::int32_t {
    None = 0,
    PrivacyPolicy = 1,
    Analytics = 2,
    Profiling = 4,
    AdvertisingIdentifier = 8,
    Over16YearsOld = 16,
    All = 31
};
ENUMERATORS(ConsentType, None, PrivacyPolicy, Analytics, Profiling, AdvertisingIdentifier, Over16YearsOld, All)

enum class ConsentStatus : std::int32_t { Unknown, Granted, Denied };
ENUMERATORS(ConsentStatus, Unknown, Granted, Denied)

struct IConsentService {
    virtual ~IConsentService() = default;
    virtual ConsentStatus GetConsentStatus(ConsentType type) const = 0;
    virtual Event<ConsentType, ConsentStatus>& ConsentStatusChanged() = 0;
};

}  // namespace Halvene::Privacy

// What the framework needs from the languages, which a higher layer implements.
#pragma once
#include "framework/core/service_class.h"

#include <span>

namespace Halvene::Localization {

struct ILocalizationService {
    static constexpr ServiceTypeKey TypeKey{"localizationServiceType", "Halvene.Localization.LocalizationService"};
    static constexpr bool FailCoreInitializationOnServiceInitializationFail = true;

    virtual ~ILocalizationService() = default;
    virtual std::string GetString(const std::string& key) = 0;  // in the active language; the key itself if that has no such text
    virtual void SetActiveLanguage(const std::string& name) = 0;
};

}  // namespace Halvene::Localization

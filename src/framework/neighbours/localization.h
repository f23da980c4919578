// What the framework asks of the languages, which live above it.
#pragma once
#include "framework/core/service_class.h"

#include <span>

namespace Halvene::Localization {

struct ILocalizationService {
    static constexpr ServiceTypeKey TypeKey{"localizationServiceType", "Halvene.Localization.LocalizationService"};
    static constexpr bool FailCoreInitializationOnServiceInitializationFail = true;

    virtual ~ILocalizationService() = default;
    virtual std::string GetString(const std::string& key) = 0;  // in the active language; the key itself when it has no such text
    virtual void SetActiveLanguage(const std::string& name) = 0;
};

}  // namespace Halvene::Localization

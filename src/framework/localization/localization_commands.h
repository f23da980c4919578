#pragma once
#include "framework/events/commands.h"

namespace Halvene::Localization {

struct LanguageParam final : Events::EventParameterComponent {
    std::string language;
    FIELDS(LanguageParam, language)
};

struct LocalizationCommands {
    static void SetActiveLanguage(const LanguageParam& parameter);
};

}  // namespace Halvene::Localization

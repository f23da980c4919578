#include "framework/localization/localization_commands.h"

#include "framework/core/core.h"
#include "framework/neighbours/localization.h"

namespace Halvene::Localization {

void LocalizationCommands::SetActiveLanguage(const LanguageParam& parameter)
{
    if (auto* languages = Core::Localization()) languages->SetActiveLanguage(parameter.language);
}

}  // namespace Halvene::Localization

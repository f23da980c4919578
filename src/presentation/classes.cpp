#include "presentation/classes.h"

#include "presentation/assets/assets_service.h"
#include "presentation/audio/audio_service.h"
#include "presentation/localization/localization_service.h"
#include "presentation/ui/ui_service.h"

namespace Halvene {

void AddPresentationServices(ServiceClasses& services)
{
    // a line for each service; the states have theirs in src/app/game.cpp, since scenes can also be shown without them
    services.Add<Assets::AssetsService, Assets::IAssetsService>();
    services.Add<Audio::AudioService, Audio::IAudioService>();
    services.Add<Localization::LocalizationService, Localization::ILocalizationService>();
    services.Add<UI::UIService, UI::IUIService>();
}

}  // namespace Halvene

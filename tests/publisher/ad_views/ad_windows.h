// What is needed to show ads: the game's window service, which knows their templates.
#pragma once
#include "engine/look/look.h"
#include "engine/words.h"
#include "meta/words.h"
#include "presentation/ui/ui_service.h"
#include "presentation/words.h"
#include "publisher/words.h"
#include "toolkit/words.h"

namespace Halvene::Ads {

inline void AddWindows(ServiceClasses& services)
{
    Engine::AddEngineWords();
    Tarnwick::AddToolkitWords();
    AddPresentationWords();
    Tarnwick::Pellaro::AddMetaWords();
    Tarnwick::Pellaro::AddPublisherWords();
    Engine::ReadLook();
    services.Add<UI::UIService, UI::IUIService>();
}

}  // namespace Halvene::Ads

// The game loads behind a screen of its own. Anything that the player is meant to see waits until that screen has gone.
#pragma once
#include "engine/flows/waits.h"
#include "framework/core/core.h"
#include "framework/neighbours/ui.h"

namespace Tarnwick::Pellaro::UI {

inline Engine::Task<> WaitUntilLoadingIsOver()
{
    auto isCovered = [] {
        auto* loading = Halvene::Core::UI()->GetLoadingWindow();
        return loading && !loading->IsHidden();
    };
    while (isCovered()) co_await Engine::NextFrame{};
}

}  // namespace Tarnwick::Pellaro::UI

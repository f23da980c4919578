/*
 * Translates the quality setting into the share of the current screen, from 0.5 for Low to 1 for
 * High. It runs at the start and after each change of the setting.
 */
#include "meta/game/game_resolution_service.h"

#include "engine/window/screen.h"
#include "framework/log/log.h"

namespace Tarnwick::Pellaro::Game {

namespace {
float ShareOf(GameResolutionQuality quality)
{
    switch (quality) {
    case GameResolutionQuality::Low:
        return 0.5f;
    case GameResolutionQuality::Medium:
        return 0.75f;
    case GameResolutionQuality::High:
        return 1;
    // None ends here too, as does a number without an enumerator: it is logged and treated like
    // High.
    default:
        Halvene::Log::ErrorFormat("not supported quality: {0}!", static_cast<int>(quality));
        return 1;
    }
}
}  // namespace

void GameResolutionService::Apply(GameResolutionQuality quality) { Engine::Screen::Current().share = ShareOf(quality); }

}  // namespace Tarnwick::Pellaro::Game

/*
 * Divides the first display's resolution by its density, separately for each axis: 1920 pixels at
 * 96 per inch make 20 inches.
 */
#include "engine/window/display.h"

#include <SDL2/SDL.h>

namespace Engine {

std::optional<Vector2> DisplaySize()
{
    SDL_DisplayMode mode;
    float horizontal = 0, vertical = 0;  // pixels per inch
    if (SDL_GetDesktopDisplayMode(0, &mode) != 0 || SDL_GetDisplayDPI(0, nullptr, &horizontal, &vertical) != 0) return std::nullopt;
    // A density of zero would give an infinite size.
    if (horizontal <= 0 || vertical <= 0) return std::nullopt;
    return Vector2(static_cast<float>(mode.w) / horizontal, static_cast<float>(mode.h) / vertical);
}

}  // namespace Engine

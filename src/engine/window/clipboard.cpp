/*
 * Passes text to and from SDL's clipboard; without SDL's video subsystem, copying does nothing and
 * reading gives empty text.
 */
#include "engine/window/clipboard.h"

#include "engine/log/console.h"

#include <SDL2/SDL.h>

#include <memory>

namespace Engine {

void CopyToClipboard(const std::string& text)
{
    bool hasWindow = SDL_WasInit(SDL_INIT_VIDEO) != 0;
    if (hasWindow && SDL_SetClipboardText(text.c_str()) != 0) Console::Warning(std::string("Cannot copy the text: ") + SDL_GetError());
}

std::string ReadClipboard()
{
    // SDL allocates this text, so SDL_free has to release it.
    std::unique_ptr<char, decltype(&SDL_free)> text(SDL_WasInit(SDL_INIT_VIDEO) ? SDL_GetClipboardText() : nullptr, &SDL_free);
    return text ? text.get() : "";
}

}  // namespace Engine

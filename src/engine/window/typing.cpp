/*
 * Places SDL's text input at the caret and switches it on or off; without a current OpenGL window,
 * neither function does anything.
 */
#include "engine/window/typing.h"

#include "engine/window/screen.h"

#include <SDL2/SDL.h>

namespace Engine {

void BeginTyping(Rect caret)
{
    auto* window = SDL_GL_GetCurrentWindow();
    if (!window) return;
    int width = 0, height = 0;
    SDL_GetWindowSize(window, &width, &height);
    auto screen = Screen::Current().Size();
    // SDL expects window units here: if 1000 units are 2000 pixels wide, unit.x is 0.5. Its y
    // grows downwards, so the rectangle starts at the caret's top.
    auto unit = Vector2(width, height) / screen;
    SDL_Rect place{static_cast<int>(caret.x * unit.x), static_cast<int>((screen.y - caret.Top()) * unit.y),
                   static_cast<int>(caret.width * unit.x), static_cast<int>(caret.height * unit.y)};
    SDL_SetTextInputRect(&place);
    if (!SDL_IsTextInputActive()) SDL_StartTextInput();
}

void EndTyping()
{
    if (!SDL_GL_GetCurrentWindow()) return;
    // Stopped even where it starts again at once, since stopping is what ends an unfinished
    // composition.
    SDL_StopTextInput();
    if (!SDL_HasScreenKeyboardSupport()) SDL_StartTextInput();  // developer pages have text fields of their own
}

}  // namespace Engine

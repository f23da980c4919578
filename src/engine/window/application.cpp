/*
 * Each method stores the new state before it raises its signal, so listeners already see it, and a
 * call that changes nothing raises nothing.
 */
#include "engine/window/application.h"

#include <utility>

namespace Engine {

void Application::SetPaused(bool paused)
{
    if (std::exchange(isPaused_, paused) != paused) pauseChanged.Raise(paused);
}

void Application::SetFocused(bool focused)
{
    if (std::exchange(isFocused_, focused) != focused) focusChanged.Raise(focused);
}

void Application::Quit()
{
    if (!std::exchange(hasQuit_, true)) quitting.Raise();
}

}  // namespace Engine

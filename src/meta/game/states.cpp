/*
 * Switches off the screen's synchronisation and sets a target of 60 frames per second when the
 * first state is activated.
 */
#include "meta/game/states.h"

#include "engine/window/screen.h"
#include "framework/log/log.h"

namespace Tarnwick::Pellaro::Game {

void PreInitState::OnActivated(State*)
{
    Halvene::Log::Info("set frame rate to 60");
    auto& screen = Engine::Screen::Current();
    screen.isSynchronized = false;
    screen.targetFrameRate = 60;
}

}  // namespace Tarnwick::Pellaro::Game

#pragma once
#include "presentation/ui/window.h"

namespace Tarnwick::Pellaro {

// What a player would tap next in a window to gain something: a gift, a better team, another card. Null if there is nothing left to gain.
Engine::Object* FindWish(const Halvene::UI::Window& window);

}  // namespace Tarnwick::Pellaro

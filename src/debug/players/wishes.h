#pragma once
#include "presentation/ui/window.h"

namespace Tarnwick::Pellaro {

// What a player would tap next in a window because it brings him something: a gift, a better team, another card. None when there is
// nothing left for him.
Engine::Object* FindWish(const Halvene::UI::Window& window);

}  // namespace Tarnwick::Pellaro

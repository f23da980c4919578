#pragma once
#include "engine/description/names.h"

namespace Tarnwick::Pellaro::UI {

// The screens behind the tabs of the menu.
enum class MainScreenType { None, MainMenu, Shop, Team, Talents, Quests };
ENUMERATORS(MainScreenType, None, MainMenu, Shop, Team, Talents, Quests)

}  // namespace Tarnwick::Pellaro::UI

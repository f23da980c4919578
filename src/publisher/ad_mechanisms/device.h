// What the publisher asks of the device that the game runs on.
#pragma once
#include "engine/values/vector.h"

#include <optional>
#include <string>
#include <string_view>

namespace Dravendt::Vantaplay {

std::string GetDeviceLocalization();                      // the country: "AT"
std::string ConvertISO3ToISO2(std::string_view country);  // "aut" is "AT"; one that it does not know is "US"

bool IsFbInstalled();                                   // any of the social network's apps
bool IsTablet(std::optional<Engine::Vector2> display);  // by its size in inches; one that nobody knows is none

}  // namespace Dravendt::Vantaplay

// What the publisher's code needs to know about the device.
#pragma once
#include "engine/values/vector.h"

#include <optional>
#include <string>
#include <string_view>

namespace Dravendt::Vantaplay {

std::string GetDeviceLocalization();                      // the country: "AT"
std::string ConvertISO3ToISO2(std::string_view country);  // "aut" gives "AT", an unknown one "US"

bool IsFbInstalled();                                   // any of the social network's apps
bool IsTablet(std::optional<Engine::Vector2> display);  // by its size in inches; false if unknown

}  // namespace Dravendt::Vantaplay

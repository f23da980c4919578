// What the publisher asks of the device that the game runs on.
#pragma once
#include <string>
#include <string_view>

namespace Dravendt::Vantaplay {

std::string GetDeviceLocalization();                      // the country: "AT"
std::string ConvertISO3ToISO2(std::string_view country);  // "aut" is "AT"; one that it does not know is "US"

bool IsFbInstalled();  // any of the social network's apps

}  // namespace Dravendt::Vantaplay

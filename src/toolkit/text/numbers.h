// Numbers as text, with the decimal sign of the player's language: "1.5", in German "1,5".
#pragma once
#include <string>

namespace Tarnwick::inline Ui {

std::string ToDecimal(float number);
std::string ToFormattedNumber(int number);  // for counters with little room: "999", "12.3k", "1.23M"; digits are cut, never rounded

}  // namespace Tarnwick::inline Ui

#pragma once
#include <string>

namespace Tarnwick::inline Ui {

// For counters with little room: "999", "12.3k", "1.23M". Digits are cut, never rounded.
std::string ToFormattedNumber(int number);

}  // namespace Tarnwick::inline Ui

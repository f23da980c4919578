#pragma once

namespace Tarnwick::Pellaro {

void AddMatchShowWords();  // of all folders that show a match

}  // namespace Tarnwick::Pellaro

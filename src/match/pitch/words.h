#pragma once

namespace Tarnwick::Pellaro::Ingame::Pitch {

void AddWords();  // for scenes and templates

}  // namespace Tarnwick::Pellaro::Ingame::Pitch

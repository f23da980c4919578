#pragma once

namespace Tarnwick::Pellaro::Ingame::Presentation {

void AddWords();  // for scenes and templates

}  // namespace Tarnwick::Pellaro::Ingame::Presentation

#pragma once

namespace Tarnwick::Pellaro {

void AddDebugWords();  // for scenes and templates

}  // namespace Tarnwick::Pellaro

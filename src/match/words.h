#pragma once

namespace Tarnwick::Pellaro {

void AddMatchWords();  // for scenes and templates

}  // namespace Tarnwick::Pellaro

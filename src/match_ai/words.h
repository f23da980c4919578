#pragma once

namespace Tarnwick::Pellaro {

void AddMatchAiWords();  // for scenes and templates

}  // namespace Tarnwick::Pellaro

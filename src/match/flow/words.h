#pragma once

namespace Tarnwick::Pellaro {

void AddMatchFlowWords();  // for scenes and templates

}  // namespace Tarnwick::Pellaro

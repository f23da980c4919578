#pragma once

namespace Tarnwick::Pellaro {

void AddScreensWords();  // for scenes and templates

}  // namespace Tarnwick::Pellaro

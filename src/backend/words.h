#pragma once

namespace Tarnwick::Backend {

void AddWords();  // for scenes

}  // namespace Tarnwick::Backend
